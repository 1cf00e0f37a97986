/*
 * Declares the tables of the stock area, each with the field that serves as its key and, except
 * for corrections, the function that supplies its sample rows.
 */
import type {
  CheckOutRecordDTO,
  LocationAreaDTO,
  StorageInDTO,
  StorageLocationDTO,
  StorageOutDTO,
} from '../../src/pages/stock/records';
import type { Table } from '../core/db';
import { sampleAreas, sampleCheckOuts, sampleLocations, sampleStorageIns, sampleStorageOuts } from './samples';

export const locationAreas: Table<LocationAreaDTO> = { id: 'locationAreaId', sample: sampleAreas };
export const locations: Table<StorageLocationDTO> = { id: 'locationId', sample: sampleLocations };
export const storageIns: Table<StorageInDTO> = { id: 'storageInId', sample: sampleStorageIns };
export const dispatches: Table<StorageOutDTO> = { id: 'storageOutId', sample: sampleStorageOuts };
export const checkOuts: Table<CheckOutRecordDTO> = { id: 'checkOutId', sample: sampleCheckOuts };

/** What 库存调整 added to the totals of a type. */
interface Correction {
  brickTypeId: number;
  /**
   * A difference, not a total, and may be negative: 500 recorded and 480 typed in keep -20.
   */
  checkInAmount: number;
  checkOutAmount: number;
}

/**
 * Keyed by the type itself, so a type has at most one correction, which correctTotals changes in
 * place.
 */
export const corrections: Table<Correction> = { id: 'brickTypeId' };
