/*
 * Defines the orders table, keyed by orderId and filled from the generated samples.
 */
import type { OrderDTO } from '../../src/pages/orders/records';
import type { Table } from '../core/db';
import { sampleOrders } from './samples';

export const orders: Table<OrderDTO> = { id: 'orderId', sample: sampleOrders };
