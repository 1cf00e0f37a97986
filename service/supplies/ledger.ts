import { ensure, type Call } from '../core/call';
import type { Table } from '../core/db';
import { asNumber } from '../core/numbers';
import { ownRecord } from '../core/records';
import { ensureCovered } from '../core/stock';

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

/** Refuses a document that would leave a store with less of an article than none. */
export const ensureStock = (
  movements: Movement[],
  changes: Pick<Movement, 'store' | 'articleId' | 'amount'>[],
  nameOf: (articleId: number) => string | undefined,
) =>
  ensureCovered(
    movements,
    changes,
    ['store', 'articleId'],
    ({ articleId }, stock) => `“${nameOf(articleId) ?? ''}”库存数量不足，现有库存为 ${stock}`,
  );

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
