import { exact, isEmpty, numberOf, twoDecimals, type Figure } from '../../common';
import { weigh } from '../masterdata/weights';

const holdsValue = (entry: Figure) => !isEmpty(entry) && entry !== 0;

/** An empty entry counts as 0. */
const times = (...factors: Figure[]) =>
  exact(factors.reduce<number>((product, one) => product * (numberOf(one) ?? 0), 1));

/** Bricks in so many packages. */
export const piecesIn = (packages: Figure, perPackage: Figure) => times(packages, perPackage);

/** How many bricks a package of a stored record holds. */
export function perPackage(pieces: Figure, packages: Figure) {
  const [all, count] = [numberOf(pieces), numberOf(packages)];
  return all === undefined || !count ? '' : all / count;
}

export const toKilograms = (tonnes: Figure) => times(tonnes, 1000);

export interface Quantity {
  packageAmount: Figure;
  piecesPerPackage: Figure;
  inAmount: Figure;
  actualSingleWeight: Figure;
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
    ...(holdsValue(factor) && { tonnes: twoDecimals(weigh(quantity, actualSingleWeight)) }),
  };
}
