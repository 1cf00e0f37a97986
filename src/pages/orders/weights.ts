import { changeTwoDecimal, numberOf } from '../../common';

/** The weight in tonnes of so many bricks of so many kilograms each. */
export const totalWeight = (quantity: number | string | null, singleWeight: number | string | null) =>
  changeTwoDecimal(((numberOf(quantity) ?? 0) * (numberOf(singleWeight) ?? 0)) / 1000);
