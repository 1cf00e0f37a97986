/*
 * Builds the form for a cause of waste, shared by the kinds of waste. A subclass names its
 * causeType, which the user never sees as a field; saveBody adds it to what was entered.
 */
import { RecordFormScreen, TextField, type Check, type FormParams } from '../../common';
import type { UngradedCauseDTO } from './records';

interface CauseFields {
  causeTitle: string;
  causeSort: string | number;
  causeDescribe: string;
}

/** The form of a cause of one kind of waste. */
export abstract class WasteCauseAddBase extends RecordFormScreen<CauseFields, FormParams<'causeId'>> {
  /**
   * Read only when saving, by which time the subclass has set it; the base constructor would still
   * find it undefined.
   */
  abstract causeType: UngradedCauseDTO['causeType'];
  override noun = '';
  override idKey = 'causeId' as const;
  override path = '/biz/ungraded/cause';

  override initialRecord(): CauseFields {
    return { causeTitle: '', causeSort: 0, causeDescribe: '' };
  }

  override checks(cause: CauseFields): Check[] {
    return [[!cause.causeTitle, '请输入废品原因标题']];
  }

  override saveBody(cause: CauseFields) {
    // Placed last, so the kind of the form wins over one that the record may hold.
    return { ...cause, causeType: this.causeType };
  }

  override renderFields() {
    return (
      <>
        <TextField label="原因标题" required placeholder="请输入废品原因标题" {...this.field('causeTitle')} />
        <TextField label="排序(升序)" required numeric {...this.field('causeSort')} />
        <TextField label="原因描述" multiline placeholder="请输入废品原因描述" {...this.field('causeDescribe')} />
      </>
    );
  }
}
