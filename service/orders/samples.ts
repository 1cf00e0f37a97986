/*
 * Generates the sample orders, one for each entry in the list of states. Contract, brick type,
 * amount and state all follow from the index, so they are the same on each run, while the dates
 * are counted back from the present.
 */
import type { OrderDTO } from '../../src/pages/orders/records';
import { sampleContracts } from '../contracts/samples/contracts';
import type { Sample } from '../core/db';
import { daysAgo, hoursAgo } from '../core/time';
import { sampleBrickTypes, sampleWeight } from '../masterdata/samples/bricks';
import { brickPlant, partner } from '../organisation/samples/tenants';

/**
 * Entry i becomes order i + 1. The length sets the ages too: one more state at the end makes the
 * earlier orders five days older.
 */
const states = [
  'J',
  'K',
  'J',
  'F',
  'J',
  'E',
  'F',
  'J',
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

/** Those that take up a whole contract: the plant works on them every day. */
export const largeOrders = [1, 3, 5, 6, 7, 9];

/** The older an order, the further it is. The latest wait for their plan, one with only what the form asks for. */
export function sampleOrders(): Sample<OrderDTO>[] {
  const contracts = sampleContracts();
  const types = sampleBrickTypes();
  return states.map((orderState, i) => {
    // With 22 states the first order is 106 days old and the last 1 day.
    const age = (states.length - i) * 5 - 4;
    // The last three orders share the contract at index 19.
    const contract = contracts[Math.min(19, i)];
    // Steps of three through 22 places meet each index once, so no two orders share a type.
    const type = types[(i * 3) % 22];
    const weight = sampleWeight(type.brickTypeId);
    // largeOrders holds order ids, hence i + 1. A contract weight of 500 and a brick weight of 4
    // give 125000 bricks, whose orderWeight comes to 500 again. The others range from 2000 to
    // below 11000.
    const brickAmount = largeOrders.includes(i + 1)
      ? Math.floor((Number(contract.contractWeight) * 10) / weight) * 100
      : 2000 + ((i * 1700) % 9000);
    // Later sums outgrow eight hex digits, so only the last eight are kept.
    const serial = (0x5a3c91e7 + i * 0x0f1b3d59).toString(16).slice(-8).toUpperCase();
    // True for orders 4, 8, 12, 16 and 20, but order 20 is still in state 'A' and so keeps its
    // null below.
    const isOutsourced = i % 4 === 3;
    return {
      tenantId: brickPlant,
      orderId: i + 1,
      orderCode: `DD${daysAgo(age).slice(2).replaceAll('-', '')}${serial}`,
      orderName: `${contract.contractName.slice(0, 4)}${type.brickTypeName}${i + 1}批`,
      contractId: contract.contractId,
      customerId: contract.partyA,
      brickTypeId: type.brickTypeId,
      ...(i !== 20 && {
        brickAmount,
        orderWeight: Math.round((brickAmount * weight) / 10) / 100,
        contractAmont: Math.round(brickAmount * weight * 2.6),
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
        // Both workshops made some of what is being shipped.
        productionLineId: isOutsourced ? 4 : i % 2 || i < 4 ? 2 : 1,
        schedulingTime: hoursAgo(age * 24 - 5),
        schedulingProductionTime: daysAgo(age - 1),
        schedulingCompletedTime: daysAgo(age - 20),
        plannedProductionQuantity: brickAmount,
        theorySingleWeight: weight,
        theoryTotalWeight: Math.round((brickAmount * weight) / 10) / 100,
      }),
    } as Sample<OrderDTO>;
  });
}
