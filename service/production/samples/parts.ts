import { hoursAgo } from '../../core/time';
import { largeOrders, sampleOrders } from '../../orders/samples';

/** How many of its three parts an order in each state has been through, stage by stage. */
const progress: Record<string, [formed: number, loaded: number, fired: number, stored: number, shipped: number]> = {
  C: [1, 0, 0, 0, 0],
  D: [2, 1, 0, 0, 0],
  E: [2, 2, 1, 0, 0],
  F: [3, 3, 3, 3, 0],
  J: [3, 3, 3, 3, 1],
  K: [3, 3, 3, 3, 3],
};

/** A part of an order at one stage: a third of its bricks on one day, of a large order the first thousands. */
export interface Part {
  /** Who did it. */
  tenantId: number;
  orderId: number;
  brickTypeId: number;
  contractId: number;
  customerId: number;
  /** Whether the next stage has taken it over. */
  isDone: boolean;
  amount: number;
  day: string;
  gmtCreated: string;
}

/** The parts that went through a stage, the oldest order first. */
export const partsAt = (stage: 0 | 1 | 2 | 3 | 4): Part[] =>
  sampleOrders().flatMap((order) => {
    const parts = progress[order.orderState] ?? [0, 0, 0, 0, 0];
    const begun = Date.parse(order.gmtCreated!);
    const wanted = largeOrders.includes(order.orderId) ? 1000 : Math.floor(Number(order.brickAmount) / 3);
    return Array.from({ length: parts[stage] }, (_, part) => {
      const gmtCreated = hoursAgo((Date.now() - begun) / 3_600_000 - 24 * (stage * 0.8 + part * 0.2) - 6);
      return {
        tenantId: order.outsourcingTenantId ?? order.tenantId,
        orderId: order.orderId,
        brickTypeId: order.brickTypeId,
        contractId: order.contractId,
        customerId: order.customerId,
        isDone: part < (parts[stage + 1] ?? 0),
        // Some break on the way to the store.
        amount: stage < 3 ? Math.ceil(wanted * 1.04) : wanted,
        day: gmtCreated.slice(0, 10),
        gmtCreated,
      };
    });
  });
