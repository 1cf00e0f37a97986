/*
 * Loads the record by the signed-in user's staffId, turning a null id into undefined, and leaves
 * the drawing to subclasses.
 */
import { constants, RecordScreen } from '../../common';
import type { CrStaffDTO } from '../campus/records';

/** Shows something of the student's own résumé. */
export abstract class OwnResumeBase extends RecordScreen<CrStaffDTO> {
  override path = '/biz/cr/staff/get';
  override isWhite = true;

  override getBody() {
    return { staffId: constants.loginUser?.staffId ?? undefined };
  }
}
