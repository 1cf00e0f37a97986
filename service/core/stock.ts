import { exact } from '../../src/common/numbers';
import { ensure } from './call';
import { sum } from './numbers';

/** Something that came into a store or, below 0, left it. */
interface Moved {
  amount: number;
}

/** How much some movements brought in, and how much they took out. */
export const cameIn = (movements: Moved[]) => sum(movements.map(({ amount }) => Math.max(0, amount)));
export const wentOut = (movements: Moved[]) => sum(movements.map(({ amount }) => Math.max(0, -amount)));

/** Numbers the movements of one article, and tells the stock before and after each; the newest comes first. */
export function withStock<Movement extends Moved>(movements: Movement[]) {
  let stock = 0;
  const rows = movements.map((movement, i) => {
    const before = stock;
    stock = exact(before + movement.amount);
    return { ...movement, ordinal: i + 1, before, after: stock };
  });
  return rows.reverse();
}

/**
 * Refuses changes that together would leave less than nothing of what these keys tell apart, such as an article in a
 * store. What only adds to it always passes.
 */
export function ensureCovered<Key extends string, Change extends Moved & { [key in Key]: unknown }>(
  movements: (Moved & { [key in Key]: unknown })[],
  changes: Change[],
  keys: readonly Key[],
  messageOf: (change: Change, stock: number) => string,
) {
  for (const change of changes) {
    const amountIn = (rows: (Moved & { [key in Key]: unknown })[]) =>
      sum(rows.filter((row) => keys.every((key) => row[key] === change[key])).map(({ amount }) => amount));
    const before = amountIn(movements);
    const after = exact(before + amountIn(changes));
    ensure(after >= 0 || after >= before, messageOf(change, before));
  }
}
