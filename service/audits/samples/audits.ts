/*
 * Builds the sample flows, nodes, copied users, tasks and copies of two businesses so that their
 * ids agree with each other and with the sample items. The table of businesses is flattened once
 * into numbered flows, from which configs, nodes and links follow directly. Tasks and copies start
 * from the items instead: each item finds its flow by type, gets a state from its place in its
 * list, and is expanded into the rows which that state implies.
 */
import type { AuditConfigDTO, AuditNodeDTO } from '../../../src/pages/audits/records';
import type { Sample } from '../../core/db';
import type { Link } from '../../core/links';
import { hoursAgo } from '../../core/time';
import { sampleMovements, samplePurchases } from '../../materials/samples/materials';
import { sampleMedicineIns } from '../../medicines/samples';
import { brickPlant, hospital } from '../../organisation/samples/tenants';
import { sampleIssues, samplePurchasedSupplies } from '../../supplies/samples';
import type { AuditCopy, AuditTask } from '../tables';
import { samplePayments } from './payments';
import { answeredAgo, sampleState } from './state';

/** The two auditors of a business with their names, who gets copies, and a flow for each type of its items. */
const businesses: {
  tenantId: number;
  auditors: [userId: number, name: string][];
  copied: number[];
  /**
   * asked holds fillDataId values from tasks.ts for each node; without it neither node asks for
   * anything. In the payment flow, [[], [5]] makes only the second auditor add the attachment.
   */
  flows: [type: string, name: string, first: string, second: string, asked?: [first: number[], second: number[]]][];
}[] = [
  {
    tenantId: brickPlant,
    auditors: [
      [7, '孙立军'],
      [2, '周建国'],
    ],
    copied: [6, 2],
    flows: [
      ['PAYMENT_AUDIT', '付款审批', '部门复核', '总经理审批', [[], [5]]],
      ['MATERIAL_PURCHASE', '采购审批', '询价', '采购批准', [[1, 2], [4]]],
      ['MATERIAL_INVENTORY_I', '入库审批', '数量复核', '入库批准'],
      ['MATERIAL_INVENTORY_O', '出库审批', '用料复核', '出库批准'],
    ],
  },
  {
    tenantId: hospital,
    auditors: [
      [24, '崔浩然'],
      [5, '许文博'],
    ],
    copied: [23],
    flows: [
      ['STORAGE_IN_M', '物资入库审批', '财务复核', '入库批准'],
      ['STORAGE_OUT_M', '物资出库审批', '财务复核', '出库批准'],
      ['MEDICINE_STORAGE_IN', '药品入库审批', '财务复核', '入库批准'],
    ],
  },
];

/**
 * Numbers run across both businesses, so payments are flow 1 and medicine storage is flow 7. Items
 * look up their flow by type alone, which works while a type belongs to one business only.
 * Reordering the table shifts the ids of configs and nodes.
 */
const flows = businesses
  .flatMap(({ flows: ofBusiness, ...business }) =>
    ofBusiness.map(([auditTypeCode, name, first, second, asked = [[], []]]) => ({
      ...business,
      auditTypeCode,
      name,
      nodes: [first, second],
      asked,
    })),
  )
  .map((flow, i) => ({ auditConfigId: i + 1, ...flow }));

export const sampleAuditConfigs = (): Sample<AuditConfigDTO>[] =>
  flows.map(({ tenantId, auditConfigId, auditTypeCode, name }) => ({
    tenantId,
    auditConfigId,
    auditConfigName: name,
    auditTypeCode,
    auditConfigSort: auditConfigId * 10,
  }));

/**
 * Two ids per flow without gaps: flow 1 has nodes 1 and 2, flow 2 has 3 and 4, flow 7 has 13 and
 * 14. A third node would collide with the first of the next flow.
 */
const nodeIdOf = (auditConfigId: number, place: number) => auditConfigId * 2 + place - 1;

export const sampleNodes = (): Sample<AuditNodeDTO>[] =>
  flows.flatMap(({ tenantId, auditConfigId, nodes, auditors, asked }) =>
    nodes.map((nodeName, place) => ({
      tenantId,
      nodeId: nodeIdOf(auditConfigId, place),
      nodeName,
      userId: auditors[place][0],
      nodeSort: (place + 1) * 10,
      auditConfigId,
      fillDataIdList: asked[place].map((fillDataId) => ({ fillDataId })),
    })),
  );

/**
 * Four flows with two copied users and three flows with one give 11 links, numbered in that order.
 */
