/*
 * Declares the tables for inspection templates, standards and results by id field and sample
 * function. A result names its standard, and both name an order.
 */
import type { VerifyItemTemplateDTO, VerifyResultDTO, VerifyStandardDTO } from '../../src/pages/inspection/records';
import type { Table } from '../core/db';
import { sampleResults, sampleStandards, sampleTemplates } from './samples';

export const templates: Table<VerifyItemTemplateDTO> = { id: 'templateId', sample: sampleTemplates };
export const standards: Table<VerifyStandardDTO> = { id: 'standardId', sample: sampleStandards };
export const results: Table<VerifyResultDTO> = { id: 'resultId', sample: sampleResults };
