import type { Db } from '../core/db';
import { results, standards } from './tables';

/** Whether a standard or result names an order. */
export const isInspected = (db: Db, orderId: number) =>
  [...db.rows(standards), ...db.rows(results)].some((row) => row.orderId === orderId);
