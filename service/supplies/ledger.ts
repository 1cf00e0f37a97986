import { exact } from '../../src/common/numbers';
import { ensure, type Call } from '../core/call';
import type { Table } from '../core/db';
import { asNumber, sum } from '../core/numbers';
import { ownRecord } from '../core/records';

/** Goods that came into a store or, below 0, left it. */
export interface Movement {
  tenantId: number;
  store: string;
  articleId: number;
  amount: number;
  /** When it began to count. */
  gmtCreated: string;
}

/** The movements in the order in which they began to count; nothing moves by 0. */
export const inOrder = <M extends Movement>(movements: M[]) =>
  movements.filter(({ amount }) => amount).sort((a, b) => a.gmtCreated.localeCompare(b.gmtCreated));

/** What came in, and what went out, in all. */
export const totalsOf = (movements: Movement[]) => ({
  cameIn: sum(movements.map(({ amount }) => Math.max(0, amount))),
  wentOut: sum(movements.map(({ amount }) => Math.max(0, -amount))),
});

/** The movements of one article in one store with the stock before and after each, the newest first. */
export function withStock<M extends Movement>(movements: M[]) {
  let stock = 0;
  const rows = movements.map((movement, i) => {
    const before = stock;
    stock = exact(stock + movement.amount);
    return { ...movement, storageInId: i + 1, before, after: stock };
  });
  return rows.reverse();
}

/** Refuses a change that takes a store below 0, over all its lines together; one that only adds to it always passes. */
export function ensureStock(
  movements: Movement[],
  changes: Pick<Movement, 'store' | 'articleId' | 'amount'>[],
  nameOf: (articleId: number) => string | undefined,
) {
  for (const { store, articleId } of changes) {
    const isHere = (one: Pick<Movement, 'store' | 'articleId'>) => one.store === store && one.articleId === articleId;
    const amountIn = (rows: Pick<Movement, 'store' | 'articleId' | 'amount'>[]) =>
      sum(rows.filter(isHere).map(({ amount }) => amount));
    const before = amountIn(movements);
    const after = exact(before + amountIn(changes));
    ensure(after >= 0 || after >= before, `“${nameOf(articleId) ?? ''}”库存数量不足，现有库存为 ${before}`);
  }
}

/** Refuses a document without lines, and a line without one of the tenant's articles or an amount of it. */
export function ensureLines<Line extends object, Article>(
  lines: (Line | null)[] | null,
  amountKey: keyof Line,
  articles: Table<Article>,
  call: Call,
  message: string,
) {
  ensure(Array.isArray(lines) && lines.length, '至少新增一条明细');
  for (const line of lines) {
    ensure(line, message);
    ownRecord(articles, line[articles.id as unknown as keyof Line], call, message);
    const amount = asNumber(line[amountKey]);
    ensure(typeof amount === 'number' && amount >= 0, '请输入正确的数量');
  }
}
