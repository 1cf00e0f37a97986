import { exact, numberOf, type Figure } from '../../common/numbers';

/** What is left of a formed brick's weight after drying. */
export const DRIED = 0.96;

/** What so many bricks of so many kilograms each weigh in tonnes; an empty entry counts as 0. */
export const weigh = (bricks: Figure, kilograms: Figure) =>
  exact(((numberOf(bricks) ?? 0) * (numberOf(kilograms) ?? 0)) / 1000);
