/** A number as it was typed or sent, if at all. */
export type Figure = number | string | null | undefined;

/** The number that a figure tells; none for an empty text or what is no number. */
export function numberOf(value: Figure) {
  const text = String(value ?? '').trim();
  const number = Number(text);
  return text && Number.isFinite(number) ? number : undefined;
}

/** Whether something was entered that is no number, such as "2..65". */
export const isMistyped = (value: Figure) => !!String(value ?? '').trim() && numberOf(value) === undefined;

/** Whether an entry is a number above 0, as every quantity is. */
export const isAbove0 = (value: Figure) => (numberOf(value) ?? 0) > 0;

/**
 * The result of a calculation without the noise of binary fractions: 2.01 × 1000 is 2010, not 2009.9999999999998. Six
 * decimals are more than any weight, volume or price has.
 */
export const exact = (result: number) => Number(result.toFixed(6));

/** Two decimals at most, halves up; what is no number is empty. */
export function changeTwoDecimal(value: Figure) {
  const number = numberOf(value);
  return number === undefined ? '' : Math.round(exact(number * 100)) / 100;
}

/** Always two decimals, as money and weights are written, halves away from zero; what is no number is empty. */
export function twoDecimals(value: Figure) {
  const number = numberOf(value);
  if (number === undefined) return '';
  const hundredths = Math.round(exact(Math.abs(number) * 100));
  return ((Math.sign(number) * hundredths) / 100).toFixed(2);
}
