import type { HlStorageDetailDTO, HlStorageInDTO, HlStorageOutDTO } from '../../src/pages/supplies/records';
import { stateOf, tasksOf } from '../audits/facts';
import type { Db, Stored } from '../core/db';
import { inOrder, type Movement } from './ledger';
import { supplyIns, supplyOuts } from './tables';

/** How every storage document of a hospital tells of its audit. */
export const documentAudit = {
  submitter: ['operatorId'],
  handlerKey: 'operator',
  auditor: ['currentAuditUserId', 'auditUserName'],
  answeredKey: 'auditDate',
  stateKey: 'auditState',
} as const;

type Document = HlStorageInDTO | HlStorageOutDTO;

interface SupplyMovement extends Movement {
  document: Document;
}

/** What stands for the central store, or for that of a department. */
export const storeOf = ({ storageOutFlag, departmentId }: { storageOutFlag: unknown; departmentId?: unknown }) =>
  storageOutFlag === 'M' ? 'M' : `D/${departmentId}`;

/** How some lines change a store: 1 brings them in, -1 takes them out. */
export const moved = (document: Document, lines: HlStorageDetailDTO[] | null, direction: 1 | -1) =>
  (lines ?? []).map(({ materialId, materialAmount }) => ({
    store: storeOf(document),
    articleId: Number(materialId),
    amount: direction * Number(materialAmount),
  }));

/** Since when a document counts: a central one since its last auditor agreed, if it has any. */
function countsSince(db: Db, auditTypeCode: string, auditItemId: number, document: Stored<Document>) {
  const { storageOutFlag, gmtCreated } = document;
  const answers = storageOutFlag === 'M' ? tasksOf(db, { auditTypeCode, auditItemId }) : [];
  return stateOf(answers) === '3' ? (answers.at(-1)?.gmtModified ?? gmtCreated) : undefined;
}

/** Every movement of materials in all stores. */
export function supplyMovements(db: Db): SupplyMovement[] {
  const take = (document: Stored<Document>, since: string | undefined, changes: ReturnType<typeof moved>) =>
    since ? changes.map((change) => ({ ...change, document, tenantId: document.tenantId, gmtCreated: since })) : [];
  const came = db.rows(supplyIns).flatMap((row) => {
    const since = countsSince(db, 'STORAGE_IN_M', row.storageInId, row);
    return take(row, since, moved(row, row.hlStorageInDetailDTOList, 1));
  });
  const went = db.rows(supplyOuts).flatMap((row) => {
    const since = countsSince(db, 'STORAGE_OUT_M', row.storageOutId, row);
    return take(row, since, moved(row, row.hlStorageOutDetailDTOList, -1));
  });
  return inOrder([...came, ...went]);
}

/** Whether a storage-out's goods came back. */
export const isBack = (db: Db, storageOutId: number) => db.isNamed([supplyIns], 'storageOutId', storageOutId);

/** What names records of the catalogues: the documents and their lines. */
export const suppliesNaming = (db: Db): object[] => [
  ...db.rows(supplyIns).flatMap((row) => [row, ...(row.hlStorageInDetailDTOList ?? [])]),
  ...db
    .rows(supplyOuts)
    .flatMap((row) => [row, { departmentId: row.toDepartmentId }, ...(row.hlStorageOutDetailDTOList ?? [])]),
];
