import { Component, createRef, useState } from 'react';
import { Field, FormLines, isSame, ModalSearchPicker, numberOf, TextField } from '../../common';
import type { OrderDTO } from './records';

/** How many bricks of an order a record takes. */
export interface OrderLine {
  orderId: number;
  orderName?: string;
  brickTypeId?: number;
  brickAmount: number | string;
}

interface Props {
  value: OrderLine[] | null;
  onChange: (lines: OrderLine[]) => void;
  /** What the user calls a line. */
  noun: string;
  amountHint: string;
  /** The orders on offer; absent until they are loaded. */
  orders?: OrderDTO[];
  /** Asks the server for the orders with a word; without it the search looks through them. */
  onSearch?: (keyword: string) => void;
  /** Each opening chooses the first order; without it the last choice stays. */
  picksFirst?: boolean;
  /** What stands before the picker, such as a choice that has to be made first. */
  beforeOpen?: (open: () => void) => void;
  /** Asks whether the order has so many bricks; without it every amount gets its line. */
  ask?: (order: OrderDTO, amount: string, add: () => void, refuse: (reason: string) => void) => void;
}

/** The amount of an order while its picker is open. */
function Amount({ hint, onChange }: { hint: string; onChange: (amount: string) => void }) {
  const [amount, setAmount] = useState('');
  const change = (text: string) => {
    setAmount(text);
    onChange(text);
  };
  return <TextField label="数量" required numeric placeholder={hint} value={amount} onChange={change} />;
}

/** The orders of a record, each with its amount; one that is entered again replaces its amount. */
export class OrderLines extends Component<Props> {
  private picker = createRef<ModalSearchPicker<OrderDTO>>();
  private order?: OrderDTO;
  private amount = '';

  private open = () => {
    const { picksFirst, orders } = this.props;
    this.amount = '';
    if (picksFirst) this.pick(orders?.[0]);
    this.picker.current?.open();
  };

  private pick = (order?: OrderDTO) => {
    this.order = order;
    this.forceUpdate();
  };

  private add({ orderId, orderName, brickTypeId }: OrderDTO, amount: string) {
    const { value, onChange } = this.props;
    const lines = value ?? [];
    const isThere = lines.some((line) => isSame(line.orderId, orderId));
    const brickAmount = Math.trunc(numberOf(amount) ?? 0);
    if (isThere) onChange(lines.map((line) => (isSame(line.orderId, orderId) ? { ...line, brickAmount } : line)));
    else onChange([...lines, { orderId, orderName, brickTypeId, brickAmount: amount }]);
  }

  private confirm = (close: () => boolean, refuse: (reason: string) => void) => {
    const { noun, amountHint, ask } = this.props;
    const { order, amount } = this;
    if (!order) return refuse(`您还没有选择${noun}`);
    if (!amount) return refuse(amountHint);
    const add = () => close() && this.add(order, amount);
    if (ask) ask(order, amount, add, refuse);
    else add();
  };

  override render() {
    const { value, onChange, noun, amountHint, orders, onSearch, beforeOpen } = this.props;
    return (
      <>
        <Field label={noun} required />
        <FormLines
          value={value}
          onChange={onChange}
          noun={noun}
          onAdd={() => (beforeOpen ? beforeOpen(this.open) : this.open())}
        >
          {(line, change) => (
            <>
              <Field label={`选择${noun}：${line.orderName ?? ''}`} />
              <TextField
                label="数量"
                required
                numeric
                placeholder={amountHint}
                value={line.brickAmount}
                onChange={(brickAmount) => change({ brickAmount })}
              />
            </>
          )}
        </FormLines>
        <ModalSearchPicker
          ref={this.picker}
          rows={orders}
          idKey="orderId"
          labelKey="orderName"
          value={this.order?.orderId}
          keeps="keyword"
          onPick={this.pick}
          onPreselect={() => {}}
          onSearch={onSearch}
          onConfirm={this.confirm}
        >
          <Amount
            hint={amountHint}
            onChange={(amount) => {
              this.amount = amount;
            }}
          />
        </ModalSearchPicker>
      </>
    );
  }
}
