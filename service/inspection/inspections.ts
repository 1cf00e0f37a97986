import { itemResultsIn } from '../../src/pages/inspection/itemResults';
import type { OfInspectedOrder, VerifyItemDTO } from '../../src/pages/inspection/records';
import type { OrderDTO } from '../../src/pages/orders/records';
import { ensure, ensureFilled, same, type Call, type Routes } from '../core/call';
import type { Db } from '../core/db';
import { ensureCounts } from '../core/numbers';
import { facts, pdf, table } from '../core/pdf';
import { allRows, ownRecord, page, records } from '../core/records';
import { orderFacts } from '../orders/facts';
import { isClosed, orderAtWork } from '../orders/stages';
import { orders } from '../orders/tables';
import { goodsOf } from '../stock/facts';
import { results, standards, templates } from './tables';

/**
 * The keys double as the list of types that keepType checks against, so a new type has to be added
 * here.
 */
const words = { I: '自检', E: '检验' };

/** Refuses an unknown type; a record stays with the one that it was entered for. */
function keepType(record: Pick<OfInspectedOrder, 'standardType'>, replaced?: Pick<OfInspectedOrder, 'standardType'>) {
  // A different type sent with an edit is silently replaced by the stored one, not refused. This
  // has to come before the check and before callers compare types.
  if (replaced) record.standardType = replaced.standardType;
  ensure(record.standardType in words, '检验类型不正确');
}

/** The names behind the order that is inspected, which can be another tenant's. */
function namesOf({ orderId }: OfInspectedOrder, db: Db) {
  // The order must still exist, or reading its name below fails. The isInspected helper tells
  // whether a standard or result names an order.
  const order = db.find(orders, orderId)!;
  const { customerName, seriesName, brickTypeName } = orderFacts(order, db);
  return { orderName: order.orderName, orderState: order.orderState, customerName, seriesName, brickTypeName };
}

const templateKind = records('/biz/verify/item/template', templates, {
  noun: '检验项目',
  filters: ['standardType'],
  beforeSave: (template, _, __, replaced) => {
    keepType(template, replaced);
    // The default value may stay empty; the name may not.
    ensureFilled(template, { templateItemName: '请输入检验项目' });
  },
});

/** The requirements as they are kept: those that the standard had before keep their ids. */
function itemsOf(entered: unknown, before: VerifyItemDTO[] | null | undefined, db: Db) {
  // Ids are unique across the standards, not just within one, so the highest is sought over the
  // items of every row.
  const all = db.rows(standards).flatMap(({ spVerifyItemDTOList }) => spVerifyItemDTOList ?? []);
  // The 0 covers a table without items, where the first new id becomes 1.
  let lastId = Math.max(0, ...all.map(({ itemId }) => itemId!));
  // An id counts only if this standard had it before; otherwise the next number is given. With 80
  // as the highest id, a known item 3 stays 3 and two new ones get 81 and 82. Input that is not an
  // array gives an empty list, and fields not named here are dropped.
  return (Array.isArray(entered) ? entered : []).map((item: VerifyItemDTO): VerifyItemDTO => ({
    itemId: before?.find(({ itemId }) => same(itemId, item.itemId))?.itemId ?? ++lastId,
    itemName: item.itemName,
    itemRefValue: item.itemRefValue,
    ...(item.sourceBy === 'custome' && { sourceBy: item.sourceBy }),
  }));
}

const ensureOpen = (order: Pick<OrderDTO, 'orderName' | 'orderState'>) =>
  ensure(!isClosed(order), `订单“${order.orderName}”已关闭，不能登记`);

const standardKind = records('/biz/verify/standard', standards, {
  noun: '检验标准',
  filters: ['standardType'],
  // This also supplies orderState, by which the eff_list route leaves out standards of closed
  // orders.
  shown: (standard, { db }) => namesOf(standard, db),
  beforeSave: (standard, others, call, replaced) => {
    keepType(standard, replaced);
    // An edit stays with the stored order, whatever orderId is sent; a new standard has its order
    // checked by orderAtWork.
    const order = replaced ? call.db.find(orders, replaced.orderId)! : orderAtWork(standard.orderId, call);
    ensureOpen(order);
    const { orderId, brickTypeId, orderName } = order;
    const isTaken = others.some((other) => other.orderId === orderId && other.standardType === standard.standardType);
    ensure(!isTaken, `订单“${orderName}”已有${words[standard.standardType]}标准`);
    const spVerifyItemDTOList = itemsOf(standard.spVerifyItemDTOList, replaced?.spVerifyItemDTOList, call.db);
    Object.assign(standard, { orderId, brickTypeId, spVerifyItemDTOList });
  },
});

const resultKind = records('/biz/verify/result', results, {
  noun: '检验结果',
  filters: ['standardType'],
  shown: (result, { db }) => namesOf(result, db),
  beforeSave: (result, _, call, replaced) => {
    keepType(result, replaced);
    // A result outlives its standard.
    const source = replaced ?? ownRecord(standards, result.standardId, call, '请选择检验标准');
    // This bites on entry, when a standard of the other type is chosen; on an edit the source is
    // the stored result, whose type was just copied.
    ensure(source.standardType === result.standardType, '请选择检验标准');
    // The result carries its own copies, so later edits need no standard.
    const { standardId, orderId, brickTypeId } = source;
    ensureOpen(call.db.find(orders, orderId)!);
    Object.assign(result, { standardId, orderId, brickTypeId });
    ensureFilled(result, {
      verifyDate: '请选择检验日期',
      verifyAmount: '请输入试样数量',
      reportDate: '请选择报告日期',
    });
    ensureCounts(result, { verifyAmount: '试样数量' });
  },
});

export const verifyRoutes: Routes = {
  ...templateKind.routes,
  'POST /biz/verify/item/template/list': (call) => {
    const found = allRows(templateKind.list, call);
    // Reversing comes before paging, since afterwards it would turn round just the rows of one
    // page.
    return page(call.body.sortWay === 'asc' ? found.reverse() : found, call.body);
  },
  ...standardKind.routes,
  'POST /biz/verify/standard/eff_list': (call) =>
    allRows(standardKind.list, call).filter((standard) => !isClosed(standard)),
  ...resultKind.routes,
  'POST /biz/generate/pdf/verify_internal_result_list': pdf('检验报告', (call: Call) => {
    const result = resultKind.get(call);
    const about = facts({
      检验类型: words[result.standardType],
      订单名称: result.orderName,
      客户名称: result.customerName,
      砖型: goodsOf(result),
      检验日期: result.verifyDate,
      试样数量: result.verifyAmount,
      报告日期: result.reportDate,
    });
    const found = table(itemResultsIn(result.resultValue), {
      检验项目: 'itemName',
      参考值: 'itemRefValue',
      // "无" is a finding here, such as no cracks.
      检验结果: ({ itemResultValue }) => itemResultValue || '—',
    });
    const people = { 备注: result.remark, 编制: result.organization, 审核: result.examine, 批准: result.approval };
    // The declaration is printed for type E alone, and only if there is text.
    const declared = result.standardType === 'E' && result.resultDeclare;
    return [about, found, facts(people), ...(declared ? [`声明\n${declared}`] : [])];
  }),
};
