import type { HlMedicineStorageInDTO, HlMedicineStorageOutDTO } from '../../src/pages/medicines/records';
import type { Table } from '../core/db';
import { sampleDispensings, sampleMedicineIns } from './samples';

/** What came into the pharmacies, and what they gave to patients. */
export const medicineIns: Table<HlMedicineStorageInDTO> = { id: 'storageInId', sample: sampleMedicineIns };
export const dispensings: Table<HlMedicineStorageOutDTO> = { id: 'storageOutId', sample: sampleDispensings };
