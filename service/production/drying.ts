/*
 * Handles drying tunnels, the records of bricks entering and leaving them, and the checks that
 * count good and waste bricks. Both record kinds pass their waste lines through wasteOf on saving
 * and number them on reading. A check's running total, weight and owed amount are worked out at
 * each reading, while ensureEnough guards its good count both on saving and in the separate
 * compare route. The PDF prints the same rows as the check list.
 */
import type { UngradedCauseDTO } from '../../src/pages/masterdata/records';
import type { ProductCheckDTO, WasteDetailDTO } from '../../src/pages/production/records';
import { ensure, ensureFilled, isEmpty, same, type Call, type Routes } from '../core/call';
import type { Db } from '../core/db';
import { countOf, ensureCounts, roundToKilogram } from '../core/numbers';
import { pdf, table } from '../core/pdf';
import { allRows, ownRecord, records, unique } from '../core/records';
import { causes } from '../masterdata/tables';
import { weighBricks } from '../orders/facts';
import { orderAtWork } from '../orders/stages';
import { orders } from '../orders/tables';
import { ensureEnough } from './enough';
import { totalUpTo } from './facts';
import { dryingRecords, productChecks, tunnels } from './tables';

const tunnelKind = records('/biz/dry/hole', tunnels, {
  noun: '干燥洞',
  beforeSave: unique('dryHoleName', '该干燥洞名称已存在'),
});

/** The waste by cause as it is kept: a cause that was deleted since has its name on the record. */
function wasteOf(
  entered: unknown,
  before: WasteDetailDTO[] | null | undefined,
  causeType: UngradedCauseDTO['causeType'],
  call: Call,
) {
  // Anything but an array counts as no waste. A cause already on the record keeps its stored title
  // and skips the lookup, so the record can still be saved after that cause is deleted; a new one
  // must be the caller's own and of the right causeType.
  return (Array.isArray(entered) ? entered : []).map((line: WasteDetailDTO): WasteDetailDTO => {
    const known = before?.find(({ causeId }) => same(causeId, line.causeId));
    const { causeId, causeTitle } = known ?? ownRecord(causes, line.causeId, call, '请选择废品原因');
    ensure(known || call.db.find(causes, causeId)?.causeType === causeType, '请选择废品原因');
    // An empty number stays an empty string, which keeps "not entered" apart from a counted 0.
    return { causeId, causeTitle, wasteNumber: isEmpty(line.wasteNumber) ? '' : countOf(line.wasteNumber, '废品数量') };
  });
}

/**
 * Record 12 shows its lines as 1200, 1201 and so on. These ids are not stored, as wasteOf drops
 * them on saving.
 */
const numbered = (id: number, lines: WasteDetailDTO[] | null) =>
  (lines ?? []).map((line, place) => ({ ...line, detailId: id * 100 + place }));

const orderOf = (db: Db, orderId: number) => {
  const order = db.find(orders, orderId);
  return { orderName: order?.orderName, productionLineId: order?.productionLineId };
};

const dryingRecordKind = records('/biz/dry/hole/record', dryingRecords, {
  noun: '干燥记录',
  addReplaces: true,
  numbers: ['orderId', 'dryHoleId', 'qualityGoodsNumber'],
  filters: ['recordType'],
  readOnly: ['dryHoleName', 'orderName'],
  shown: ({ recordId, orderId, spDryHoleWasteDetailDTOList }, { db }) => ({
    ...orderOf(db, orderId),
    spDryHoleWasteDetailDTOList: numbered(recordId, spDryHoleWasteDetailDTOList),
  }),
  beforeSave: (record, _, call, replaced) => {
    ensure(['I', 'O'].includes(record.recordType), '记录类型不正确');
    // An edit keeps the order it was made for, whatever the body says. Only a new record has to
    // name an order at work, so older ones can still be corrected later.
    if (replaced) record.orderId = replaced.orderId;
    else orderAtWork(record.orderId, call);
    ensureFilled(record, { qualityGoodsNumber: '请输入正品数量' });
    ensureCounts(record, { qualityGoodsNumber: '正品数量' });
    // Records of type 'O' carry no tunnel. For 'I' the tunnel is looked up only when it changes,
    // and its name is copied onto the record, so an edit still works once the tunnel is gone.
    if (record.recordType === 'O') record.dryHoleId = null;
    else if (!same(record.dryHoleId, replaced?.dryHoleId)) {
      record.dryHoleName = ownRecord(tunnels, record.dryHoleId, call, '请选择干燥洞').dryHoleName;
    }
    const before = replaced?.spDryHoleWasteDetailDTOList;
    record.spDryHoleWasteDetailDTOList = wasteOf(record.spDryHoleWasteDetailDTOList, before, 'D', call);
  },
});

