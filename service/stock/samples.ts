/*
 * Builds the sample rows of the stock tables from the sample orders, brick types and production
 * work. Ids are positions counted from 1, so the order of the lists matters, and other samples
 * look rows up by id minus 1. Times are relative to the present, which keeps some rows on today's
 * date. Goods in and goods out draw on the same work through latestOf, with a larger share coming
 * in than leaving, so that the stock covers what is sent.
 */
import type {
  CheckOutRecordDTO,
  LocationAreaDTO,
  StorageInDTO,
  StorageLocationDTO,
  StorageOutDTO,
} from '../../src/pages/stock/records';
import type { Sample } from '../core/db';
import { daysAgo, earlierToday, hoursAgo } from '../core/time';
import { sampleBrickTypes, sampleWeight } from '../masterdata/samples/bricks';
import { sampleOrders } from '../orders/samples';
import { brickPlant, partner } from '../organisation/samples/tenants';
import { halved, hourOf, latestWork } from '../production/samples/loads';
import { partsAt } from '../production/samples/parts';

/**
 * The order fixes the ids: locations count on across the areas, so the plant's first six are 1 to
 * 6, the partner's are 7 and 8, and the last is 9. The function placeOf has these numbers built
 * in, so append new entries at the end or adjust it too.
 */
const areas: [tenantId: number, name: string, ...locations: string[]][] = [
  [brickPlant, '成品一库', 'A-01', 'A-02', 'A-03'],
  [brickPlant, '成品二库', 'B-01', 'B-02'],
  [brickPlant, '露天堆场', 'C-01'],
  [partner, '北辰成品库', 'N-01', 'N-02'],
  [brickPlant, '预砌区', '预砌库位'],
];

export const sampleAreas = (): Sample<LocationAreaDTO>[] =>
  areas.map(([tenantId, locationAreaName], i) => ({
    locationAreaId: i + 1,
    tenantId,
    locationAreaName,
    locationAreaSort: (i + 1) * 10,
  }));

/**
 * The inner index is that of the area and gives locationAreaId; the second map numbers the
 * flattened list. B-01 thus gets area 2, location 4 and sort 40.
 */
export const sampleLocations = (): Sample<StorageLocationDTO>[] =>
  areas
    .flatMap(([tenantId, , ...names], i) =>
      names.map((locationName) => ({ tenantId, locationName, locationAreaId: i + 1 })),
    )
    .map((location, i) => ({ locationId: i + 1, ...location, locationSort: (i + 1) * 10 }));

/** Each type has its place. */
const placeOf = (tenantId: number, brickTypeId: number) =>
  tenantId === partner ? 7 + (brickTypeId % 2) : 1 + (brickTypeId % 5);

interface Stored {
  tenantId: number;
  /**
   * Left out for goods that were stored without an order.
   */
  orderId?: number;
  brickTypeId: number;
  amount: number;
  /**
   * Compared with today's date as text, to part today's work from earlier work.
   */
  day: string;
  /**
   * When missing, the field is left out of the finished row altogether, not set to undefined.
   */
  gmtCreated?: string;
}

/** What the latest days made of the orders in these states, so much of what was fired. */
const latestOf = (states: string, share: number) => {
  // Looked up below by orderId - 1, which needs the sample orders to be numbered from 1 without
  // gaps.
  const orders = sampleOrders();
  return latestWork().flatMap(({ fired, ...work }) => {
    const { orderState, contractId, customerId } = orders[work.orderId - 1];
    // Rounds down, so 101 fired at a share of 0.95 gives 95; work that comes to 0 is dropped.
    const amount = Math.floor(fired * share);
    return amount && states.includes(orderState) ? { ...work, contractId, customerId, amount } : [];
  });
};

/** What the orders brought in, some stock goods without one, and today's work, more than a page. */
export function sampleStorageIns(): Sample<StorageInDTO>[] {
  const types = sampleBrickTypes();
  const today = daysAgo(0);
  // Six lots, from 300 bricks twelve days ago down to 175 seven days ago.
  const goods: Stored[] = [1, 2, 4, 8, 10, 13].map((brickTypeId, i) => ({
    tenantId: brickPlant,
    brickTypeId,
    amount: 300 - i * 25,
    day: daysAgo(12 - i),
    gmtCreated: hourOf(daysAgo(12 - i), 10),
  }));
  // Orders in state J are taken here and in the dispatches, so what is sent was also stored: of
  // 100 fired, 95 come in at hour 19 and 93 leave at hour 20.
  const latest = latestOf('FJ', 0.95).map((work) => ({ ...work, gmtCreated: hourOf(work.day, 19) }));
  // Each entry gets its own time, from 140 downwards in steps of 10, in place of hour 19, which
  // may still lie ahead today.
  const ofToday: Stored[] = [
    ...halved(latest.filter(({ day }) => day === today)),
    { tenantId: brickPlant, brickTypeId: 1, amount: 60, day: today },
  ].map((stored, i) => ({ ...stored, gmtCreated: earlierToday(140 - i * 10) }));
  // Strictly before today, since today's work is already in ofToday and would otherwise count
  // twice.
  const before = latest.filter(({ day }) => day < today);
  return [...partsAt(3), ...goods, ...before, ...ofToday].map(
    ({ tenantId, orderId, brickTypeId, amount, day, gmtCreated }, i) => {
      const { standardWeight, standardSize } = types[brickTypeId - 1];
      // A type without a weight counts as 0 here: its single weight becomes null and its total 0.
      const weight = Number(standardWeight ?? 0);
      return {
        storageInId: i + 1,
        tenantId,
        brickTypeId,
        orderId: orderId ?? null,
        inAmount: amount,
        packageAmount: Math.ceil(amount / 200),
        actualSingleWeight: weight || null,
        actualTotalWeight: Math.round(amount * weight),
        actualSize: standardSize ?? null,
        locationId: placeOf(tenantId, brickTypeId),
        location: i % 4 === 1 ? '靠门摆放' : '',
        operator: tenantId === partner ? '贺长林' : '周建国',
        storageInTime: day,
        ...(gmtCreated && { gmtCreated }),
      };
    },
  );
}

