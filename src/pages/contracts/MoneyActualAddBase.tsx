/*
 * Holds what forms for money actually moved have in common: the path, the keys of percent and
 * amount, the starting values and the body to save. Naming the two keys is what lets MoneyAddBase
 * work on these fields.
 */
import { dayAfter } from '../../common';
import { MoneyAddBase, type Share } from './MoneyAddBase';
import type { CollectMoneyActualDTO } from './records';

export type ActualShare = Share &
  Pick<
    CollectMoneyActualDTO,
    'actualProportion' | 'actualAmount' | 'actualDate' | 'actualInvoiceAmount' | 'invoiceType'
  >;

export abstract class MoneyActualAddBase<Fields extends ActualShare> extends MoneyAddBase<Fields> {
  override idKey = 'actualId' as const;
  override path = '/biz/contract/collect/money/actual';
  override percentKey = 'actualProportion' as const;
  override amountKey = 'actualAmount' as const;
  /**
   * With money that has moved the amount is the given fact, so typing it recalculates the percent
   * as well.
   */
  override amountLeads = true;

  /**
   * Subclasses spread this into their initialRecord and then set what differs, such as the invoice
   * type.
   */
  protected initialShare(): ActualShare {
    return {
      pointId: null,
      actualProportion: '',
      actualAmount: '',
      actualDate: dayAfter(0),
      contractId: this.params.contractId ?? '',
      actualInvoiceAmount: '',
      invoiceType: '',
    };
  }

  override saveBody(actual: Fields) {
    // A new record has no id yet and is sent with 0; an existing one keeps its own.
    return { ...actual, actualId: this.recordId ?? 0 };
  }
}
