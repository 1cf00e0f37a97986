/*
 * Answers shared questions about a tenant's menus, options and pictures, and about who works
 * where. The staffing lookups follow one chain in both directions: from a user through holder
 * links to jobs and departments, and from a department through its jobs back to links and
 * accounts. Each answer is worked out from the tables or settings on every call, so it needs no
 * upkeep when records change.
 */
import settings from '../../settings.json';
import type { JobUserDTO, PortalDepartmentDTO, PortalJobDTO } from '../../src/pages/organisation/records';
import { accounts } from '../account/tables';
import { isEmpty, type Call } from '../core/call';
import type { Db } from '../core/db';
import type { Link } from '../core/links';
import type { Line } from '../menus';
import { platform } from './samples/tenants';
import { departments, holders, jobs, tenants, tenantSettings, workshops } from './tables';

const lines: Record<string, Line> = { M: 'refractory', D: 'digital', R: 'college', H: 'hospital' };

/** The business lines whose menus a tenant uses. */
export function linesOf(tenantId: number, db: Db): Line[] {
  // Expects the id of an existing tenant.
  const { menuTypes } = db.find(tenants, tenantId)!;
  // Codes without a line are dropped: 'M,X,R' gives refractory and college, in that order.
  const chosen = menuTypes.split(',').flatMap((code) => lines[code] ?? []);
  return tenantId === platform ? ['platform', ...chosen] : chosen;
}

/** Whether the settings give an option to a call's tenant. */
export const hasOption = ({ tenantId }: Pick<Call, 'tenantId'>, option: keyof typeof settings.tenantOptions) =>
  settings.tenantOptions[option].map(String).includes(String(tenantId));

/** The tenant's pictures under these codes, in their order. */
export const picturesOf = (db: Db, tenantId: number, ...codes: string[]) =>
  codes.flatMap((code) =>
    db
      .rows(tenantSettings)
      .filter((one) => one.tenantId === tenantId && one.paramCode === code && one.valueType === 'image')
      .map(({ paramValue }) => ({ paramValue })),
  );

/**
 * Undefined when no workshop has the id.
 */
export const workshopName = (db: Db, id: unknown) => db.find(workshops, id)?.productionLineName;

/**
 * A user without a job gives undefined, not an empty list, so callers need a fallback.
 */
export function jobsOf(db: Db, userId: number): PortalJobDTO[] | undefined {
  const held = db.rows(holders).filter(({ memberId }) => memberId === userId);
  const found = db.rows(jobs).filter(({ jobId }) => held.some(({ ownerId }) => ownerId === jobId));
  return found.length ? found : undefined;
}

/**
 * Filtering the table, rather than mapping the ids, lists a department once even if the user holds
 * two jobs in it. Undefined from jobsOf is passed on.
 */
export function departmentsOf(db: Db, userId: number): PortalDepartmentDTO[] | undefined {
  const ids = jobsOf(db, userId)?.map(({ departmentId }) => departmentId);
  return ids && db.rows(departments).filter(({ departmentId }) => ids.includes(departmentId));
}

/**
 * jobUserId is the link's id and userId the account's. Mixing them up would make leaveJob look for
 * the wrong record. The account must still exist.
 */
export function holder({ linkId, memberId, gmtCreated }: Link & { gmtCreated: string }, db: Db): JobUserDTO {
  const user = db.find(accounts, memberId)!;
  return { jobUserId: linkId, userId: memberId, staffName: user.userName, staffAccNbr: user.userNbr, gmtCreated };
}

/** The users who hold a department's jobs. */
export function staffOf(db: Db, departmentId: number) {
  // Returning an empty array drops the jobs of other departments. Someone with two jobs in this
  // one is listed twice, once for each link.
  const ids = db.rows(jobs).flatMap((job) => (job.departmentId === departmentId ? job.jobId : []));
  return db
    .rows(holders)
    .filter(({ ownerId }) => ids.includes(ownerId))
    .map((link) => holder(link, db));
}

/** Whether a user holds a job of the department that a list asks for, if it asks for one. */
export const isOfDepartment = (db: Db, userId: number, departmentId: unknown) =>
  isEmpty(departmentId) || staffOf(db, Number(departmentId)).some((one) => one.userId === userId);
