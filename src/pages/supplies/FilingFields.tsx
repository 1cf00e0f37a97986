/*
 * Keeps the filing part of a document's form: a fresh value for a new document, and the inputs
 * that change it. FilingFields holds no state; each input hands up just its own changed key, for
 * the form to merge into its fields.
 */
import { constants, DateField, dayAfter, TextField } from '../../common';
import type { Filed } from './records';

/**
 * The inputs below cover three of these keys; operator and auditDate stay as newFiling set them
 * unless the form has its own input.
 */
export type Filing = Required<
  Pick<Filed, 'operator' | 'receiptRemark' | 'bookKeeper' | 'bookKeepingDate' | 'auditDate'>
>;

/** How the filing of a new document begins. */
export const newFiling = (): Filing => ({
  operator: constants.loginUser?.userName ?? '',
  receiptRemark: '',
  bookKeeper: '',
  bookKeepingDate: dayAfter(0),
  auditDate: dayAfter(0),
});

interface Props {
  value: Filing;
  onChange: (change: Partial<Filing>) => void;
  datePlaceholder?: string;
}

/** The remark on a document, and who books it when. */
export const FilingFields = ({ value, onChange, datePlaceholder }: Props) => (
  <>
    <TextField
      label="单据备注"
      multiline
      value={value.receiptRemark}
      onChange={(receiptRemark) => onChange({ receiptRemark })}
    />
    <TextField label="记账人" value={value.bookKeeper} onChange={(bookKeeper) => onChange({ bookKeeper })} />
    <DateField
      label="记账日期"
      placeholder={datePlaceholder}
      value={value.bookKeepingDate}
      onChange={(bookKeepingDate) => onChange({ bookKeepingDate })}
    />
  </>
);
