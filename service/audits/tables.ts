/*
 * Declares the audit and payment tables, each with the field that serves as its id and the
 * function that supplies its sample rows. The two row types adapt page records to what the service
 * has to look up.
 */
import type {
  AuditCcRecordDTO,
  AuditConfigDTO,
  AuditNodeDTO,
  AuditNodeRecordDTO,
  PaymentApplyAuditDTO,
  PaymentClassDTO,
} from '../../src/pages/audits/records';
import type { Table } from '../core/db';
import { links } from '../core/links';
import { sampleAuditConfigs, sampleCcUsers, sampleCopies, sampleNodes, sampleTasks } from './samples/audits';
import { samplePaymentClasses, samplePayments } from './samples/payments';

export const auditConfigs: Table<AuditConfigDTO> = { id: 'auditConfigId', sample: sampleAuditConfigs };
export const auditNodes: Table<AuditNodeDTO> = { id: 'nodeId', sample: sampleNodes };

/**
 * fillDataList is left out because withItem works it out from the node on reading; auditConfigId
 * is added so that answer can find the next node.
 */
export type AuditTask = Omit<AuditNodeRecordDTO, 'fillDataList'> & { auditConfigId: number };

/**
 * Item id and type together point at the copied item; userId is the recipient, whom markCopy
 * compares with the caller.
 */
export interface AuditCopy extends AuditCcRecordDTO {
  auditItemId: number;
  auditTypeCode: string;
  userId: number;
}

export const auditTasks: Table<AuditTask> = { id: 'recordId', sample: sampleTasks };
export const auditCopies: Table<AuditCopy> = { id: 'recordId', sample: sampleCopies };

/** Who gets a copy of what passes a flow. */
export const ccUsers = links(sampleCcUsers);

export const paymentClasses: Table<PaymentClassDTO> = { id: 'paymentClassId', sample: samplePaymentClasses };
export const paymentApplications: Table<PaymentApplyAuditDTO> = { id: 'applyAuditId', sample: samplePayments };
