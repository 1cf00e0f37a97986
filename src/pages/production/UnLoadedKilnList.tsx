import { Fragment } from 'react';
import { Columns, HeadText, Line } from '../../common';
import { CarCard } from './CarCard';
import { OnePageListBase } from './OnePageListBase';
import type { UnloadedKilnRecordDTO } from './records';

export class UnLoadedKilnList extends OnePageListBase<UnloadedKilnRecordDTO> {
  override title = '卸窑管理';
  override idKey = 'unloadedKilnId' as const;
  override path = '/biz/unloaded/kiln/record';
  override formRoute = 'UnLoadedKilnAdd' as const;

  override renderRightItem() {
    return <HeadText text="新增卸窑" onPress={() => this.openForm()} />;
  }

  override renderRow({ kilnCarName, gmtCreated, spUnloadedKilnDetailDTOList }: UnloadedKilnRecordDTO) {
    return (
      <CarCard name={kilnCarName} note={gmtCreated}>
        {spUnloadedKilnDetailDTOList.map((line) => (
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
