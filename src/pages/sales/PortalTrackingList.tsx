/*
 * Lists the notes of the one record that trackType and trackFkId in the route's parameters name.
 * The same pair filters the requests and is handed to the form for a new note. With operate set to
 * query, the add button and the row buttons are left out.
 */
import { Text } from 'react-native';
import { Card, Line, PagedListScreen, showToast, type Routes } from '../../common';
import type { TrackDetailDTO } from './records';

/** The notes on how one record is going, of whichever kind; some of its readers only read. */
export class PortalTrackingList extends PagedListScreen<TrackDetailDTO, Routes['PortalTrackingList']> {
  override title = this.params.listTitleName ?? '';
  override noun = '条记录';
  override idKey = 'trackId' as const;
  override path = '/biz/track/detail';
  override formRoute = 'PortalTrackingAdd' as const;

  private isReadOnly = this.params.operate === 'query';

  /**
   * Without parameters there is no record to ask about, so loading is refused.
   */
  override canLoad() {
    return !!this.props.route.params;
  }

  override requestFilters() {
    const { trackFkId = null, trackType = null } = this.params;
    return { trackFkId, trackType };
  }

  override formParams(note?: TrackDetailDTO) {
    const { trackType, trackFkId, listTitleName } = this.params;
    // An edit needs only the note's id; a new note must be told which record it belongs to.
    return note ? { trackId: note.trackId } : { trackType, trackFkId, listTitleName };
  }

  override openForm(note?: TrackDetailDTO) {
    const { trackType, trackFkId } = this.params;
    // An existing note passes without the check. A new one needs both values, and a trackFkId of 0
    // counts as missing.
    if (note || (trackType && trackFkId)) super.openForm(note);
    else showToast('数据错误，缺少参数-trackType/trackFkId');
  }

  override renderRightItem() {
    return this.isReadOnly ? null : super.renderRightItem();
  }

  override renderRow(note: TrackDetailDTO) {
    return (
      <Card buttons={!this.isReadOnly && this.rowButtons(note)}>
        <Text style={{ fontSize: 16, lineHeight: 28 }}>{note.trackRemark}</Text>
        <Line label="提交人" value={note.operator} />
        <Line label="提交时间" value={note.gmtCreated} />
      </Card>
    );
  }
}
