/*
 * Declares the four tables behind site records and pre-laid sets, each with its id field and the
 * function that supplies its sample rows.
 */
import type {
  BlockworkStorageInDTO,
  BlockworkStorageOutDTO,
  EngineeringAcceptanceDTO,
} from '../../src/pages/outsourcing/records';
import type { Table } from '../core/db';
import { sampleAcceptances, sampleReturns, sampleSetIns, sampleSetOuts } from './samples';

/** What building sites received, and what they sent back. */
export const acceptances: Table<EngineeringAcceptanceDTO> = { id: 'acceptanceId', sample: sampleAcceptances };
/**
 * Shares its row type and id field with acceptances, so an acceptanceId identifies a row only
 * together with its table.
 */
export const returns: Table<EngineeringAcceptanceDTO> = { id: 'acceptanceId', sample: sampleReturns };

export const setIns: Table<BlockworkStorageInDTO> = { id: 'storageInId', sample: sampleSetIns };
export const setOuts: Table<BlockworkStorageOutDTO> = { id: 'storageOutId', sample: sampleSetOuts };
