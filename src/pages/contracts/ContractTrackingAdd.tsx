/*
 * Takes a note on the progress of one contract and saves it together with the contract's id and
 * the signed-in user's name.
 */
import { constants, RecordFormScreen, TextField, type Check, type Routes } from '../../common';

interface TrackFields {
  trackRemark: string;
}

export class ContractTrackingAdd extends RecordFormScreen<TrackFields, Routes['ContractTrackingAdd']> {
  override noun = '跟踪';
  override idKey = 'trackId' as const;
  override path = '/biz/contract/track';
  override listRoute = 'ContractTrackingList' as const;
  override listTitle = '合同跟踪';

  override initialRecord(): TrackFields {
    return { trackRemark: '' };
  }

  override checks({ trackRemark }: TrackFields): Check[] {
    // The first element is true when the check fails, and the second is what the user is then
    // told.
    return [[!trackRemark, '请输入进展说明']];
  }

  /**
   * Contract and author are not fields of the form, so they join the note only here. A route
   * without a contract id gives an empty text in its place.
   */
  override saveBody(track: TrackFields) {
    return { ...track, contractId: this.params.contractId ?? '', operator: constants.loginUser?.userName };
  }

  override renderFields() {
    return <TextField label="进展说明" required multiline {...this.field('trackRemark')} />;
  }
}
