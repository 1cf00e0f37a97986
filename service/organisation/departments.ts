import type { ProductionLineDTO, TenantStaffDTO } from '../../src/common/records';
import type {
  JobUserDTO,
  OrgDTO,
  PortalDepartmentDTO,
  PortalJobDTO,
  PortalStaffDTO,
  WorkingShiftDTO,
  WorkingShiftTypeDTO,
} from '../../src/pages/organisation/records';
import { accounts } from '../account/login';
import { ensure, isEmpty, same, type Call, type Routes } from '../core/call';
import { lessons } from '../learning/courses';
import type { Db } from '../core/db';
import { gasFlows } from '../materials/gas';
import { links, membersOf, saveSelection, unlink, type Link } from '../core/links';
import { carsOf, equipment, kilnCars, machines, machinesOf } from '../masterdata/bricks';
import { orders } from '../orders/orders';
import { isOut } from '../production/kilns';
import { pointsOf } from '../learning/points';
import { ownRecord, ownRows, page, records, unique, type RecordKind } from '../core/records';
import { sampleCcUsers } from '../audits/samples/audits';
import { sampleDepartments, sampleHolders, sampleJobs } from './samples/departments';
import { sampleOrgs } from './samples/orgs';
import { sampleCrews, sampleStaff } from './samples/staff';
import { sampleShifts, sampleWorkshops } from './samples/workshops';
import { tenants } from './tenants';

export const orgs: RecordKind<OrgDTO> = records('/biz/org', {
  id: 'orgId',
  noun: '组织',
  numbers: ['orgSort'],
  sort: 'orgSort',
  byName: ['getOrgByName', 'orgName'],
  beforeSave: unique('orgName', '该组织名称已存在'),
  beforeDelete: ({ orgId }, { db }) =>
    ensure(!db.rows(tenants).some((tenant) => tenant.orgId === orgId), '该组织下还有租户，不能删除'),
  sample: sampleOrgs,
});

/** What a workshop's row carries for the forms that ask for its machines or kiln cars. */
function contentOf({ productionLineId }: ProductionLineDTO, { db, body }: Call) {
  const asked = body.qryIncludeContent;
  const cars = (state: string) => carsOf(db, productionLineId, state);
  return {
    machineDTOList: asked === 'machine' ? machinesOf(db, productionLineId) : null,
    kilnCarDTOList: asked === 'kilnCar' ? cars(String(body.kilnCarState ?? '')) : null,
    stateRKilnCarDTOList: asked === 'sintering' ? cars('R') : null,
    stateWKilnCarDTOList: asked === 'sintering' ? cars('W').filter((car) => !isOut(db, car)) : null,
  };
}

export const workshops: RecordKind<ProductionLineDTO> = records('/biz/production/line', {
  id: 'productionLineId',
  noun: '车间',
  matches: ({ kilnRoadName }, { body }) => body.qryRoad !== 'Y' || !isEmpty(kilnRoadName),
  shown: contentOf,
  beforeSave: unique('productionLineName', '该车间名称已存在'),
  beforeDelete: ({ productionLineId }, { db }) => {
    const isUsed = [machines, kilnCars, shifts, orders, gasFlows].some((table) =>
      db.rows<{ productionLineId: number }>(table as never).some((row) => row.productionLineId === productionLineId),
    );
    ensure(!isUsed, '该车间还有机台、窑车、班次、订单或天然气记录，不能删除');
  },
  sample: sampleWorkshops,
});

const shiftTypes: WorkingShiftTypeDTO[] = [
  { shiftType: 'A', shiftTypeName: '成型部' },
  { shiftType: 'B', shiftTypeName: '装窑部' },
  { shiftType: 'C', shiftTypeName: '烧成部' },
];

