/*
 * Builds the sample rows of the material tables. Values follow from the row's index and dates from
 * its age in hours, so the rows keep their pattern whenever they are made. Ids are positions
 * counted from 1, and the other samples refer to classifies by these numbers, so a change to the
 * lists of names shifts what they point to.
 */
import type {
  MaterialClassifyDTO,
  MaterialInventoryDTO,
  MaterialPurchaseDTO,
  PlainMovementDTO,
} from '../../../src/pages/materials/records';
import { sampleState } from '../../audits/samples/state';
import type { Sample } from '../../core/db';
import { daysAgo, hoursAgo } from '../../core/time';
import { sampleBrickTypes } from '../../masterdata/samples/bricks';
import { sampleOrders } from '../../orders/samples';
import { brickPlant, platform } from '../../organisation/samples/tenants';

const own = { tenantId: brickPlant };

/**
 * The names are split at spaces, so none may contain one.
 */
const tree: { [category: string]: string } = {
  铝矾土: '特级矾土熟料 一级矾土熟料 二级矾土熟料',
  粘土: '焦宝石 软质粘土 广西白泥',
  硅质原料: '硅石 石英砂 硅微粉',
  结合剂: '磷酸二氢铝 纸浆废液 木质素',
  添加剂: '',
};
const categories = Object.keys(tree);
/**
 * Splitting an empty string gives one empty name, which is dropped here, so 添加剂 ends up without
 * materials. The category is the place of its key plus 1, the same id that sampleClassifies gives
 * it.
 */
const materials = Object.values(tree).flatMap((names, i) =>
  names.split(' ').flatMap((name) => (name ? { name, category: i + 1 } : [])),
);

const flat: [type: string, tenantId: number, names: string][] = [
  ['B', platform, '骨料 粉料 结合剂 外加剂'],
  ['S', brickPlant, '一级料 二级料 筛下料'],
  ['G', brickPlant, '0-1mm 1-3mm 3-5mm 200目'],
];

/** Categories, their materials, and the flat lists. */
export const sampleClassifies = (): Sample<MaterialClassifyDTO>[] =>
  [
    ...categories.map((classifyName, i) => ({ ...own, classifyName, classifySort: (i + 1) * 10 })),
    ...materials.map(({ name, category }, i) => ({
      ...own,
      classifyName: name,
      parentClassifyId: category,
      classifySort: (i + 1) * 10,
    })),
    ...flat.flatMap(([classifyType, tenantId, names]) =>
      names.split(' ').map((classifyName) => ({ tenantId, classifyName, classifyType })),
    ),
  ].map((classify, i) => ({ classifyId: i + 1, ...classify }));

/**
 * Materials take the ids right after the five categories, and places wrap around the twelve of
 * them: place 0 gives 5 + 1 + 0 = 6, and place 13 gives 5 + 1 + 1 = 7.
 */
const materialAt = (place: number) => categories.length + 1 + (place % materials.length);

/** Who enters what the store buys, takes in and gives out: the storekeeper, now and then the administrator. */
const submitterOf = (i: number) =>
  i % 5 === 2 ? { operatorId: 2, operator: '周建国' } : { operatorId: 21, operator: '吴长河' };

const purchases = 18;

/**
 * The first purchase is the oldest, 18 * 20 + 2 = 362 hours, and the last is 22 hours old.
 */
export const samplePurchases = (): Sample<MaterialPurchaseDTO>[] =>
  Array.from({ length: purchases }, (_, i) => {
    // A purchase in state '1' has no supplier or price yet, and only state '3' has the sum. For i
    // = 5 the amount is 20 + 65 % 60 = 25 and the price 905.
    const state = sampleState(i, purchases);
    const amount = 20 + ((i * 13) % 60);
    const unitPrice = 680 + i * 45;
    return {
      ...own,
      ...submitterOf(i),
      purchaseId: i + 1,
      classifyId: materialAt(i),
      amount,
      ...(i % 6 === 3 && { budget: amount * 900 }),
      ...(state !== '1' && { supplier: ['恒瑞矿业有限公司', '天成耐材原料厂'][i % 2], unitPrice }),
      ...(state === '3' && { summation: amount * unitPrice }),
      gmtCreated: hoursAgo((purchases - i) * 20 + 2),
    };
  });

const movements = 61;

/** Three arrivals, then about as much out for one of the planned orders; most are of the first material. */
export const sampleMovements = (): Sample<MaterialInventoryDTO>[] => {
  const planned = sampleOrders().filter(({ orderState, display }) => orderState !== 'A' && display === 'Y');
  const pictures = ['delivery-1.png', 'delivery-2.png'].map((compressFile) => ({ compressFile }));
  return Array.from({ length: movements }, (_, i) => {
    // What still waits for its auditors is of the last hours.
    const newer = movements - 1 - i;
    // The newest six are 2 to 7 hours old and the others lie five hours apart: 6 newer ones give
    // 10 hours, and the very first, with 60 newer, gives 280.
    const age = newer < 6 ? newer + 2 : (newer - 4) * 5;
    const isMain = i % 6 !== 4;
    const movement = {
      ...own,
      ...submitterOf(i),
      inventoryId: i + 1,
      classifyId: materialAt(isMain ? 0 : i),
      ioDate: daysAgo(age / 24),
      gmtCreated: hoursAgo(age),
    };
    // Every fourth movement is an outbound. Its index is odd, while those of other materials are
    // even, so each outbound draws on the first material.
    if (i % 4 !== 3) {
      return {
        ...movement,
        io: 'I',
        weight: (isMain ? 21 : 4) + (i % 9) * 0.5,
        compressFileList: i % 2 ? [] : pictures,
      };
    }
    // The shift numbers the outbounds: i = 3 gives 0 and i = 7 gives 1, so they take the planned
    // orders in turn and start over at the end.
    const order = planned[(i >> 2) % planned.length];
    const { seriesId } = sampleBrickTypes()[order.brickTypeId - 1];
    return { ...movement, io: 'O', weight: 42.4 + (i % 7), orderId: order.orderId, seriesId, materialType: 'Y' };
  });
};

/**
 * The filter's index is the place among all movements, which sampleState needs; the map's index
 * counts the approved ones alone, so entryId has no gaps.
 */
export const sampleEntries = () =>
  sampleMovements()
    .filter((_, i) => sampleState(i, movements) === '3')
    .map(({ inventoryId }, i) => ({ ...own, entryId: i + 1, inventoryId }));

/** A few movements of each kind that nobody audits. */
export const samplePlainMovements = (path: string, id: string, type: string): Sample<PlainMovementDTO>[] => {
  const ofType = sampleClassifies().filter(({ classifyType }) => classifyType === type);
  const count = path === '/biz/material/storage' ? 17 : 4;
  return Array.from({ length: count }, (_, i) => {
    const age = (count - i) * 9;
    // The names of the id and time fields are computed, as they differ by path: sorting storage
    // has sortingId and storageTime, a checkout has checkoutId and checkoutTime.
    return {
      ...own,
      [id]: i + 1,
      classifyId: ofType[i % ofType.length].classifyId,
      amount: 12 + ((i * 7) % 30),
      ...(path === '/biz/material/storage' && { supplier: '天成耐材原料厂', actualCast: i % 4 ? 9800 + i * 350 : '' }),
      operator: submitterOf(i).operator,
      [path.endsWith('checkout') ? 'checkoutTime' : 'storageTime']: daysAgo(age / 24),
      gmtCreated: hoursAgo(age),
    };
  });
};
