/*
 * Shows the latest unloadings, one card for each car with the brick type, the amount and the waste
 * of every line.
 */
import { Fragment } from 'react';
import { Columns, LatestList, Line, rowsOf } from '../../common';
import { CarCard } from './CarCard';
import type { UnloadedKilnRecordDTO } from './records';

export class UnLoadedKilnList extends LatestList<UnloadedKilnRecordDTO> {
  override title = '卸窑管理';
  override idKey = 'unloadedKilnId' as const;
  override path = '/biz/unloaded/kiln/record';
  override formRoute = 'UnLoadedKilnAdd' as const;
  override addText = '新增卸窑';

  /**
   * A line puts out two siblings, so they are wrapped in a named Fragment: it has to carry the
   * key, which the short form of a fragment can't take.
   */
  override renderRow({ kilnCarName, gmtCreated, spUnloadedKilnDetailDTOList }: UnloadedKilnRecordDTO) {
    return (
      <CarCard name={kilnCarName} note={gmtCreated}>
        {rowsOf(spUnloadedKilnDetailDTOList).map((line) => (
          <Fragment key={line.detailId}>
            <Line label="砖型" value={line.brickTypeName} />
            <Columns>
              <Line label="块数" value={line.amount} />
              <Line label="废品数" value={line.wasteAmount} />
            </Columns>
          </Fragment>
        ))}
      </CarCard>
    );
  }
}
