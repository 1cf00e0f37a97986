/*
 * Records which bricks are loaded on which kiln car. The workshops come first, with their cars;
 * their arrival chooses a road and perhaps a car, and only then are the orders requested. Each
 * order line is put to the server through ask before it is added, and the finished lines are
 * checked once more on saving. The road itself lives in the base class, while the fields hold only
 * the car.
 */
import { ChipField, DateField, dayAfter, isAbove0, type Check } from '../../common';
import { OrderLines, type OrderLine } from '../orders/OrderLines';
import type { OrderDTO } from '../orders/records';
import { KilnRoadAddBase, type RoadOptions } from './KilnRoadAddBase';
import { recentOrderWindow } from './recentOrderWindow';
import type { WorkshopContentDTO } from './records';

/**
 * A kilnCarId of 0 means that no car is chosen, which checks refuses.
 */
interface LoadingFields {
  kilnCarId: number;
  encastageTime: string;
  spEncastageDetailDTOList: OrderLine[];
}

interface Options extends RoadOptions {
  orders: OrderDTO;
}

/** Stacks formed bricks on a free kiln car. */
export class EncastageAdd extends KilnRoadAddBase<LoadingFields, Options> {
  override title = '新增装窑';
  override path = '/biz/encastage/record';
  override listRoute = 'EncastageList' as const;
  override listTitle = '装窑管理';
  override savedText = '装窑完成';
  /**
   * Merged into the workshop request by loadRoads, so the workshops arrive with their cars in
   * kilnCarDTOList.
   */
  override carFilters = { kilnCarState: 'F', qryIncludeContent: 'kilnCar' };

  override loadChoices() {
    this.loadRoads(() => this.loadOrder(null));
  }

  /**
   * A searchKeyWord of null asks without a search word. As an arrow function it keeps its this
   * when handed to OrderLines as onSearch.
   */
  private loadOrder = (searchKeyWord: string | null) =>
    this.loadOptions('orders', '/biz/order/list', {
      display: 'Y',
      qryContent: 'order',
      searchKeyWord,
      excludeOrderStateList: ['A', 'B', 'K'],
      ...recentOrderWindow(),
      semiCheck: 'Y',
    });

  override initialRecord(): LoadingFields {
    return { kilnCarId: 0, encastageTime: dayAfter(0), spEncastageDetailDTOList: [] };
  }

  /**
   * A tapped road takes its first car, and so does an only road with several: cars 7 and 9 give 7.
   * A road that was merely first in the list gives 0, so the user has to tap a car. A road without
   * cars gives 0 too, which also clears a car left from the road before.
   */
  override chooseCars(workshop: WorkshopContentDTO | undefined, road: 'only' | 'first' | 'tapped') {
    const cars = workshop?.kilnCarDTOList ?? [];
    const isChosen = road === 'tapped' || (road === 'only' && cars.length > 1);
    this.changeFields({ kilnCarId: (isChosen && cars[0]?.kilnCarId) || 0 });
  }

  /**
   * An empty list needs its own check, because some() is false on it and the amount check would
   * let it pass.
   */
  override checks({ kilnCarId, spEncastageDetailDTOList: lines }: LoadingFields): Check[] {
    return [
      [!kilnCarId, '请选择窑车'],
      [!lines.length, '装窑至少指定一种砖型'],
      [lines.some(({ brickAmount }) => !isAbove0(brickAmount)), '砖的数量不合法'],
    ];
  }

  override savePath() {
    return `${this.path}/add`;
  }

  /**
   * Sends just three keys of each line, so whatever else a line carries for display stays in the
   * form.
   */
  override saveBody({ spEncastageDetailDTOList: lines, ...loading }: LoadingFields) {
    const bricks = lines.map(({ brickTypeId, orderId, brickAmount }) => ({ brickTypeId, orderId, brickAmount }));
    return { encastageId: '', ...loading, spEncastageDetailDTOList: bricks };
  }

  /** The server tells whether so many bricks of the order are formed. */
  private ask = ({ orderId }: OrderDTO, encastageAmount: string, add: () => void, refuse: (reason: string) => void) =>
    this.askBeforeSave(`${this.path}/compareChecked`, { orderId, encastageAmount }, ({ code, message }) =>
      code === 200 ? add() : refuse(message),
    );

  /**
   * The road chips vanish when there is a single workshop, and carsOn gives undefined until the
   * workshops are loaded.
   */
  override renderFields() {
    return (
      <>
        <DateField label="装窑日期" {...this.field('encastageTime')} />
        {this.renderRoads(true)}
        <ChipField label="窑车" required options={this.carsOn('kilnCarDTOList')} {...this.field('kilnCarId')} />
        <OrderLines
          noun="砖型"
          amountHint="请输入砖的数量"
          orders={this.options.orders}
          onSearch={this.loadOrder}
          ask={this.ask}
          {...this.field('spEncastageDetailDTOList')}
        />
      </>
    );
  }
}
