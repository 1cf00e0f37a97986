/*
 * Builds the starting rows for site receipts, site returns, and pre-laid sets stored and
 * dispatched. Receipts and returns follow the production parts; sets in and out share placeOf, so
 * both sides fall on the same three places. Amounts and times depend on each other: the stock of a
 * place must never fall below zero in date order.
 */
import type {
  BlockworkStorageInDTO,
  BlockworkStorageOutDTO,
  EngineeringAcceptanceDTO,
} from '../../src/pages/outsourcing/records';
import type { Sample } from '../core/db';
import { earlierToday, hoursAgo } from '../core/time';
import { sampleWeight } from '../masterdata/samples/bricks';
import { sampleOrders } from '../orders/samples';
import { brickPlant } from '../organisation/samples/tenants';
import { partsAt } from '../production/samples/parts';

const own = { tenantId: brickPlant };

/**
 * The total is a thousandth of amount times piece weight, rounded to two decimals: 125 pieces of
 * 3.47 make 433.75, then 43.375, rounded to 43, giving 0.43.
 */
const onSite = (orderId: number, brickTypeId: number, acceptanceAmount: number) => {
  const pieceWeight = sampleWeight(brickTypeId);
  const totalWeight = Math.round((acceptanceAmount * pieceWeight) / 10) / 100;
  return { ...own, orderId, acceptanceAmount, pieceWeight, totalWeight };
};

/** What was shipped arrives in three loads. */
export const sampleAcceptances = (): Sample<EngineeringAcceptanceDTO>[] =>
  partsAt(4)
    .flatMap((part) => [part, part, part])
    .map(({ orderId, brickTypeId, amount }, i) => ({
      acceptanceId: i + 1,
      ...onSite(orderId, brickTypeId, Math.floor(amount / 3)),
    }));

/**
 * Amounts start at 20 and grow by 7: 20, 27, 34.
 */
export const sampleReturns = (): Sample<EngineeringAcceptanceDTO>[] =>
  partsAt(4).map(({ orderId, brickTypeId }, i) => ({
    acceptanceId: i + 1,
    ...onSite(orderId, brickTypeId, 20 + i * 7),
    acceptanceType: 'O',
  }));

/** The orders whose bricks are laid out beforehand, each for its own part of a building. */
const orderOf = (i: number) => sampleOrders()[[0, 2, 4][i % 3]];

/**
 * The three orders that orderOf picks must have a position; the assertion tells the compiler so
 * but checks nothing at run time.
 */
const placeOf = (i: number) => {
  const { customerId, contractId, positionId } = orderOf(i);
  return { customerId, contractId, positionId: positionId! };
};

/**
 * Each of the three places gets six arrivals of 3 or 4 sets, 21 in all. They date from 600 down to
 * 260 hours ago, before the first dispatch at 200 hours.
 */
export const sampleSetIns = (): Sample<BlockworkStorageInDTO>[] =>
  Array.from({ length: 18 }, (_, i) => ({
    ...own,
    storageInId: i + 1,
    ...placeOf(i),
    spBlockworkStorageInDetailDTOList: [{ orderId: orderOf(i).orderId, brickAmount: 90 + i * 5 }],
    completedSetNumber: 3 + (i % 2),
    blockworkWorker: ['田野', '孟晓、姜涛'][i % 2],
    userId: 2,
    userName: '周建国',
    gmtCreated: hoursAgo(240 + (18 - i) * 20),
  }));

/** The first is past the time in which it may be deleted; more than a page left since. */
export const sampleSetOuts = (): Sample<BlockworkStorageOutDTO>[] =>
  Array.from({ length: 8 }, (_, i) => {
    // The header takes customer and contract from the same place as its single line. Dispatches
    // take 4, 5 and 3 sets from the three places, well within the 21 stored.
    const { customerId, contractId } = placeOf(i);
    // The first five lie 200, 162, 124, 86 and 48 hours back; the last three fall on the current
    // day.
    const gmtCreated = i < 5 ? hoursAgo(200 - i * 38) : earlierToday((8 - i) * 20);
    return {
      ...own,
      storageOutId: i + 1,
      customerId,
      contractId,
      checkOutTime: gmtCreated.slice(0, 10),
      expectDeliveryTime: gmtCreated.slice(0, 10),
      deliveryMode: ['T', 'E'][i % 2],
      carModels: ['A', 'B'][i % 2],
      licensePlate: `晋A·${4102 + i * 37}`,
      driverName: i % 3 === 1 ? '' : '宋师傅',
      driveNameExt: '',
      driverTel: `1390003${2300 + i * 19}`,
      consignee: i % 4 === 2 ? '' : '韩雪峰',
      consigneeTel: '',
      remark: '',
      operator: '周建国',
      compressFileList: i % 3 === 1 ? [{ compressFile: 'delivery-1.png' }, { compressFile: 'delivery-2.png' }] : [],
      spBlockWorkStorageOutDetailDTOList: [
        { ...placeOf(i), outSetNumber: 1 + (i % 2), outWeight: 1.5, packageStyle: 'T' },
      ],
      gmtCreated,
    };
  });
