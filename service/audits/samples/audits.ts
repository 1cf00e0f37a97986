import type { AuditConfigDTO, AuditNodeDTO } from '../../../src/pages/audits/records';
import type { Sample } from '../../core/db';
import type { Link } from '../../core/links';
import { hoursAgo } from '../../core/time';
import { sampleMovements, samplePurchases } from '../../materials/samples/materials';
import { brickPlant } from '../../organisation/samples/tenants';
import type { AuditCopy, AuditTask } from '../tables';
import { samplePayments } from './payments';
import { sampleState } from './state';

const [brick, sales, planner] = [2, 6, 7];

const own = { tenantId: brickPlant };

/** A flow for each type: the planner agrees first, then the plant's administrator. */
const flows: [type: string, name: string, first: string, second: string, asked: [first: number[], second: number[]]][] =
  [
    ['PAYMENT_AUDIT', '付款审批', '部门复核', '总经理审批', [[], [5]]],
    ['MATERIAL_PURCHASE', '采购审批', '询价', '采购批准', [[1, 2], [4]]],
    ['MATERIAL_INVENTORY_I', '入库审批', '数量复核', '入库批准', [[], []]],
    ['MATERIAL_INVENTORY_O', '出库审批', '用料复核', '出库批准', [[], []]],
  ];

export const sampleAuditConfigs = (): Sample<AuditConfigDTO>[] =>
  flows.map(([auditTypeCode, auditConfigName], i) => ({
    ...own,
    auditConfigId: i + 1,
    auditConfigName,
    auditTypeCode,
    auditConfigSort: (i + 1) * 10,
  }));

export const sampleNodes = (): Sample<AuditNodeDTO>[] =>
  flows.flatMap(([, , first, second, asked], i) =>
    [first, second].map((nodeName, place) => ({
      ...own,
      nodeId: i * 2 + place + 1,
      nodeName,
      userId: [planner, brick][place],
      nodeSort: (place + 1) * 10,
      auditConfigId: i + 1,
      fillDataIdList: asked[place].map((fillDataId) => ({ fillDataId })),
    })),
  );

/** Every flow copies to the salesperson and the administrator. */
export const sampleCcUsers = (): Sample<Link>[] =>
  flows.flatMap((_, i) =>
    [sales, brick].map((memberId, place) => ({ ...own, linkId: i * 2 + place + 1, ownerId: i + 1, memberId })),
  );

/** Every sample item with its flow. */
const items = () =>
  [
    samplePayments().map(({ applyAuditId, applyUserId, gmtCreated }) => ({
      flow: 0,
      id: applyAuditId,
      submitter: applyUserId,
      gmtCreated: gmtCreated!,
    })),
    samplePurchases().map(({ purchaseId, operatorId, gmtCreated }) => ({
      flow: 1,
      id: purchaseId,
      submitter: operatorId,
      gmtCreated: gmtCreated!,
    })),
    sampleMovements().map(({ inventoryId, io, operatorId, gmtCreated }) => ({
      flow: io === 'I' ? 2 : 3,
      id: inventoryId,
      submitter: operatorId,
      gmtCreated: gmtCreated!,
    })),
  ].flatMap((kind) => kind.map((item, i) => ({ ...item, state: sampleState(i, kind.length) })));

/** The answers of the two auditors to an item in each state. */
const answers: { [state: string]: string[] } = { 1: ['I'], 2: ['Y', 'I'], 3: ['Y', 'Y'], 4: ['Y', 'N'] };

export const sampleTasks = (): Sample<AuditTask>[] =>
  items()
    .flatMap(({ state, gmtCreated, flow, id }) =>
      answers[state].map((auditResult, place) => {
        const [auditTypeCode, , ...names] = flows[flow];
        const age = (Date.now() - Date.parse(gmtCreated)) / 3_600_000;
        return {
          ...own,
          recordId: 0,
          auditItemId: id,
          auditTypeCode,
          auditConfigId: flow + 1,
          nodeId: flow * 2 + place + 1,
          nodeName: String(names[place]),
          auditUserId: [planner, brick][place],
          userName: ['孙立军', '周建国'][place],
          auditResult,
          auditOpinion: auditResult === 'N' ? '数量与合同不符，请核对' : auditResult === 'Y' && place ? '同意' : '',
          gmtCreated: hoursAgo(age * (1 - place * 0.3)),
          gmtModified: hoursAgo(age * (0.7 - place * 0.3)),
        };
      }),
    )
    .sort((a, b) => a.gmtCreated.localeCompare(b.gmtCreated))
    .map((task, i) => ({ ...task, recordId: i + 1 }));

export const sampleCopies = (): Sample<AuditCopy>[] =>
  items()
    .flatMap(({ state, flow, id, submitter, gmtCreated }) =>
      [sales, brick]
        .filter((userId) => userId !== submitter)
        .map((userId) => ({
          ...own,
          recordId: 0,
          auditItemId: id,
          auditTypeCode: flows[flow][0],
          userId,
          ccRecordState: state === '3' ? '0AB' : '0AA',
          gmtCreated,
        })),
    )
    .map((copy, i) => ({ ...copy, recordId: i + 1 }));
