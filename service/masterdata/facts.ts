/*
 * Looks up the kiln cars and machines of one workshop for other modules, across tenants.
 */
import type { Db } from '../core/db';
import { kilnCars, machines } from './tables';

/**
 * An empty state asks for cars in any state.
 */
export const carsOf = (db: Db, productionLineId: number, state: string) =>
  db
    .rows(kilnCars)
    .filter((car) => car.productionLineId === productionLineId && (!state || car.kilnCarState === state));

export const machinesOf = (db: Db, productionLineId: number) =>
  db.rows(machines).filter((machine) => machine.productionLineId === productionLineId);