export const shifts: RecordKind<WorkingShiftDTO> = records('/biz/working/shift', {
  id: 'shiftId',
  noun: '班次',
  numbers: ['productionLineId', 'shiftSort'],
  filters: ['productionLineId', 'shiftType'],
  sort: 'shiftSort',
  byName: ['getWorkingShiftByName', 'shiftName'],
  shown: ({ productionLineId, shiftType }, { db }) => ({
    productionLineName: workshopName(db, productionLineId),
    shiftTypeName: shiftTypes.find((type) => type.shiftType === shiftType)?.shiftTypeName,
  }),
  beforeSave: (shift, others, call) => {
    ownRecord(workshops, shift.productionLineId, call, '请选择生产车间');
    const rivals = others.filter(
      ({ productionLineId, shiftType }) => productionLineId === shift.productionLineId && shiftType === shift.shiftType,
    );
    unique<WorkingShiftDTO>('shiftName', '该班次名称已存在')(shift, rivals);
  },
  beforeDelete: ({ shiftId }, { db }) => unlink(db, crews, 'ownerId', shiftId),
  sample: sampleShifts,
});

export const workshopName = (db: Db, id: unknown) => db.find(workshops, id)?.productionLineName;

/** The staff of each shift. */
export const crews = links(sampleCrews);

export const staff: RecordKind<PortalStaffDTO> = records('/biz/portal/staff', {
  id: 'staffId',
  noun: '员工',
  search: ['staffName', 'staffTel'],
  byName: ['getPortalStaffByName', 'staffName'],
  shown: ({ staffId }, { db, body }) => {
    const isMember = membersOf(db, crews, Number(body.shiftId)).includes(staffId);
    return {
      selected: isEmpty(body.shiftId) ? null : isMember ? 'Y' : 'N',
      pointTotalValue: pointsOf(db, staffId),
    };
  },
  readOnly: ['pointTotalValue'],
  beforeDelete: ({ staffId }, { db }) => unlink(db, crews, 'memberId', staffId),
  sample: sampleStaff,
});

function listCrew(call: Call) {
  const ids = membersOf(call.db, crews, Number(call.body.shiftId));
  const crew = ownRows(staff, call).filter(({ staffId }) => ids.includes(staffId));
  return page(crew, call.body);
}

function saveCrew(call: Call) {
  const shift = ownRecord(shifts, call.body.shiftId, call, '该班次不存在');
  const isStaff = (id: number) => call.db.find(staff, id)?.tenantId === call.tenantId;
  return saveSelection(call, crews, shift.shiftId, ['staffIdList', 'oldStaffIdList'], isStaff);
}

export const departments: RecordKind<PortalDepartmentDTO> = records('/biz/department', {
  id: 'departmentId',
  noun: '部门',
  numbers: ['departmentSort', 'parentDepartmentId'],
  sort: 'departmentSort',
  byName: ['getDepartmentByName', 'departmentName'],
  // A null asks for the departments at the top, an absent key for all.
  matches: ({ parentDepartmentId }, { body }) =>
    body.parentDepartmentId === undefined || same(parentDepartmentId ?? 0, body.parentDepartmentId ?? 0),
  beforeSave: unique('departmentName', '该部门名称已存在'),
  beforeDelete: ({ departmentId }, { db }) => {
    ensure(!db.rows(jobs).some((job) => job.departmentId === departmentId), '该部门下还有职位，不能删除');
    ensure(!db.rows(equipment).some((one) => one.departmentId === departmentId), '该部门下还有设备，不能删除');
    ensure(!db.rows(lessons).some((lesson) => lesson.departmentId === departmentId), '该部门下还有排课，不能删除');
  },
  sample: sampleDepartments,
});

export const jobs: RecordKind<PortalJobDTO> = records('/biz/job', {
  id: 'jobId',
  noun: '职位',
  numbers: ['departmentId', 'jobAmount'],
  filters: ['departmentId'],
  beforeSave: (job, _, call) => ownRecord(departments, job.departmentId, call, '该部门不存在'),
  beforeDelete: ({ jobId }, { db }) => unlink(db, holders, 'ownerId', jobId),
  sample: sampleJobs,
});

/** The users who hold each job. */
export const holders = links(sampleHolders);

/** Kept by the screens of audits and hospitals; their choices of people show the marks too. */
export const ccUsers = links(sampleCcUsers);
export const storeKeepers = links();

export function jobsOf(db: Db, userId: number): PortalJobDTO[] | undefined {
  const held = db.rows(holders).filter(({ memberId }) => memberId === userId);
  const found = db.rows(jobs).filter(({ jobId }) => held.some(({ ownerId }) => ownerId === jobId));
  return found.length ? found : undefined;
}

