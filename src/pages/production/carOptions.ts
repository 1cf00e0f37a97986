/*
 * Turns kiln cars into chip options; an absent list stays undefined, so it can be told from an
 * empty one.
 */
import type { KilnCarDTO } from '../masterdata/records';

export const carOptions = (cars?: readonly KilnCarDTO[] | null) =>
  cars?.map((car) => ({ value: car.kilnCarId, label: car.kilnCarName }));
