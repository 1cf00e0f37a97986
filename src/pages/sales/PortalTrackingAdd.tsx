/*
 * A form for one note, with the remark as its only input; the record that the note belongs to
 * comes from the route's parameters.
 */
import { RecordFormScreen, TextField, type Check, type Routes } from '../../common';

interface NoteFields {
  trackRemark: string;
  trackType: string | null;
  trackFkId: number | null;
}

export class PortalTrackingAdd extends RecordFormScreen<NoteFields, Routes['PortalTrackingAdd']> {
  override noun = '进展';
  override idKey = 'trackId' as const;
  override path = '/biz/track/detail';

  override initialRecord(): NoteFields {
    // The note list opens an edit with trackId alone, so both begin as null there; a new note gets
    // them from the list.
    const { trackType = null, trackFkId = null } = this.params;
    return { trackRemark: '', trackType, trackFkId };
  }

  override checks({ trackRemark }: NoteFields): Check[] {
    return [[!trackRemark, '请输入进展说明']];
  }

  override renderFields() {
    return <TextField label="进展说明" required multiline {...this.field('trackRemark')} />;
  }
}
