import type { PortalSupplierDTO } from '../../src/pages/hospital/records';
import { ensure, type Call } from '../core/call';
import type { Db } from '../core/db';
import { ownRecord } from '../core/records';
import { hospitals, storeKeepers, suppliers, units } from './tables';

export const campusName = (db: Db, id: unknown) => db.find(hospitals, id)?.hospitalName;

export const unitName = (db: Db, id: unknown) => db.find(units, id)?.unitName;

/** The department whose store a user keeps; of several, the one given last. */
export const keptDepartment = (db: Db, userId: number) =>
  db.rows(storeKeepers).findLast(({ memberId }) => memberId === userId)?.ownerId;

/** Refuses goods from anyone but a supplier of their kind. */
export function ensureSupplier(supplierId: number | null, type: PortalSupplierDTO['supplierType'], call: Call) {
  const { supplierType } = ownRecord(suppliers, supplierId, call, '请选择供货单位');
  ensure(supplierType === type, '请选择供货单位');
}
