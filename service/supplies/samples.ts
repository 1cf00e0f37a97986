/*
 * Makes up the storage documents that fill the supply tables for one hospital. Ages, handlers,
 * departments and lines follow from an index, so repeated calls agree on ids and amounts. That
 * lets one part build on another: agreed issues of the central store turn up again as department
 * arrivals, and loans as returns. Ids run on from one part to the next, so `purchases` and
 * `issues` are also offsets in the numbering.
 */
import type { HlStorageDetailDTO, HlStorageInDTO, HlStorageOutDTO } from '../../src/pages/supplies/records';
import { answeredAgo, sampleState } from '../audits/samples/state';
import type { Sample } from '../core/db';
import { daysAgo, hoursAgo } from '../core/time';
import { sampleMaterials, sampleUnits } from '../hospital/samples/goods';
import { hospital } from '../organisation/samples/tenants';

const own = { tenantId: hospital };

const materials = sampleMaterials();
const units = sampleUnits();

/** Lines of neighbours in the catalogue. */
const linesFrom = (place: number, ...amounts: number[]): HlStorageDetailDTO[] =>
  amounts.map((materialAmount, i) => {
    // The place wraps at the end of the catalogue, so a start beyond it still finds a material.
    const { materialId, materialName, materialModal, materialPrice, unitId } =
      materials[(place + i) % materials.length];
    // Counts on unit ids running from 1 in list order: unit 3 has to be at index 2.
    const { unitName } = units[unitId - 1];
    const materialTotalPrice = (Number(materialPrice) * materialAmount).toFixed(2);
    const material = { materialId, materialName, materialModal, unitId, unitName };
    return { ...material, materialAmount, materialPrice, materialTotalPrice };
  });

/** The storekeeper enters what comes and goes, now and then the hospital's administrator. */
export const handlerOf = (i: number) =>
  i % 6 === 4 ? { operatorId: 5, operator: '许文博' } : { operatorId: 22, operator: '石磊' };

/** The keepers of the first departments, whose stores the samples fill. */
const keepers = ['叶思敏', '洪佳音', '尹秀梅'];

export const bookKept = (i: number, day: string) => ({
  bookKeeper: i % 4 === 3 ? '' : '崔浩然',
  bookKeepingDate: day,
  auditDate: day,
});

const purchases = 24;

/** What the central store bought: the first fill it with every material. */
export const samplePurchasedSupplies = (): Sample<HlStorageInDTO>[] =>
  Array.from({ length: purchases }, (_, i) => {
    // In hours: purchase 0 is 482 hours old and purchase 23 only 22, so ids rise with time.
    // `daysAgo` gets days, hence the division by 24.
    const age = (purchases - i) * 20 + 2;
    const storageInDate = daysAgo(age / 24);
    return {
      ...own,
      ...handlerOf(i),
      ...bookKept(i, storageInDate),
      storageInId: i + 1,
      storageOutFlag: 'M',
      sourceId: 1,
      supplierId: [2, 4, 6, 7][i % 4],
      storageInDate,
      receiptRemark: i % 5 === 0 ? '随货附检验报告' : '',
      hlStorageInDetailDTOList: linesFrom(i * 3, 200, 240, 160 + i * 5),
      gmtCreated: hoursAgo(age),
    };
  });

const issues = 18;
/**
 * In hours, 15 apart: issue 0 is 273 hours old, issue 17 is 18. `arrived` starts from the same age
 * to date the arrival.
 */
const issueAge = (i: number) => (issues - i) * 15 + 3;

/** What the central store gave out to the first departments. */
export const sampleIssues = (): Sample<HlStorageOutDTO>[] =>
  Array.from({ length: issues }, (_, i) => {
    const storageOutDate = daysAgo(issueAge(i) / 24);
    return {
      ...own,
      ...handlerOf(i),
      ...bookKept(i, storageOutDate),
      storageOutId: i + 1,
      storageOutFlag: 'M',
      sourceId: 1,
      toDepartmentId: 1 + (i % keepers.length),
      storageOutDate,
      storageOutTypeId: i % 5 === 3 ? 2 : 1,
      carrier: ['万福来', '卜大勇'][i % 2],
      recipient: keepers[i % keepers.length],
      receiptRemark: i % 4 === 1 ? '急用' : '',
      hlStorageOutDetailDTOList: linesFrom(i, 20, 10 + i),
      gmtCreated: hoursAgo(issueAge(i)),
    };
  });

