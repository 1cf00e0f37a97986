import { accounts, nameNow } from '../account/login';
import { isEmpty, same } from './call';
import { contracts } from '../contracts/contracts';
import { courses, documents } from '../learning/courses';
import { dailies, isShared } from '../daily/dailies';
import type { Db } from './db';
import { orderFacts, orders, steps } from '../orders/orders';

const escapes: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;', "'": '&#39;' };
const escape = (value: unknown) => String(value ?? '').replace(/[&<>"']/g, (sign) => escapes[sign]);

type Lines = [label: string, value: unknown][];

const listOf = (lines: Lines) =>
  lines
    .filter(([, value]) => !isEmpty(value))
    .map(([label, value]) => `<p>${escape(label)}：${escape(value)}</p>`)
    .join('\n');

const page = (title: string, body: string) => `<!doctype html>
<html lang="zh-CN">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<title>${escape(title)}</title>
<link rel="stylesheet" href="/html/page.css">
<h1>${escape(title)}</h1>
${body}
</html>`;

function trackPage(db: Db, query: URLSearchParams) {
  const code = query.get('orderCode');
  const order = db.rows(orders).find(({ orderCode }) => same(orderCode, code));
  if (!order) return undefined;
  const facts = orderFacts(order, db);
  const about = listOf([
    ['客户', facts.customerName],
    ['合同', facts.contractName],
    ['砖型', `${facts.seriesName}-${facts.brickTypeName}`],
    ['数量(块)', order.brickAmount],
    ['预计生产时间', order.schedulingProductionTime],
    ['预计完成时间', order.schedulingCompletedTime],
  ]);
  const progress = steps(order, db).map(
    ({ orderStateName, completeNumber, gmtCreated }) =>
      `<h2>${escape(orderStateName)}</h2>\n${listOf([
        ['数量', completeNumber || ''],
        ['时间', gmtCreated],
      ])}`,
  );
  return page(order.orderName, [about, ...progress].join('\n'));
}

function contractPage(db: Db, query: URLSearchParams) {
  const code = query.get('contractCode');
  const id = query.get('contractXY');
  const found = db
    .rows(contracts)
    .filter(({ contractType }) => isEmpty(contractType))
    .filter(({ contractCode, contractId }) => same(contractCode, code) && (isEmpty(id) || same(contractId, id)));
  // Tenants can use the same number, and neither should show the other's contract.
  if (found.length !== 1) return undefined;
  const [contract] = found;
  const contents = db
    .rows(orders)
    .filter(({ contractId }) => contractId === contract.contractId)
    .map((order) => ({ ...order, ...orderFacts(order, db) }));
  const about = listOf([
    ['合同编号', contract.contractCode],
    ['签订时间', contract.signingTime],
    ['交付日期', contract.deliveryDate],
  ]);
  const goods = listOf(
    contents.map(({ seriesName, brickTypeName, brickAmount, orderStateName }) => [
      `${seriesName}-${brickTypeName}`,
      `${brickAmount} 块，${orderStateName}`,
    ]),
  );
  return page(contract.contractName, `${about}\n<h2>合同内容</h2>\n${goods || '<p>暂无内容</p>'}`);
}

function documentPage(db: Db, query: URLSearchParams) {
  const code = query.get('documentCode');
  const document = db.rows(documents).find(({ documentCode }) => same(documentCode, code));
  if (!document) return undefined;
  const about = listOf([
    ['课程', db.find(courses, document.courseId)?.courseName],
    ['创建人', db.find(accounts, document.userId)?.userName],
    ['创建时间', document.gmtCreated],
  ]);
  return page(document.documentName, about);
}

function dailyPage(db: Db, query: URLSearchParams) {
  const daily = db.find(dailies, query.get('dailyId'));
  if (!daily || !isShared(db, daily.dailyId)) return undefined;
  const about = listOf([
    ['提交人', nameNow(db, daily.userId, daily.userName)],
    ['提交日期', daily.dailyDate],
    ['完成的工作', daily.finishedWork],
    ['工作计划', daily.workPlan],
    ['未完成工作', daily.unfinishedWork],
    ['需协调工作', daily.requiresCoordinationWork],
  ]);
  return page('学习总结和计划', about);
}

/** Pages that anyone with a record's code can read, by their paths. */
export const webPages = new Map([
  ['order/track.html', trackPage],
  ['order/contract.html', contractPage],
  ['course/document.html', documentPage],
  ['share/dailyShare.html', dailyPage],
]);
