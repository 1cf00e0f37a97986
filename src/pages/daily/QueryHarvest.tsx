/*
 * Searches everyone's public posts and shows each with its review. Rows have no buttons, and
 * filters, requests and export come from StaffQueryBase, which reads the constants below.
 */
import { Card, Line, LongLine } from '../../common';
import { GoodMark, HarvestReview, PrivateMark } from './HarvestLines';
import type { HarvestDTO } from './records';
import { StaffQueryBase } from './StaffQueryBase';

export class QueryHarvest extends StaffQueryBase<HarvestDTO> {
  override title = '成果查询';
  override idKey = 'harvestId' as const;
  override path = '/biz/harvest';
  override exportKind = 'harvest_query';
  /**
   * Sent with the list's requests and with the export, while submitted goes to the list alone.
   */
  override fixed = { visible: 'Y' };
  override submitted = { harvestState: '0AA' };

  override renderRow(harvest: HarvestDTO) {
    // The review's lines appear only for a post with a truthy auditScore.
    return (
      <Card>
        <Line label="提交人" value={harvest.userName} badge={<GoodMark harvest={harvest} />} />
        <Line label="标题" value={harvest.harvestTitle} />
        <LongLine label="内容" value={harvest.harvestContent} />
        <Line label="提交时间" value={harvest.gmtCreated} badge={<PrivateMark harvest={harvest} />} />
        <HarvestReview harvest={harvest} />
      </Card>
    );
  }
}
