import type { Db } from '../core/db';
import { results, standards } from './tables';

/** Whether a standard or result names an order. */
export const isInspected = (db: Db, orderId: number) => db.isNamed([standards, results], 'orderId', orderId);
