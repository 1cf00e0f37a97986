import { numberOf } from '../../common/numbers';
import type { SemiFinishedCheckDTO } from './records';

/** What is left of a formed brick's weight after drying. */
export const DRIED = 0.96;

/** What formed bricks weigh in tonnes once they are dry; 0 without the weight of one. */
export const formedTonnes = ({ unitWeight, brickAmount }: Pick<SemiFinishedCheckDTO, 'unitWeight' | 'brickAmount'>) =>
  ((numberOf(unitWeight) ?? 0) * (numberOf(brickAmount) ?? 0) * DRIED) / 1000;
