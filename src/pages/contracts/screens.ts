/*
 * Registers the contract screens by route name and ties each name to the params it is opened with.
 * Every entry wraps its `require` in a function, so a screen's module is loaded when that function
 * is called and not when this table is read. The declaration at the end feeds the same table into
 * the shared Routes type, which lets code elsewhere look up params by name, as in
 * Routes['SupplierMgrAdd'].
 */
import { screen, type FormParams } from '../../common/routes';

/** A contract whose money or notes are on show. */
interface OfContract {
  /**
   * Optional, so a screen has to cope without it: MoneyPlanAddBase then starts its plan with an
   * empty contract id.
   */
  contractId?: number;
  /**
   * Travels from the list to the form by MoneyListBase.formParams. The helpers in shares.ts count
   * a missing amount as 0: 30 percent of it comes to 0, while the percent for an amount of 500
   * divides by zero and gives NaN.
   */
  contractAmount?: number | string | null;
  /**
   * A live function handed over by the screen that opens this one.
   */
  refresh?: () => void;
}

/** The area's screens by their route names, each with the params that it is opened with. */
export const contractsScreens = {
  CustomerList: screen(() => require('./CustomerList')),
  CustomerAdd: screen<FormParams<'customerId'>>(() => require('./CustomerAdd')),

  SupplierMgrList: screen(() => require('./SupplierMgrList')),
  SupplierMgrAdd: screen<FormParams<'supplierId'>>(() => require('./SupplierMgrAdd')),
  CollectMoneyPointList: screen(() => require('./CollectMoneyPointList')),
  CollectMoneyPointAdd: screen<FormParams<'pointId'>>(() => require('./CollectMoneyPointAdd')),
  CollectMoneyPlanList: screen<OfContract>(() => require('./CollectMoneyPlanList')),
  CollectMoneyPlanAdd: screen<OfContract & { planId?: number }>(() => require('./CollectMoneyPlanAdd')),
  CollectMoneyActualList: screen<OfContract>(() => require('./CollectMoneyActualList')),
  CollectMoneyActualAdd: screen<OfContract & { actualId?: number }>(() => require('./CollectMoneyActualAdd')),
  ExpenditureMoneyPointList: screen(() => require('./ExpenditureMoneyPointList')),
  ExpenditureMoneyPointAdd: screen<FormParams<'pointId'>>(() => require('./ExpenditureMoneyPointAdd')),
  ExpenditureMoneyPlanList: screen<OfContract>(() => require('./ExpenditureMoneyPlanList')),
  ExpenditureMoneyPlanAdd: screen<OfContract & { planId?: number }>(() => require('./ExpenditureMoneyPlanAdd')),
  ExpenditureMoneyActualList: screen<OfContract>(() => require('./ExpenditureMoneyActualList')),
  ExpenditureMoneyActualAdd: screen<OfContract & { actualId?: number }>(() => require('./ExpenditureMoneyActualAdd')),
  ContractTrackingList: screen<{ contractId?: number }>(() => require('./ContractTrackingList')),
  ContractTrackingAdd: screen<FormParams<'contractId' | 'trackId'>>(() => require('./ContractTrackingAdd')),

  ContractAcceptMoneyMgr: screen(() => require('./ContractAcceptMoneyMgr')),
  ContractProgressQuery: screen(() => require('./ContractProgressQuery')),
  ContractProgressDetail: screen<{ contractId: number }>(() => require('./ContractProgressDetail')),
  ContractTracking: screen(() => require('./ContractTracking')),
  ExpenditureContractList: screen(() => require('./ExpenditureContractList')),
  ExpenditureContractAdd: screen<FormParams<'contractId'>>(() => require('./ExpenditureContractAdd')),

  ContractList: screen(() => require('./ContractList')),
  ContractAdd: screen<FormParams<'contractId'>>(() => require('./ContractAdd')),
};

/**
 * Merges into the interface of the routes module, whose own ParamsOf is in scope here without an
 * import. A new entry in contractsScreens thereby becomes a typed route with no second list to
 * keep up.
 */
declare module '../../common/routes' {
  interface Routes extends ParamsOf<typeof contractsScreens> {}
}
