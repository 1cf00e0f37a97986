import type { Db } from '../core/db';
import { hospitals, storeKeepers, units } from './tables';

export const campusName = (db: Db, id: unknown) => db.find(hospitals, id)?.hospitalName;

export const unitName = (db: Db, id: unknown) => db.find(units, id)?.unitName;

/** The department whose store a user keeps; of several, the one given last. */
export const keptDepartment = (db: Db, userId: number) =>
  db.rows(storeKeepers).findLast(({ memberId }) => memberId === userId)?.ownerId;
