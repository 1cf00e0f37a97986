/*
 * Registers the order screens under their route names and adds their params to the app-wide Routes
 * type. Each entry passes a function around its require, so a module loads when that function is
 * called, not when this table is imported.
 */
import { screen, type FormParams } from '../../common/routes';

/** The area's screens by their route names, each with the params that it is opened with. */
export const ordersScreens = {
  OrderList: screen(() => require('./OrderList')),
  OrderAdd: screen<FormParams<'orderId'>>(() => require('./OrderAdd')),
  OrderOperateList: screen(() => require('./OrderOperateList')),
  OrderStateTracking: screen<{ orderId: number; _orderItem: object; refresh?: () => void }>(() =>
    require('./OrderStateTracking'),
  ),
  OrderSchedulingList: screen(() => require('./OrderSchedulingList')),
  OrderScheduling: screen<FormParams<'orderId'> & { productionLineId?: number | null; contractName?: string }>(() =>
    require('./OrderScheduling'),
  ),
  OutsourcingProcess: screen(() => require('./OutsourcingProcess')),
  ExpenditureContractReport: screen(() => require('./ExpenditureContractReport')),
};

/**
 * Merges into the existing Routes interface, so a lookup such as Routes['OrderStateTracking']
 * follows the table above.
 */
declare module '../../common/routes' {
  interface Routes extends ParamsOf<typeof ordersScreens> {}
}
