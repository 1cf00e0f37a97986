/*
 * Shows everyone's public posts as cards, each with a button to its comments. The constants below
 * feed the requests that StaffQueryBase builds together with the user's choices, so this class
 * only draws rows.
 */
import { Card } from '../../common';
import { CommentButton } from './CommentButton';
import { HarvestLines } from './HarvestLines';
import type { HarvestDTO } from './records';
import { StaffQueryBase } from './StaffQueryBase';

export class HarvestCircleList extends StaffQueryBase<HarvestDTO> {
  override title = '成果圈';
  override idKey = 'harvestId' as const;
  override path = '/biz/harvest';
  override exportKind = 'harvest_circle';
  override fixed = { visible: 'Y' };
  /**
   * Goes into the list's requests but not into the export's filters, unlike the constants in
   * fixed.
   */
  override submitted = { harvestState: '0AA' };

  override renderRow(harvest: HarvestDTO) {
    const { harvestId, messageNum } = harvest;
    // Handed over on its own, so it must not count on being called on this list.
    const { callBackFunction: refresh } = this;
    const openComments = () => this.open('HarvestDiscussList', { harvestId, refresh });
    return (
      <Card buttons={<CommentButton count={messageNum} onPress={openComments} />}>
        <HarvestLines harvest={harvest} />
      </Card>
    );
  }
}
