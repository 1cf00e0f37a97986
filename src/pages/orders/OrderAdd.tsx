/*
 * Collects what makes up an order and saves it under `/biz/order`. The base form holds the values
 * and calls the overrides here to load choices, check and build the request. A contract brings its
 * customer along, and a brick type is stored as id and name together. The two names serve the
 * display and are left out when the order is saved.
 */
import { createRef } from 'react';
import {
  ChipField,
  FormHeading,
  PickField,
  RecordField,
  RecordFormScreen,
  tellReason,
  TextField,
  type Check,
  type Routes,
} from '../../common';
import { BrickTypeTreePick } from '../masterdata/BrickTypeTreePick';
import type { ContractDTO } from '../contracts/records';
import type { OrderPositionDTO } from '../masterdata/records';
import type { OrderDTO } from './records';

type OrderFields = Pick<OrderDTO, 'orderName' | 'brickAmount' | 'orderWeight' | 'contractAmont' | 'display'> & {
  contractId: number | '';
  contractName: string;
  customerId: number | '';
  brickTypeId: number | '';
  brickTypeName: string;
  /** Absent until one is chosen. */
  positionId?: number | null;
  /**
   * Neither contact has an input on this form; whatever the state holds for them goes into the
   * save body as it is.
   */
  orderContact?: string;
  orderContactTel?: string;
  outsourcingId: number | null;
};

interface Options {
  positions: OrderPositionDTO;
  contracts: ContractDTO;
}

const displays = [
  { value: 'Y', label: '显示' },
  { value: 'N', label: '不显示' },
] as const;

export class OrderAdd extends RecordFormScreen<OrderFields, Routes['OrderAdd'], Options> {
  override noun = '订单';
  override idKey = 'orderId' as const;
  override path = '/biz/order';
  override listRoute = 'OrderList' as const;

  /**
   * The tree picker is opened through this ref when the brick type field is pressed; it has no
   * open flag in the form's state.
   */
  private brickTypes = createRef<BrickTypeTreePick>();

  /**
   * Neither list depends on a field of the form, so both are requested at once.
   */
  override loadChoices() {
    this.loadOptions('positions', '/biz/order/position/list');
    const inForce = { contractState: '0AA', qryContent: 'contract' };
    this.loadOptions('contracts', '/biz/contract/list', inForce, { whenRefused: tellReason });
  }

  override initialRecord(): OrderFields {
    return {
      orderName: '',
      contractId: '',
      contractName: '',
      customerId: '',
      brickTypeId: '',
      brickTypeName: '',
      brickAmount: '',
      orderWeight: '',
      contractAmont: '',
      positionId: undefined,
      orderContact: undefined,
      orderContactTel: undefined,
      display: 'Y',
      outsourcingId: null,
    };
  }

  /**
   * Each entry pairs a condition that blocks saving with its message. Contract and brick type are
   * tested by id, which starts as '' and so counts as missing. Amount, weight, price and position
   * may stay empty.
   */
  override checks(order: OrderFields): Check[] {
    return [
      [!order.orderName, '请输入订单名称'],
      [!order.contractId, '请选择合同'],
      [!order.brickTypeId, '请选择砖型'],
    ];
  }

  /**
   * Taking the two names out by destructuring leaves the rest as the body, so a field added to
   * `OrderFields` is sent unless it is named here too.
   */
  override saveBody({ contractName, brickTypeName, ...order }: OrderFields) {
    return order;
  }

  /**
   * The contract's `partyA` becomes the order's customer id. There is no customer field on the
   * form, so this is where a new order gets its customer.
   */
  private changeContract = ({ contractId, contractName, partyA }: ContractDTO) =>
    this.changeFields({ contractId, contractName, customerId: partyA });

  override renderFields() {
    const { positions } = this.options;
    // An unset position is `undefined` in the state; the chips get null for it.
    const { brickTypeName, positionId = null } = this.state.fields;
    // Stays `undefined` until the positions have arrived. The field below is hidden just for a
    // list that arrived empty: `undefined !== 0` still shows it, while a length of 0 does not.
    const places = positions?.map((position) => ({ value: position.positionId, label: position.positionName }));
    return (
      <>
        <TextField label="订单名称" required {...this.field('orderName')} />
        <RecordField
          label="所属合同"
          required
          placeholder="请选择合同"
          kind="Contract"
          noRows="没有生效状态的合同，请确认"
          {...this.named('contracts', '/biz/contract/getContractByName', 'contractName', this.changeContract)}
        />
        <FormHeading text="砖型信息" />
        <PickField label="砖型" required value={brickTypeName} onPress={() => this.brickTypes.current?.open()} />
        <BrickTypeTreePick
          ref={this.brickTypes}
          screen={this}
          onPick={(type) => this.changeFields({ brickTypeId: type.brickTypeId, brickTypeName: type.brickTypeName })}
        />
        <TextField label="数量" numeric {...this.field('brickAmount')} />
        <TextField label="重量" numeric {...this.field('orderWeight')} />
        <TextField label="订单金额" numeric {...this.field('contractAmont')} />
        {places?.length !== 0 && (
          <ChipField label="部位" options={places} {...this.field('positionId')} value={positionId} />
        )}
        <ChipField label="是否显示" required options={displays} {...this.field('display')} />
      </>
    );
  }
}
