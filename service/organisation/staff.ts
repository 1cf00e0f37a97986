/*
 * Sets up the staff records and ties them to what depends on a member of staff: shift crews,
 * points, accounts and students' résumés. The hooks refuse changes that would break these ties
 * before a save or delete, and bring accounts and crews into line after it.
 */
import { findStaff, followStudent } from '../account/accounts';
import { accounts } from '../account/tables';
import { resumes } from '../campus/tables';
import { ensure, ensureFilled, ensureRight, isEmpty } from '../core/call';
import { membersOf, unlink } from '../core/links';
import { records } from '../core/records';
import { ledgerOf, pointsOf } from '../learning/ledger';
import { crews, staff } from './tables';

export const staffKind = records('/biz/portal/staff', staff, {
  noun: '员工',
  search: ['staffName', 'staffTel'],
  byName: ['getPortalStaffByName', 'staffName'],
  // `selected` tells whether the person is in the crew of the shift named in the request; with no
  // shift named it is null, not 'N'. The points are summed up from elsewhere on each read, hence
  // read-only below.
  shown: ({ staffId }, { db, body }) => {
    const isMember = membersOf(db, crews, Number(body.shiftId)).includes(staffId);
    return {
      selected: isEmpty(body.shiftId) ? null : isMember ? 'Y' : 'N',
      pointTotalValue: pointsOf(db, staffId),
    };
  },
  readOnly: ['pointTotalValue'],
  // `replaced` is the record before an edit and is absent for a new one. A résumé under the same
  // id marks a student, whose edits need a further right and are passed on by `followStudent`.
  beforeSave: (member, _, call, replaced) => {
    ensureFilled(member, { staffName: '请填写员工姓名' });
    ensure(member.staffSex === 'M' || member.staffSex === 'L', '请选择员工性别');
    if (!replaced || !call.db.find(resumes, replaced.staffId)) return;
    // Students log in with the number that stands here.
    ensureRight(call, 'PortalStaffMgrList');
    followStudent(call.db, replaced, member);
  },
  afterSave: ({ tenantId }, { db }) => {
    for (const account of db.rows(accounts).filter((row) => row.tenantId === tenantId)) findStaff(db, account);
  },
  beforeDelete: ({ staffId }, { db }) => {
    ensure(!db.find(resumes, staffId), '该员工是学生，请在学生管理中删除');
    ensure(!ledgerOf(db, staffId).length, '该员工已有积分记录，不能删除');
  },
  // Accounts outlive the member of staff, so their reference is cleared rather than left pointing
  // at a deleted id.
  afterDelete: ({ staffId }, { db }) => {
    unlink(db, crews, 'memberId', staffId);
    for (const account of db.rows(accounts).filter((row) => row.staffId === staffId)) account.staffId = null;
  },
});
