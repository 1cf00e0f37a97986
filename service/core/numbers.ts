import { exact } from '../../src/common/numbers';
import { ensure, isEmpty } from './call';

/** What was typed as a number; an empty value stays as it is, and blanks are an empty text. */
export function asNumber(value: unknown) {
  const entered = typeof value === 'string' ? value.trim() : value;
  if (isEmpty(entered)) return entered as '' | null | undefined;
  const number = Number(entered);
  ensure(Number.isFinite(number), `“${value}”不是有效的数字`);
  return number;
}

/** A count or price, which isn't below 0; an empty one is 0. */
export function countOf(value: unknown, name: string) {
  const count = isEmpty(value) ? 0 : Number(asNumber(value));
  ensure(count >= 0, `${name}不能小于 0`);
  return count;
}

/** How much came or went: a number above 0. */
export function quantityOf(value: unknown, name = '数量') {
  const amount = Number(asNumber(value));
  ensure(amount > 0, `${name}应大于 0`);
  return amount;
}

/** Refuses a record with a count, weight or price below 0 or that is no number, by the names of their keys. */
export function ensureCounts<T>(record: T, names: Partial<Record<keyof T, string>>) {
  for (const [key, name] of Object.entries(names)) countOf(record[key as keyof T], String(name));
}

/** The sum of what was entered, without the noise of binary fractions; what is no number counts nothing. */
export const sum = (values: unknown[]) =>
  exact(values.reduce<number>((total, value) => total + (Number(value) || 0), 0));

/** Tonnes, rounded to the kilogram. */
export const roundToKilogram = (tonnes: number) => Math.round(exact(tonnes * 1000)) / 1000;
