import { exact, isEmpty, numberOf, twoDecimals } from '../../common';

type Entry = number | string | null | undefined;

const holdsValue = (entry: Entry) => !isEmpty(entry) && entry !== 0;

/** An empty entry counts as 0. */
const times = (...factors: Entry[]) =>
  exact(factors.reduce<number>((product, one) => product * (numberOf(one) ?? 0), 1));

/** Bricks in so many packages. */
export const piecesIn = (packages: Entry, perPackage: Entry) => times(packages, perPackage);

/** How many bricks a package of a stored record holds. */
export function perPackage(pieces: Entry, packages: Entry) {
  const [all, count] = [numberOf(pieces), numberOf(packages)];
  return all === undefined || !count ? '' : all / count;
}

/** What bricks of so many kilograms each weigh in tonnes. */
export const tonnesOf = (pieces: Entry, kilograms: Entry) => twoDecimals(times(pieces, kilograms) / 1000);

export const toKilograms = (tonnes: Entry) => times(tonnes, 1000);

export interface Quantity {
  packageAmount: Entry;
  piecesPerPackage: Entry;
  inAmount: Entry;
  actualSingleWeight: Entry;
}

/** What else a typed entry changes: packages make the quantity, and the quantity the weight. */
export function following(before: Quantity, typed: Partial<Quantity>) {
  const { packageAmount, piecesPerPackage, inAmount, actualSingleWeight } = { ...before, ...typed };
  const isPackaging = 'packageAmount' in typed || 'piecesPerPackage' in typed;
  const other = 'packageAmount' in typed ? piecesPerPackage : packageAmount;
  if (isPackaging && !holdsValue(other)) return {};
  const quantity = isPackaging ? piecesIn(packageAmount, piecesPerPackage) : inAmount;
  const factor = 'actualSingleWeight' in typed ? quantity : actualSingleWeight;
  return {
    ...(isPackaging && { inAmount: quantity }),
    ...(holdsValue(factor) && { tonnes: tonnesOf(quantity, actualSingleWeight) }),
  };
}
