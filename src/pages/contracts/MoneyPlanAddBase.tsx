import { dayAfter, hasTenantOption } from '../../common';
import { MoneyAddBase, type Share } from './MoneyAddBase';
import type { CollectMoneyPlanDTO } from './records';

export type PlanShare = Share &
  Pick<CollectMoneyPlanDTO, 'planProportion' | 'planAmount' | 'planDate' | 'planInvoiceAmount'>;

export abstract class MoneyPlanAddBase<Fields extends PlanShare> extends MoneyAddBase<Fields> {
  override idKey = 'planId' as const;
  override path = '/biz/contract/collect/money/plan';
  override percentKey = 'planProportion' as const;
  override amountKey = 'planAmount' as const;
  override listTitle = '计划管理';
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
}
