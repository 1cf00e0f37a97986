import { createRef, useState } from 'react';
import {
  ChipField,
  DateField,
  dayAfter,
  Field,
  FormLines,
  isAbove0,
  ModalSearchPicker,
  numberOf,
  TextField,
  type Check,
} from '../../common';
import type { OrderDTO } from '../orders/records';
import { KilnRoadAddBase, type RoadOptions } from './KilnRoadAddBase';
import { recentOrderWindow } from './recentOrderWindow';
import type { EncastageDetailDTO, WorkshopContentDTO } from './records';

interface LoadingFields {
  kilnCarId: number;
  encastageTime: string;
  spEncastageDetailDTOList: EncastageDetailDTO[];
}

interface Options extends RoadOptions {
  orders: OrderDTO;
}

/** The amount of an order while its picker is open. */
function Amount({ onChange }: { onChange: (amount: string) => void }) {
  const [amount, setAmount] = useState('');
  const change = (text: string) => {
    setAmount(text);
    onChange(text);
  };
  return <TextField label="数量" required numeric placeholder="请输入砖的数量" value={amount} onChange={change} />;
}

/** Stacks formed bricks on a free kiln car. */
export class EncastageAdd extends KilnRoadAddBase<LoadingFields, Options> {
  override noun = '新增装窑';
  override path = '/biz/encastage/record';
  override listRoute = 'EncastageList' as const;
  override listTitle = '装窑管理';
  override savedText = '装窑完成';
  override carFilters = { kilnCarState: 'F', qryIncludeContent: 'kilnCar' };

  private picker = createRef<ModalSearchPicker<OrderDTO>>();
  private order?: OrderDTO;
  private amount = '';

  override loadChoices() {
    this.loadRoads(() => this.loadOrder(null));
  }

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

  override chooseCars(workshop: WorkshopContentDTO | undefined, road: 'only' | 'first' | 'tapped') {
    const cars = workshop?.kilnCarDTOList ?? [];
    const isChosen = road === 'tapped' || (road === 'only' && cars.length > 1);
    this.changeFields({ kilnCarId: (isChosen && cars[0]?.kilnCarId) || 0 });
  }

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

  override saveBody({ spEncastageDetailDTOList: lines, ...loading }: LoadingFields) {
    const bricks = lines.map(({ brickTypeId, orderId, brickAmount }) => ({ brickTypeId, orderId, brickAmount }));
    return { encastageId: '', ...loading, spEncastageDetailDTOList: bricks };
  }

  private openPicker = () => {
    this.amount = '';
    this.picker.current?.open();
  };

  private pickOrder = (order: OrderDTO) => {
    this.order = order;
    this.forceUpdate();
  };

  /** The server tells whether so many bricks of the order are formed. */
  private addLine = (close: () => boolean, refuse: (reason: string) => void) => {
    const { order, amount } = this;
    if (!order) return refuse('您还没有选择砖型');
    if (!amount) return refuse('请输入砖的数量');
    const { orderId, orderName, brickTypeId } = order;
    const asked = { orderId, encastageAmount: amount };
    this.askBeforeSave(`${this.path}/compareChecked`, asked, ({ code, message }) => {
      if (code !== 200) return refuse(message);
      if (!close()) return;
      const { spEncastageDetailDTOList: lines } = this.state.fields;
      const isThere = lines.some((line) => line.orderId === orderId);
      const brickAmount = Math.trunc(numberOf(amount) ?? 0);
      const changed = lines.map((line) => (line.orderId === orderId ? { ...line, brickAmount } : line));
      const added = { orderId, orderName, brickTypeId, brickAmount: amount };
      this.changeFields({ spEncastageDetailDTOList: isThere ? changed : [...lines, added] });
    });
  };

  override renderFields() {
    const { orders } = this.options;
    const { value: lines, onChange } = this.field('spEncastageDetailDTOList');
    return (
      <>
        <DateField label="装窑日期" {...this.field('encastageTime')} />
        {this.renderRoads(true)}
        <ChipField label="窑车" required options={this.carsOn('kilnCarDTOList')} {...this.field('kilnCarId')} />
        <Field label="砖型" required>
          <FormLines value={lines} onChange={onChange} noun="砖型" onAdd={this.openPicker}>
            {(line, change) => (
              <Field label={`选择砖型：${line.orderName}`}>
                <TextField
                  label="数量"
                  required
                  numeric
                  placeholder="请输入砖的数量"
                  value={line.brickAmount}
                  onChange={(brickAmount) => change({ brickAmount })}
                />
              </Field>
            )}
          </FormLines>
        </Field>
        <ModalSearchPicker
          ref={this.picker}
          rows={orders}
          idKey="orderId"
          labelKey="orderName"
          value={this.order?.orderId}
          onPick={this.pickOrder}
          onPreselect={() => {}}
          onSearch={this.loadOrder}
          onConfirm={this.addLine}
        >
          <Amount
            onChange={(amount) => {
              this.amount = amount;
            }}
          />
        </ModalSearchPicker>
      </>
    );
  }
}
