import { exact, numberOf, twoDecimals, type Figure } from '../../common';

/** Whether an amount was typed: not 0 or "0", nothing below 0 and no other text. A typed "0.0" is one. */
export const isAmount = (typed: Figure) => String(typed) !== '0' && (numberOf(typed) ?? -1) >= 0;

/** What an amount costs, to two decimals; 0 without a price. */
export function moneyOf(amount: Figure, price: Figure) {
  const unitPrice = numberOf(price);
  return unitPrice ? twoDecimals(exact((numberOf(amount) ?? 0) * unitPrice)) : 0;
}

/** What a store still has once the lines entered so far are taken; unless one row tells it, there is nothing. */
export function stockLeft<Row>(rows: readonly Row[], inKey: keyof Row, outKey: keyof Row, taken: Figure[]) {
  if (rows.length !== 1) return 0;
  const [came, went] = [inKey, outKey].map((key) => numberOf(rows[0][key] as Figure) ?? 0);
  return exact(taken.reduce<number>((left, amount) => left - (numberOf(amount) ?? 0), came - went));
}
