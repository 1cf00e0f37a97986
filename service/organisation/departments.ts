/*
 * Serves departments, the jobs in them and the users who hold those jobs. Two record kinds supply
 * the common routes, and the handlers below add the lists and changes of holders. A holder is a
 * link from a job (ownerId) to a user (memberId), so a department reaches its users only through
 * its jobs. Deleting follows that chain: a department must be free of jobs first, while a job
 * takes its links with it.
 */
import type { PortalDepartmentDTO, TenantStaffDTO } from '../../src/pages/organisation/records';
import { accounts } from '../account/tables';
import { ccUsers } from '../audits/tables';
import { ensure, ensureFilled, isEmpty, same, type Call, type Routes } from '../core/call';
import { membersOf, saveSelection, unlink } from '../core/links';
import { countOf } from '../core/numbers';
import { isOwnIn, ownRecord, ownRows, page, records, unique } from '../core/records';
import { storeKeepers } from '../hospital/tables';
import { lessons } from '../learning/tables';
import { equipment } from '../masterdata/tables';
import { departmentsOf, holder, staffOf } from './facts';
import { departments, holders, jobs } from './tables';

const departmentKind = records('/biz/department', departments, {
  noun: '部门',
  numbers: ['departmentSort', 'parentDepartmentId'],
  sort: 'departmentSort',
  byName: ['getDepartmentByName', 'departmentName'],
  // A null asks for the departments at the top, an absent key for all.
  matches: ({ parentDepartmentId }, { body }) =>
    body.parentDepartmentId === undefined || same(parentDepartmentId ?? 0, body.parentDepartmentId ?? 0),
  beforeSave: unique('departmentName', '该部门名称已存在'),
  // Jobs, equipment and lessons store the department's id, so each of them blocks the delete
  // rather than being removed along with it.
  beforeDelete: ({ departmentId }, { db }) => {
    ensure(!db.isNamed([jobs], 'departmentId', departmentId), '该部门下还有职位，不能删除');
    ensure(!db.isNamed([equipment], 'departmentId', departmentId), '该部门下还有设备，不能删除');
    ensure(!db.isNamed([lessons], 'departmentId', departmentId), '该部门下还有排课，不能删除');
  },
});

const jobKind = records('/biz/job', jobs, {
  noun: '职位',
  numbers: ['departmentId', 'jobAmount'],
  filters: ['departmentId'],
  // The department is looked up for this call before anything else, so a job can't be saved under
  // one that ownRecord refuses.
  beforeSave: (job, _, call) => {
    ownRecord(departments, job.departmentId, call, '该部门不存在');
    ensureFilled(job, { jobName: '请输入职位名称', jobAmount: '请输入职位个数', powerLevel: '请选择职位权重' });
    // Fractions are refused: 3 posts pass, 2.5 do not.
    ensure(Number.isInteger(countOf(job.jobAmount, '职位个数')), '职位个数应为整数');
  },
  // Without this, links would remain whose job no longer exists.
  beforeDelete: ({ jobId }, { db }) => unlink(db, holders, 'ownerId', jobId),
});

const jobOf = (call: Call) => ownRecord(jobs, call.body.jobId, call, '该职位不存在');

function listHolders(call: Call) {
  const { db, body } = call;
  const { jobId } = jobOf(call);
  const word = String(body.searchKeyWord ?? '');
  // The links are narrowed to the job first, so accounts are looked up only for its holders. The
  // name and number that are searched come from the account, not from the link.
  const found = db
    .rows(holders)
    .filter(({ ownerId }) => ownerId === jobId)
    .map((link) => holder(link, db))
    .filter(({ staffName, staffAccNbr }) => staffName.includes(word) || staffAccNbr.includes(word));
  // Reversing in place is harmless to the table, since filter and map have already made a new
  // array.
  return page(found.reverse(), body);
}

/**
 * The body's jobUserId is the id of the link, as holder hands it out, so only the link goes and
 * the account stays.
 */
function leaveJob(call: Call) {
  call.db.remove(holders, ownRecord(holders, call.body.jobUserId, call, '该员工已不在岗'));
  return true;
}

function saveHolders(call: Call) {
  const keys = ['selStaffIdList', 'oldSelStaffIdList'] as const;
  return saveSelection(call, holders, jobOf(call).jobId, keys, isOwnIn(accounts, call));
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
  // Only owners named in the body count, so a request with just jobId gets jobSelectedStaff and
  // neither of the other marks.
  const asked = Object.entries(marks).filter(([key]) => !isEmpty(body[key]));
  // Members are read once for each owner here, not again for each user on the page.
  const held = asked.map(([key, [flag, table]]) => ({ flag, ids: membersOf(db, table, Number(body[key])) }));
  const users = ownRows(accounts, call).filter(
    ({ userName, userNbr }) => userName.includes(word) || userNbr.includes(word),
  );
  return page(users, body, ({ userId, userName, userNbr, staffId }): TenantStaffDTO => {
    const flags = held.map(({ flag, ids }) => [flag, ids.includes(userId) ? 'Y' : 'N']);
    return { userId, userName, userNbr, staffId, ...Object.fromEntries(flags) };
  });
}

/** Departments with the users who hold their jobs: all of the tenant's, or the user's own. */
function listForTenant(call: Call): PortalDepartmentDTO[] {
  const { db, body, user } = call;
  // departmentsOf gives undefined for a user without a job. The empty list then leaves them no
  // departments unless qryAll is 'Y'.
  const own = departmentsOf(db, user.userId)?.map(({ departmentId }) => departmentId) ?? [];
  const all = ownRows(departments, call)
    .filter(({ departmentId }) => body.qryAll === 'Y' || own.includes(departmentId))
    .sort((a, b) => a.departmentSort - b.departmentSort);
  return all.map((department) => ({ ...department, departmentUserDTOList: staffOf(db, department.departmentId) }));
}

export const departmentRoutes: Routes = {
  ...departmentKind.routes,
  ...jobKind.routes,
  'POST /biz/department/list_for_tenant': listForTenant,
  'POST /biz/job/user/list': listHolders,
  'DELETE /biz/job/user/delete': leaveJob,
  'POST /biz/job/user/add': saveHolders,
  'POST /biz/job/user/tenant_staff': listUsers,
};
