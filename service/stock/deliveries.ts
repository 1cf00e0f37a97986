import { carModels, deliveryModes, type DeliveryDTO } from '../../src/pages/stock/records';
import { ensureSaleTo } from '../contracts/facts';
import { contracts, customers } from '../contracts/tables';
import { ensure, isEmpty, type Call } from '../core/call';
import type { Db } from '../core/db';
import { labelOf } from '../core/words';

/** The names behind what a dispatch tells of its way to the customer. */
export const deliveryNames = (dispatch: DeliveryDTO, db: Db) => ({
  customerName: db.find(customers, dispatch.customerId)?.customerName,
  contractName: db.find(contracts, dispatch.contractId)?.contractName ?? null,
  deliveryModeName: labelOf(deliveryModes, dispatch.deliveryMode),
  carModelsName: labelOf(carModels, dispatch.carModels),
});

/** Checks what a dispatch tells of its way to the customer, where its form asks for a contract too. */
export function ensureDelivery(dispatch: DeliveryDTO, call: Call) {
  ensureSaleTo(dispatch.customerId, dispatch.contractId, call);
  ensure(!isEmpty(dispatch.checkOutTime), '请选择发货日期');
  ensure(labelOf(deliveryModes, dispatch.deliveryMode), '请选择运输方式');
  ensure(!isEmpty(dispatch.licensePlate), '请输入运输车号');
  ensure(!isEmpty(dispatch.driverTel), '请输入联系电话');
  dispatch.operator = call.user.userName;
}
