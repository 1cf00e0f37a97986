/*
 * Holds what the forms for planned money share: the empty plan a new record starts from, the keys
 * under which percent and amount are kept, and the checks on the entries. A subclass supplies the
 * side, and its word is put into the messages, so one set of checks serves receipts and payments.
 */
import { dayAfter, hasTenantOption, isEmpty, type Check } from '../../common';
import { MoneyAddBase, type Share } from './MoneyAddBase';
import type { CollectMoneyPlanDTO } from './records';

export type PlanShare = Share &
  Pick<CollectMoneyPlanDTO, 'planProportion' | 'planAmount' | 'planDate' | 'planInvoiceAmount'>;

export abstract class MoneyPlanAddBase<Fields extends PlanShare> extends MoneyAddBase<Fields> {
  /** What the contract's side calls its money. */
  abstract side: '收款' | '付款';
  override idKey = 'planId' as const;
  override path = '/biz/contract/collect/money/plan';
  override percentKey = 'planProportion' as const;
  override amountKey = 'planAmount' as const;
  override listTitle = '计划管理';
  /**
   * Goes with the start date in initialShare: a tenant with this option gets an empty date that
   * may stay empty.
   */
  needsDate = !hasTenantOption('customTenantId');

  protected initialShare(): PlanShare {
    return {
      pointId: null,
      planProportion: '',
      planAmount: '',
      planDate: hasTenantOption('customTenantId') ? '' : dayAfter(0),
      contractId: this.params.contractId ?? '',
      planInvoiceAmount: '',
    };
  }

  override checks(plan: Fields): Check[] {
    return [
      [!plan.pointId, `请选择${this.side}节点`],
      [isEmpty(plan.planProportion), `请输入计划${this.side}比例`],
      [Number(plan.planProportion) < 0, `计划${this.side}比例不能小于 0`],
      [this.needsDate && !plan.planDate, `请选择计划${this.side}日期`],
    ];
  }
}
