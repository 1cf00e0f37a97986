import type { ReactNode } from 'react';
import { Line, MovementCard, MovementsHead, PagedListScreen } from '../../common';

export interface Amounts {
  before: number;
  /** What came in, or else what went out. */
  cameIn?: number;
  wentOut?: number;
  after: number;
}

/** The movements of one article in one store, each with the stock before and after it. */
export abstract class StockMovementsBase<
  Row extends { storageInId: number; gmtCreated: string },
  Params,
> extends PagedListScreen<Row, Params> {
  override title = '库存明细';
  override idKey = 'storageInId' as const;
  override pageSize = 6;
  override onPull = { asks: 'never' } as const;

  /** The lines above the list, which tell the store and the article. */
  abstract summary(): string[];
  abstract amountsOf(movement: Row): Amounts;
  /** Who had to do with a movement. */
  abstract renderPeople(movement: Row): ReactNode;

  override listPath() {
    return `${this.path}/detailList`;
  }

  override renderFilters() {
    return <MovementsHead lines={this.summary()} />;
  }

  override renderRow(movement: Row) {
    const { before, cameIn, wentOut, after } = this.amountsOf(movement);
    const isInbound = cameIn !== undefined;
    return (
      <MovementCard isIn={isInbound}>
        <Line label="库存数量" value={before} />
        <Line label={isInbound ? '入库数量' : '出库数量'} value={isInbound ? cameIn : wentOut} />
        <Line label="结余库存" value={after} />
        {this.renderPeople(movement)}
        <Line label="更新时间" value={movement.gmtCreated} />
      </MovementCard>
    );
  }
}
