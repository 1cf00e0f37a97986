import type { HlStorageInDTO, HlStorageOutDTO } from '../../src/pages/supplies/records';
import type { Table } from '../core/db';
import { sampleStorageIns, sampleStorageOuts } from './samples';

/** What came into the central store and the departments', and what left them. */
export const supplyIns: Table<HlStorageInDTO> = { id: 'storageInId', sample: sampleStorageIns };
export const supplyOuts: Table<HlStorageOutDTO> = { id: 'storageOutId', sample: sampleStorageOuts };