/**
 * One letter per use, taken in turn; `returned` picks the loans by `D`. Two rounds give 16 uses
 * with loans at i = 4 and 12, so one comes back and one stays out.
 */
const usages = 'AABADACA';
const uses = usages.length * 2;

/** What left the departments' stores. The newest loan is still out. */
const sampleUses = (): Sample<HlStorageOutDTO>[] =>
  Array.from({ length: uses }, (_, i) => {
    // Odd hours, from 33 down to 3; the even ages in `returned` fall between them.
    const age = (uses - i) * 2 + 1;
    const departmentId = 1 + (i % keepers.length);
    return {
      ...own,
      storageOutId: issues + i + 1,
      storageOutFlag: 'D',
      departmentId,
      storageOutDate: daysAgo(age / 24),
      storageOutUsage: usages[i % usages.length],
      operator: keepers[departmentId - 1],
      recipient: ['丁香兰', '白一鸣', '车晓东', '江月'][i % 4],
      receiptRemark: i % 3 ? '' : '夜班使用',
      hlStorageOutDetailDTOList: linesFrom(0, 1 + (i % 4)),
      gmtCreated: hoursAgo(age),
    };
  });

export const sampleStorageOuts = () => [...sampleIssues(), ...sampleUses()];

/**
 * The id and the flag stay open until `sampleStorageIns` has sorted all arrivals together.
 */
type Arrival = Omit<Sample<HlStorageInDTO>, 'storageInId' | 'storageOutFlag'>;

/** What departments bought themselves, or got back from somebody. */
const entered = (): Arrival[] =>
  Array.from({ length: 9 }, (_, i) => {
    const departmentId = 1 + (i % keepers.length);
    // From 160 down to 96 hours, so before the oldest use at 33. Each department's first entry is
    // a purchase of 30 of the very material that `sampleUses` takes out.
    const age = 160 - i * 8;
    const isPurchase = i % 4 !== 3;
    return {
      ...own,
      sourceId: isPurchase ? 1 : 2,
      ...(isPurchase ? { supplierId: 2 } : { backPeople: '白一鸣' }),
      departmentId,
      storageInDate: daysAgo(age / 24),
      operator: keepers[departmentId - 1],
      receiptRemark: '',
      hlStorageInDetailDTOList: linesFrom(isPurchase ? 0 : i, isPurchase ? 30 : 2),
      gmtCreated: hoursAgo(age),
    };
  });

/** What the departments got from the central store, once that was agreed. */
const arrived = (): Arrival[] =>
  sampleIssues().flatMap((issue, i) => {
    // Index and count must be those of the issue itself, or goods would arrive from an issue in
    // another state.
    if (sampleState(i, issues) !== '3') return [];
    const age = answeredAgo(issueAge(i), 1);
    return {
      ...own,
      sourceId: 3,
      backPeople: issue.recipient,
      departmentId: issue.toDepartmentId!,
      storageInDate: daysAgo(age / 24),
      operator: issue.operator,
      hlStorageInDetailDTOList: issue.hlStorageOutDetailDTOList!,
      gmtCreated: hoursAgo(age),
    };
  });

/** Every loan but the newest came back an hour after it left. */
const returned = (): Arrival[] =>
  sampleUses()
    .filter(({ storageOutUsage }) => storageOutUsage === 'D')
    .slice(0, -1)
    .map(({ storageOutId, departmentId, recipient, operator, hlStorageOutDetailDTOList }) => {
      // Gets the index back from the id: document 23 gives i = 4 and an age of 24 hours, against
      // 25 when it left.
      const age = (uses - (storageOutId - issues - 1)) * 2;
      return {
        ...own,
        sourceId: 2,
        backPeople: recipient,
        departmentId: departmentId!,
        storageInDate: daysAgo(age / 24),
        operator,
        storageOutId,
        hlStorageInDetailDTOList: hlStorageOutDetailDTOList!,
        gmtCreated: hoursAgo(age),
      };
    });

/**
 * Central purchases keep ids 1 to 24; the department arrivals are sorted first and numbered from
 * 25, so their ids rise with time.
 */
export const sampleStorageIns = (): Sample<HlStorageInDTO>[] => [
  ...samplePurchasedSupplies(),
  ...[...entered(), ...arrived(), ...returned()]
    .sort((a, b) => a.gmtCreated!.localeCompare(b.gmtCreated!))
    .map((arrival, i) => ({ ...arrival, storageInId: purchases + i + 1, storageOutFlag: 'D' as const })),
];
