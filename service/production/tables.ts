/*
 * Ties each production record type to the key that holds its id and to the function that makes its
 * sample rows. The functions are handed over uncalled, so importing these tables builds no samples
 * by itself.
 */
import type {
  DryHoleDTO,
  DryHoleRecordDTO,
  EncastageRecordDTO,
  ProductCheckDTO,
  SemiFinishedCheckDTO,
  SinteringRecordDTO,
  UnloadedKilnRecordDTO,
  WarmRecordDTO,
} from '../../src/pages/production/records';
import type { Table } from '../core/db';
import { sampleDryingRecords, sampleProductChecks, sampleTunnels } from './samples/drying';
import { sampleChecks, sampleLoadings, samplePushes, sampleUnloadings, sampleWarmRecords } from './samples/production';

export const checks: Table<SemiFinishedCheckDTO> = { id: 'checkId', sample: sampleChecks };
export const loadings: Table<EncastageRecordDTO> = { id: 'encastageId', sample: sampleLoadings };

interface OfLoad {
  /** What the car carried that went in, or was unloaded. */
  encastageId: number;
}

/**
 * `encastageId` is the id of a row in `loadings`; `unloadings` refers to the same rows, which
 * links a car's way in with its way out.
 */
export const pushes: Table<SinteringRecordDTO & OfLoad> = { id: 'recordId', sample: samplePushes };
export const warmRecords: Table<WarmRecordDTO> = { id: 'warmRecordId', sample: sampleWarmRecords };
export const unloadings: Table<UnloadedKilnRecordDTO & OfLoad> = { id: 'unloadedKilnId', sample: sampleUnloadings };
export const tunnels: Table<DryHoleDTO> = { id: 'dryHoleId', sample: sampleTunnels };
export const dryingRecords: Table<DryHoleRecordDTO> = { id: 'recordId', sample: sampleDryingRecords };
/**
 * Shares the key name `checkId` with `checks`, but the ids belong to separate tables.
 */
export const productChecks: Table<ProductCheckDTO> = { id: 'checkId', sample: sampleProductChecks };
