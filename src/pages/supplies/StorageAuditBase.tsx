import { TextField } from '../../common';
import { AuditAnswerBase } from '../audits/AuditAnswerBase';
import type { Filed } from './records';

interface Arrival extends Filed {
  supplierName?: string | null;
  backPeople?: string | null;
  storageInDate: string | null;
}

/** The head of what came in. */
export const arrivalHead = ({ backPeople, supplierName, storageInDate, operator }: Partial<Arrival>) => ({
  供货单位: backPeople || supplierName,
  入库日期: storageInDate,
  经办人: operator,
});

/** Answers a task on a storage document, of which it shows the head. */
export abstract class StorageAuditBase<Item extends Filed> extends AuditAnswerBase<Item> {
  /** What stands above the book-keeping, by its labels. */
  abstract head(item: Partial<Item>): { [label: string]: string | null | undefined };

  override renderItem(item: Partial<Item>) {
    const { bookKeeper: 记账人, bookKeepingDate: 记账日期, receiptRemark } = item;
    const rows = { ...this.head(item), ...(记账人 && { 记账人, 记账日期 }) };
    return (
      <>
        {Object.entries(rows).map(([label, value]) => (
          <TextField key={label} label={label} fixed value={value ?? ''} />
        ))}
        <TextField label="单据备注" multiline fixed style={{ height: 80 }} value={receiptRemark || '无'} />
      </>
    );
  }
}
