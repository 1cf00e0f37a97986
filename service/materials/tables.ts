/*
 * Declares the tables of the material area, each as the name of its id field and a function that
 * makes its sample rows. Rules and routes are left to the modules that import them.
 */
import type {
  MaterialClassifyDTO,
  MaterialInventoryDTO,
  MaterialPurchaseDTO,
  NaturalGasFlowDTO,
  PlainMovementDTO,
} from '../../src/pages/materials/records';
import type { Table } from '../core/db';
import { sampleGasFlows } from './samples/gas';
import {
  sampleClassifies,
  sampleEntries,
  sampleMovements,
  samplePlainMovements,
  samplePurchases,
} from './samples/materials';

export const classifies: Table<MaterialClassifyDTO> = { id: 'classifyId', sample: sampleClassifies };
export const purchases: Table<MaterialPurchaseDTO> = { id: 'purchaseId', sample: samplePurchases };

/** A movement in the order of the approvals. */
export interface ApprovedMovement {
  entryId: number;
  /**
   * Refers to a row of materialMovements, which holds the weight and direction.
   */
  inventoryId: number;
}

export const approvedMovements: Table<ApprovedMovement> = { id: 'entryId', sample: sampleEntries };
export const materialMovements: Table<MaterialInventoryDTO> = { id: 'inventoryId', sample: sampleMovements };
export const gasFlows: Table<NaturalGasFlowDTO> = { id: 'flowId', sample: sampleGasFlows };

/**
 * The id field isn't uniform: sorting storage uses sortingId where the other two storages use
 * storageId.
 */
const plain: [path: string, id: keyof PlainMovementDTO, type: string][] = [
  ['/biz/material/checkout', 'checkoutId', 'B'],
  ['/biz/material/storage', 'storageId', 'B'],
  ['/biz/sorting/checkout', 'checkoutId', 'S'],
  ['/biz/sorting/storage', 'sortingId', 'S'],
  ['/biz/spec/checkout', 'checkoutId', 'G'],
  ['/biz/spec/storage', 'storageId', 'G'],
];

/** The six kinds of movements that nobody audits, by their paths and the type of their materials. */
export const plainMovements = plain.map(([path, id, type]) => {
  // The sample is wrapped in a function because it needs the path, id and type of this row.
  const table: Table<PlainMovementDTO> = { id, sample: () => samplePlainMovements(path, id, type) };
  return { path, type, table };
});