/** What the good bricks weigh, to the kilogram; null where nobody knows the weight of one. */
function goodTonnes(db: Db, { orderId, goodsNumber, pieceWeight }: ProductCheckDTO) {
  // No good bricks gives back 0 or the empty value as it is. Past this point a weight of 0 can
  // only mean an unknown or negligible one, and becomes null.
  if (!goodsNumber) return goodsNumber;
  return roundToKilogram(weighBricks(db, orderId, goodsNumber, pieceWeight)) || null;
}

const productCheckKind = records('/biz/product/check', productChecks, {
  noun: '检选记录',
  addReplaces: true,
  numbers: ['orderId', 'pieceWeight', 'goodsNumber', 'temperingNumber', 'secondLevelNumber'],
  // The body's gmtCreated is matched against the check date, not against when the row was created.
  // An empty criterion lets every row through.
  matches: ({ checkTime, orderId }, { db, body }) =>
    (isEmpty(body.gmtCreated) || checkTime === body.gmtCreated) &&
    (isEmpty(body.brickTypeId) || same(db.find(orders, orderId)?.brickTypeId, body.brickTypeId)),
  shown: (check, { db }) => {
    // Checks of the same order are summed at each reading, so correcting an early one also changes
    // the totals shown on later ones.
    const ofOrder = db.rows(productChecks).filter(({ orderId }) => orderId === check.orderId);
    const accumulateGoodsNumber = totalUpTo(
      ofOrder,
      check,
      (row) => row.checkTime,
      (row) => Number(row.goodsNumber ?? 0),
    );
    // With 1000 ordered and 300 good so far, 700 are owed. The figure goes below 0 once more good
    // bricks are counted than were ordered.
    const ordered = Number(db.find(orders, check.orderId)?.brickAmount ?? 0);
    return {
      ...orderOf(db, check.orderId),
      accumulateGoodsNumber,
      goodsWeight: goodTonnes(db, check),
      owedAmount: ordered - accumulateGoodsNumber,
      spProductCheckWasteDetailDTOList: numbered(check.checkId, check.spProductCheckWasteDetailDTOList),
    };
  },
  beforeSave: (check, _, call, replaced) => {
    if (replaced) check.orderId = replaced.orderId;
    else orderAtWork(check.orderId, call);
    ensureFilled(check, { checkTime: '请选择检选日期' });
    const good = countOf(check.goodsNumber, '正品数量');
    ensureCounts(check, { temperingNumber: '回火数量', secondLevelNumber: '二级品数量', pieceWeight: '单重' });
    // The record names whoever saved it last, not whoever first entered it.
    check.userId = call.user.userId;
    const before = replaced?.spProductCheckWasteDetailDTOList;
    check.spProductCheckWasteDetailDTOList = wasteOf(check.spProductCheckWasteDetailDTOList, before, 'P', call);
    // Only the increase has to be covered: raising a check from 100 to 130 good bricks asks for
    // 30, and lowering it asks for a negative amount.
    ensureEnough(call, check.orderId, { good: good - Number(replaced?.goodsNumber ?? 0) });
  },
});

/** Whether an order's loaded bricks cover so many good ones, those of the edited record left out. */
function compareEncastage(call: Call) {
  // Lets a form ask before saving, with the same difference that beforeSave uses. A shortage is
  // reported by ensureEnough refusing the call, so the answer is never false. For an existing
  // check the order comes from the stored record, not from the body.
  const { body } = call;
  const before = isEmpty(body.checkId) ? undefined : ownRecord(productChecks, body.checkId, call, '该检选记录不存在');
  const orderId = before?.orderId ?? orderAtWork(body.orderId, call).orderId;
  ensureEnough(call, orderId, { good: countOf(body.goodsAmount, '正品数量') - Number(before?.goodsNumber ?? 0) });
  return true;
}

export const dryingRoutes: Routes = {
  ...tunnelKind.routes,
  ...dryingRecordKind.routes,
  ...productCheckKind.routes,
  'POST /biz/product/check/compareEncastage': compareEncastage,
  'POST /biz/generate/pdf/product_check': pdf('成品检选', (call) => [
    table(allRows(productCheckKind.list, call), {
      检选日期: 'checkTime',
      砖型: 'orderName',
      '单重(Kg)': 'pieceWeight',
      正品数量: 'goodsNumber',
      回火数量: 'temperingNumber',
      二级品数量: 'secondLevelNumber',
      // One printed line per cause, with a number that was left empty shown as 0.
      废品: (check) =>
        check.spProductCheckWasteDetailDTOList?.map((line) => `${line.causeTitle} ${line.wasteNumber || 0}`).join('\n'),
      累计正品: 'accumulateGoodsNumber',
    }),
  ]),
};
