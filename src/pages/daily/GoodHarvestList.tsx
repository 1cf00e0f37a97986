/*
 * Requests the posts with visible 'Y' and score 1 and shows them for reading only: the cards have
 * no buttons, and no form route is set.
 */
import { Card, PagedListScreen } from '../../common';
import { HarvestLines } from './HarvestLines';
import type { HarvestDTO } from './records';

/** The excellent posts. */
export class GoodHarvestList extends PagedListScreen<HarvestDTO> {
  override title = '优秀成果';
  override idKey = 'harvestId' as const;
  override path = '/biz/harvest';

  override requestFilters() {
    return { visible: 'Y', score: 1 };
  }

  override renderRow(harvest: HarvestDTO) {
    return (
      <Card>
        <HarvestLines harvest={harvest} />
      </Card>
    );
  }
}
