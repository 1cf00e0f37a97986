/*
 * Keeps a money list tied to one contract by its id and passes the contract's amount on to the
 * form.
 */
import { PagedListScreen, type Routes } from '../../common';

/** Planned or moved money of one contract. */
export abstract class MoneyListBase<Row extends object> extends PagedListScreen<Row, Routes['CollectMoneyPlanList']> {
  override parentKey = 'contractId' as const;

  override formParams(row?: Row) {
    return { ...super.formParams(row), contractAmount: this.params.contractAmount };
  }
}
