/*
 * Makes 22 orders for `brickPlant`, one for each entry of `states`, and the production rows that
 * fit them. `sampleProduction` calls `sampleOrders` itself and works from each order's state,
 * amount and creation time, so changing a state also changes how many production rows there are.
 */
import type { OrderDTO } from '../../src/pages/orders/records';
import type { Sample } from '../db';
import type { Production } from '../orders';
import { daysAgo, hoursAgo } from '../time';
import { sampleBrickTypes } from './bricks';
import { sampleContracts } from './contracts';
import { brickPlant, partner } from './tenants';

/**
 * The order counts: a state's place in this list tells how many stages an order has reached.
 */
const stages = ['C', 'D', 'E', 'F', 'J'] as const;
const states = [
  'J',
  'K',
  'J',
  'F',
  'J',
  'E',
  'F',
  'F',
  'E',
  'D',
  'C',
  'E',
  'D',
  'C',
  'B',
  'C',
  'B',
  'B',
  'A',
  'A',
  'A',
  'A',
];

/** The latest orders still wait for their plan, one of them with only what the form asks for; the older an order, the further it is. */
export const sampleOrders = (): Sample<OrderDTO>[] =>
  states.map((orderState, i) => {
    // The age in days falls by five per order, from 22 * 5 - 4 = 106 for the first to 1 for the
    // last.
    const age = (states.length - i) * 5 - 4;
    // The index stops at 19, so the last three orders share one contract.
    const contract = sampleContracts()[Math.min(19, i)];
    const type = sampleBrickTypes()[(i * 3) % 22];
    const brickAmount = 2000 + ((i * 1700) % 9000);
    // A standard weight that is missing, zero or not a number becomes 4. The totals below divide
    // by 1000 and keep two decimals: 2000 bricks of 4 give 8000 / 10 = 800, then 8.
    const weight = Number(type.standardWeight) || 4;
    const isOutsourced = i % 4 === 3;
    // Later spreads win: `outsourcingTenantId` starts as null and is set again once the order is
    // past state 'A'.
    return {
      tenantId: brickPlant,
      orderId: i + 1,
      orderCode: `DD${daysAgo(age).slice(2).replaceAll('-', '')}${(0x5a3c91e7 + i * 0x0f1b3d59).toString(16).slice(-8).toUpperCase()}`,
      orderName: `${contract.contractName.slice(0, 4)}${type.brickTypeName}${i + 1}批`,
      contractId: contract.contractId,
      customerId: contract.partyA,
      brickTypeId: type.brickTypeId,
      ...(i !== 20 && {
        brickAmount,
        orderWeight: Math.round((brickAmount * weight) / 10) / 100,
        contractAmont: brickAmount * 12,
        positionId: 1 + (i % 5),
        orderContact: contract.partyAContact,
        orderContactTel: contract.partyATel,
      }),
      display: i % 7 === 6 ? 'N' : 'Y',
      orderState,
      outsourcingId: null,
      outsourcingTenantId: null,
      gmtCreated: hoursAgo(age * 24),
      ...(orderState !== 'A' && {
        outsourcingTenantId: isOutsourced ? partner : null,
        productionLineId: isOutsourced ? 4 : 1 + (i % 2),
        schedulingTime: hoursAgo(age * 24 - 5),
        schedulingProductionTime: daysAgo(age - 1),
        schedulingCompletedTime: daysAgo(age - 20),
        plannedProductionQuantity: brickAmount,
        theorySingleWeight: weight,
        theoryTotalWeight: Math.round((brickAmount * weight) / 10) / 100,
      }),
    } as Sample<OrderDTO>;
  });

/** Three days at each stage that an order has reached, the last one begun only. */
export const sampleProduction = (): Sample<Production>[] =>
  sampleOrders()
    .flatMap(({ orderId, tenantId, brickAmount, orderState, gmtCreated }) => {
      // 'K' is not in the list and counts as all five stages. 'F' is at index 3 and gives 4, while
      // 'A' and 'B' give -1 + 1 = 0 and so no rows.
      const reached = orderState === 'K' ? stages.length : stages.indexOf(orderState as 'C') + 1;
      const begun = Date.parse(gmtCreated!);
      return stages.slice(0, reached).flatMap((stage, place) =>
        [0, 1, 2].slice(0, place === reached - 1 ? 1 : 3).map((part) => {
          // Counts from the order's creation: six hours, plus 0.8 days per stage and 0.2 per part.
          // The third part of the second stage comes 24 * 1.2 + 6 = 34.8 hours after it.
          const gmtCreated = hoursAgo((Date.now() - begun) / 3_600_000 - 24 * (place * 0.8 + part * 0.2) - 6);
          // Rounds down, so 2000 bricks give 666 a row. The order without an amount is in state
          // 'A' and never gets here.
          const amount = Math.floor(Number(brickAmount) / 3);
          return { tenantId, orderId, stage, productionTime: gmtCreated.slice(0, 10), amount, gmtCreated };
        }),
      );
    })
    .map((row, i) => ({ productionId: i + 1, ...row }));