export function departmentsOf(db: Db, userId: number): PortalDepartmentDTO[] | undefined {
  const ids = jobsOf(db, userId)?.map(({ departmentId }) => departmentId);
  return ids && db.rows(departments).filter(({ departmentId }) => ids.includes(departmentId));
}

function holder({ linkId, memberId, gmtCreated }: Link & { gmtCreated: string }, db: Db): JobUserDTO {
  const user = db.find(accounts, memberId)!;
  return { jobUserId: linkId, userId: memberId, staffName: user.userName, staffAccNbr: user.userNbr, gmtCreated };
}

const jobOf = (call: Call) => ownRecord(jobs, call.body.jobId, call, '该职位不存在');

function listHolders(call: Call) {
  const { db, body } = call;
  const { jobId } = jobOf(call);
  const word = String(body.searchKeyWord ?? '');
  const found = db
    .rows(holders)
    .filter(({ ownerId }) => ownerId === jobId)
    .map((link) => holder(link, db))
    .filter(({ staffName, staffAccNbr }) => staffName.includes(word) || staffAccNbr.includes(word));
  return page(found.reverse(), body);
}

function leaveJob(call: Call) {
  call.db.remove(holders, ownRecord(holders, call.body.jobUserId, call, '该员工已不在岗'));
  return true;
}

function saveHolders(call: Call) {
  const isUser = (id: number) => call.db.find(accounts, id)?.tenantId === call.tenantId;
  return saveSelection(call, holders, jobOf(call).jobId, ['selStaffIdList', 'oldSelStaffIdList'], isUser);
}

/** The marks on the tenant's users, by the key that names their owner. */
const marks = {
  jobId: ['jobSelectedStaff', holders],
  auditConfigId: ['ccConfigSelectedUser', ccUsers],
  departmentId: ['departmentSelectedStaff', storeKeepers],
} as const;

function listUsers(call: Call) {
  const { db, body } = call;
  const word = String(body.searchKeyWord ?? '');
  const asked = Object.entries(marks).filter(([key]) => !isEmpty(body[key]));
  const held = asked.map(([key, [flag, table]]) => ({ flag, ids: membersOf(db, table, Number(body[key])) }));
  const users = ownRows(accounts, call).filter(
    ({ userName, userNbr }) => userName.includes(word) || userNbr.includes(word),
  );
  return page(users, body, ({ userId, userName, userNbr, staffId }): TenantStaffDTO => {
    const flags = held.map(({ flag, ids }) => [flag, ids.includes(userId) ? 'Y' : 'N']);
    return { userId, userName, userNbr, staffId, ...Object.fromEntries(flags) };
  });
}

/** The users who hold a department's jobs. */
export function staffOf(db: Db, departmentId: number) {
  const ids = db.rows(jobs).flatMap((job) => (job.departmentId === departmentId ? job.jobId : []));
  return db
    .rows(holders)
    .filter(({ ownerId }) => ids.includes(ownerId))
    .map((link) => holder(link, db));
}

/** Departments with the users who hold their jobs: all of the tenant's, or the user's own. */
function listForTenant(call: Call): PortalDepartmentDTO[] {
  const { db, body, user } = call;
  const own = departmentsOf(db, user.userId)?.map(({ departmentId }) => departmentId) ?? [];
  const all = ownRows(departments, call)
    .filter(({ departmentId }) => body.qryAll === 'Y' || own.includes(departmentId))
    .sort((a, b) => a.departmentSort - b.departmentSort);
  return all.map((department) => ({ ...department, departmentUserDTOList: staffOf(db, department.departmentId) }));
}

export const organisationRoutes: Routes = {
  ...orgs.routes,
  ...workshops.routes,
  ...shifts.routes,
  ...staff.routes,
  ...departments.routes,
  ...jobs.routes,
  'POST /biz/working/shift/type/list': () => shiftTypes,
  'POST /biz/working/shift/staff/list': listCrew,
  'POST /biz/working/shift/staff/add': saveCrew,
  'POST /biz/department/list_for_tenant': listForTenant,
  'POST /biz/job/user/list': listHolders,
  'DELETE /biz/job/user/delete': leaveJob,
  'POST /biz/job/user/add': saveHolders,
  'POST /biz/job/user/tenant_staff': listUsers,
};
