import { exact, type Figure } from '../../common/numbers';

/** The amount that a percent of a contract comes to, with all its digits; empty when the percent is no number. */
export function amountOf(percent: Figure, contractAmount: Figure) {
  const amount = Number(((Number(percent) * Number(contractAmount ?? 0)) / 100).toPrecision(15));
  return Number.isFinite(amount) ? amount : '';
}

/** The percent of a contract that an amount comes to, with two decimals; NaN when that can't be told. */
export function percentOf(amount: Figure, contractAmount: Figure) {
  const percent = (100 * Number(amount)) / Number(contractAmount ?? 0);
  return Number.isFinite(percent) ? percent.toFixed(2) : NaN;
}

/** What the other records of a contract leave: `booked` is the percent of all, `own` what the edited one adds to it. */
export const percentLeft = (booked: Figure, own: Figure) => exact(100 - Number(booked ?? 0) + Number(own ?? 0));

/** As much as thirty rounded percents can pass 100 by. */
const roundedAway = 0.2;

/**
 * The percent to book when so much is left, or none when it is too much. One that was worked out from an amount may
 * have been rounded up: the last part of a contract then takes what is left.
 */
export function percentToBook(percent: Figure, left: number, isWorkedOut: boolean) {
  const wanted = exact(Number(percent));
  if (wanted <= left) return percent;
  const isRoundedUp = isWorkedOut && left > 0 && exact(wanted - left) <= roundedAway;
  return isRoundedUp ? String(left) : undefined;
}
