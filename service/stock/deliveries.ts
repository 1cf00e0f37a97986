/*
 * Checks the delivery part of a dispatch before a save, and finds the names for its ids and codes
 * on reading. `ensureDelivery` also changes the dispatch it is given, setting `contractId` and
 * `operator`, so the caller must go on to save that same object.
 */
import { labelOf } from '../../src/common/text';
import { carModels, deliveryModes, type DeliveryDTO } from '../../src/pages/stock/records';
import { ensureSaleTo } from '../contracts/facts';
import { contracts, customers } from '../contracts/tables';
import { ensure, ensureFilled, isEmpty, type Call } from '../core/call';
import type { Db } from '../core/db';
import { ownRecord } from '../core/records';

/** The names behind what a dispatch tells of its way to the customer. */
export const deliveryNames = (dispatch: DeliveryDTO, db: Db) => ({
  customerName: db.find(customers, dispatch.customerId)?.customerName,
  contractName: db.find(contracts, dispatch.contractId)?.contractName ?? null,
  deliveryModeName: labelOf(deliveryModes, dispatch.deliveryMode),
  carModelsName: labelOf(carModels, dispatch.carModels),
});

/** Checks what a dispatch tells of its way to the customer. */
export function ensureDelivery(dispatch: DeliveryDTO, call: Call, needsModel: boolean) {
  ownRecord(customers, dispatch.customerId, call, '请选择需货单位');
  // An empty choice is stored as null; a contract that is given must fit the customer checked
  // above.
  if (isEmpty(dispatch.contractId)) dispatch.contractId = null;
  else ensureSaleTo(dispatch.customerId, dispatch.contractId, call);
  ensureFilled(dispatch, {
    checkOutTime: '请选择发货日期',
    licensePlate: '请输入运输车号',
    driverTel: '请输入联系电话',
  });
  ensure(labelOf(deliveryModes, dispatch.deliveryMode), '请选择运输方式');
  // Without `needsModel` the car model passes unchecked, even when its code has no label.
  ensure(!needsModel || labelOf(carModels, dispatch.carModels), '请选择车型');
  dispatch.operator = call.user.userName;
}