export const sampleCcUsers = (): Sample<Link>[] =>
  flows
    .flatMap(({ tenantId, auditConfigId, copied }) =>
      copied.map((memberId) => ({ tenantId, ownerId: auditConfigId, memberId })),
    )
    .map((link, i) => ({ linkId: i + 1, ...link }));

/** Every sample item with its flow, by its kinds: of each the newest wait. */
const items = () =>
  [
    samplePayments().map((item) => ({
      type: 'PAYMENT_AUDIT',
      id: item.applyAuditId,
      submitter: item.applyUserId,
      gmtCreated: item.gmtCreated!,
    })),
    samplePurchases().map((item) => ({
      type: 'MATERIAL_PURCHASE',
      id: item.purchaseId,
      submitter: item.operatorId,
      gmtCreated: item.gmtCreated!,
    })),
    sampleMovements().map((item) => ({
      type: `MATERIAL_INVENTORY_${item.io}`,
      id: item.inventoryId,
      submitter: item.operatorId,
      gmtCreated: item.gmtCreated!,
    })),
    samplePurchasedSupplies().map((item) => ({
      type: 'STORAGE_IN_M',
      id: item.storageInId,
      submitter: item.operatorId!,
      gmtCreated: item.gmtCreated!,
    })),
    sampleIssues().map((item) => ({
      type: 'STORAGE_OUT_M',
      id: item.storageOutId,
      submitter: item.operatorId!,
      gmtCreated: item.gmtCreated!,
    })),
    sampleMedicineIns().map((item) => ({
      type: 'MEDICINE_STORAGE_IN',
      id: item.storageInId,
      submitter: item.operatorId!,
      gmtCreated: item.gmtCreated!,
    })),
  ].flatMap((kind) =>
    kind.map((item, i) => ({
      ...item,
      flow: flows.find(({ auditTypeCode }) => auditTypeCode === item.type)!,
      state: sampleState(i, kind.length),
      age: (Date.now() - Date.parse(item.gmtCreated)) / 3_600_000,
    })),
  );

/** The answers of the two auditors to an item in each state. */
const answers: { [state: string]: string[] } = { 1: ['I'], 2: ['Y', 'I'], 3: ['Y', 'Y'], 4: ['Y', 'N'] };

/**
 * An item yields as many tasks as its state has answers: state 2 gives an agreed first task and a
 * waiting second one. At an age of 100 hours the first task was created 100 hours ago and answered
 * 70 hours ago, just when the second was created. Rows are sorted by creation before they are
 * numbered, since listTasks reverses the row order to show the newest first.
 */
export const sampleTasks = (): Sample<AuditTask>[] =>
  items()
    .flatMap(({ id, flow: { tenantId, auditConfigId, auditTypeCode, nodes, auditors }, state, age }) =>
      answers[state].map((auditResult, place) => ({
        tenantId,
        recordId: 0,
        auditItemId: id,
        auditTypeCode,
        auditConfigId,
        nodeId: nodeIdOf(auditConfigId, place),
        nodeName: nodes[place],
        auditUserId: auditors[place][0],
        userName: auditors[place][1],
        auditResult,
        auditOpinion: auditResult === 'N' ? '数量与合同不符，请核对' : auditResult === 'Y' && place ? '同意' : '',
        gmtCreated: hoursAgo(age * (1 - place * 0.3)),
        gmtModified: hoursAgo(answeredAgo(age, place)),
      })),
    )
    .sort((a, b) => a.gmtCreated.localeCompare(b.gmtCreated))
    .map((task, i) => ({ ...task, recordId: i + 1 }));

/**
 * Whoever filed an item gets no copy of it: a payment filed by user 2 is copied to user 6 only,
 * the other payments to both. Items in every state have copies, but only state 3 gives them '0AB'.
 * Numbering follows the order of the kinds, not time.
 */
export const sampleCopies = (): Sample<AuditCopy>[] =>
  items()
    .flatMap(({ state, flow: { tenantId, auditTypeCode, copied }, id, submitter, gmtCreated }) =>
      copied
        .filter((userId) => userId !== submitter)
        .map((userId) => ({
          tenantId,
          recordId: 0,
          auditItemId: id,
          auditTypeCode,
          userId,
          ccRecordState: state === '3' ? '0AB' : '0AA',
          gmtCreated,
        })),
    )
    .map((copy, i) => ({ ...copy, recordId: i + 1 }));