/** What left the partner's stock, for more than a page; the first is past the time in which it may be deleted. */
function partnersParts() {
  // All eight dispatches belong to the eighth sample order.
  const { orderId, contractId, customerId, brickTypeId } = sampleOrders()[7];
  return Array.from({ length: 8 }, (_, i) => {
    // The first is 200 hours old, the others 140 down to 20 hours in steps of 20.
    const gmtCreated = hoursAgo(i ? (8 - i) * 20 : 200);
    const times = { day: gmtCreated.slice(0, 10), gmtCreated };
    return { ...times, orderId, contractId, customerId, brickTypeId, amount: 170 + i * 10, hasContract: true };
  });
}

/** Those out of the partner's stock, then the own: the first past its time, some of each day, over a page of today. */
export function sampleStorageOuts(): Sample<StorageOutDTO>[] {
  // Clearing orderId makes these plain lines, which bricksShipped then spreads over the orders of
  // the contract.
  const early = partsAt(4)
    .filter(({ tenantId }) => tenantId === brickPlant)
    .map((part) => ({ ...part, orderId: undefined, hasContract: true }));
  const today = daysAgo(0);
  // Takes finished work of J alone, at a smaller share than goods in.
  const sent = latestOf('J', 0.93).map((work) => ({ ...work, gmtCreated: hourOf(work.day, 20) }));
  // A day's goods of an order fill more than one lorry.
  const ofToday = halved(halved(sent.filter(({ day }) => day === today))).map((work, i) => ({
    ...work,
    gmtCreated: earlierToday(130 - i * 10),
  }));
  // The first and every seventh after it go without a contract, which ends up as a null
  // contractId.
  const latest = [...sent.filter(({ day }) => day < today), ...ofToday].map((work, i) => ({
    ...work,
    orderId: undefined,
    hasContract: i % 7 !== 0,
  }));
  // From here on orderId tells the two kinds apart: only the partner's rows still have one. It
  // sets the type and enterprise, picks a location of the partner and adds outsourcingTenantId, by
  // which movements books the line to the partner although the dispatch is the plant's.
  return [...partnersParts(), ...early, ...latest].map(
    ({ orderId, contractId, customerId, brickTypeId, amount, day, gmtCreated, hasContract }, i) => ({
      storageOutId: i + 1,
      tenantId: brickPlant,
      storageOutType: orderId ? 'B' : null,
      enterpriseId: orderId ? 2 : null,
      customerId,
      contractId: hasContract ? contractId : null,
      checkOutTime: day,
      expectDeliveryTime: i % 4 === 3 ? null : day,
      deliveryMode: ['T', 'E', 'R'][i % 3],
      carModels: '',
      licensePlate: `晋A·${3187 + i * 41}`,
      driverName: i % 3 === 1 ? '' : '宋师傅',
      driveNameExt: '',
      driverTel: `1390003${2000 + i * 17}`,
      consignee: i % 4 === 2 ? '' : '梁思琪',
      consigneeTel: '',
      remark: i % 5 === 1 ? '卸车时轻拿轻放' : '',
      operator: '周建国',
      compressFileList: [],
      spStorageOutDetailDTOList: [
        {
          brickTypeId,
          locationId: placeOf(orderId ? partner : brickPlant, brickTypeId),
          ...(orderId && { orderId, outsourcingTenantId: partner }),
          outAmount: amount,
          packageAmount: Math.ceil(amount / 200),
          outWeight: Math.round(amount * sampleWeight(brickTypeId)) / 1000,
          packageStyle: 'T',
        },
      ],
      gmtCreated,
    }),
  );
}

/**
 * Three records for orders 1, 3 and 5, dated four, three and two days ago with 300, 340 and 380
 * bricks; the consignees alternate.
 */
export const sampleCheckOuts = (): Sample<CheckOutRecordDTO>[] =>
  [1, 3, 5].map((orderId, i) => ({
    checkOutId: i + 1,
    tenantId: brickPlant,
    customerId: sampleOrders()[orderId - 1].customerId,
    ...(i % 2 ? { consigneeId: 4, consigneeName: '王德发' } : { consigneeId: 2, consigneeName: '陈志强' }),
    checkOutTime: daysAgo(4 - i),
    driverName: '宋师傅',
    driverTel: '13900032000',
    licensePlate: '晋A·3187',
    spCheckOutDetailDTOList: [{ orderId, orderCheckOutAmount: 300 + i * 40 }],
  }));
