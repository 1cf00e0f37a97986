import { constants, RecordFormScreen, type FormParams } from '../../common';
import type { CrStaffDTO } from '../campus/records';

/** Changes a part of the student's own résumé. */
export abstract class ResumeFormBase<Options extends object = object> extends RecordFormScreen<
  CrStaffDTO,
  FormParams<'staffId'>,
  Options
> {
  override idKey = 'staffId' as const;
  override path = '/biz/cr/staff';
  override savedText = '更新完成';
  override isWhite = true;

  override get recordId() {
    return constants.loginUser?.staffId ?? undefined;
  }

  override get isNew() {
    return false;
  }

  /** Nothing is shown before the résumé has come. */
  override initialRecord() {
    return {} as CrStaffDTO;
  }

  override fieldsOf(resume: CrStaffDTO) {
    return resume;
  }
}
