/*
 * Manages majors and the classes under them, and serves the list of education levels. A major
 * cannot be deleted while classes name it, nor a class while resumes do. A class also carries the
 * role its students log in with, so saving one can change accounts as well.
 */
import type { CollegeClassGradesDTO, CollegProfessionalDTO } from '../../src/pages/campus/records';
import { accounts } from '../account/tables';
import { ensure, ensureRight, type Routes } from '../core/call';
import { byNameIn, ownRecord, records, unique } from '../core/records';
import { ensureForOutsiders } from '../organisation/rights';
import { roles } from '../organisation/tables';
import { classFacts, educations } from './facts';
import { classes, majors, resumes } from './tables';

const majorKind = records('/biz/colleg/professional', majors, {
  noun: '专业',
  numbers: ['professionalSort'],
  sort: 'professionalSort',
  byName: ['getProfessionalByName', 'professionalName'],
  beforeSave: unique<CollegProfessionalDTO>('professionalName', '该专业名称已存在'),
  beforeDelete: ({ professionalId }, { db }) =>
    ensure(!db.isNamed([classes], 'professionalId', professionalId), '该专业下还有班级，不能删除'),
});

const classKind = records('/biz/college/class/grades', classes, {
  noun: '班级',
  numbers: ['classSort', 'professionalId', 'roleId'],
  sort: 'classSort',
  byName: ['getClassByName', 'className'],
  shown: ({ classId, roleId }, { db }) => {
    const { professionalName, education } = classFacts(db, classId);
    return { professionalName, educationName: education, roleName: db.find(roles, roleId)?.roleName };
  },
  beforeSave: (one, others, call) => {
    // Students log in with the role of their class.
    ensureRight(call, 'CollegClassGradesList');
    ensureForOutsiders(one.roleId, call, '请选择所属角色');
    ownRecord(majors, one.professionalId, call, '请选择所属专业');
    ensure(
      educations.some(({ education }) => education === one.education),
      '请选择学历',
    );
    // unique returns a hook itself, so it is called at once with the rows that this hook received.
    unique<CollegeClassGradesDTO>('className', '该班级名称已存在')(one, others);
  },
  // Only students who still hold the class's former role move on: when it goes from 4 to 9, a
  // student with role 4 gets 9, while one with role 6 keeps it. A new class replaces nothing,
  // hence the optional access.
  afterSave: ({ classId, roleId }, { db }, replaced) => {
    const students = db.rows(resumes).filter((resume) => resume.classId === classId);
    for (const user of db.rows(accounts)) {
      const isMember = students.some(({ staffId }) => staffId === user.staffId);
      if (isMember && user.roleId === replaced?.roleId) user.roleId = roleId;
    }
  },
  beforeDelete: ({ classId }, call) => {
    ensureRight(call, 'CollegClassGradesList');
    ensure(!call.db.isNamed([resumes], 'classId', classId), '该班级下还有学生，不能删除');
  },
});

export const collegeRoutes: Routes = {
  ...majorKind.routes,
  ...classKind.routes,
  'POST /biz/college/class/grades/educationList': () => educations,
  'POST /biz/college/class/grades/educationByName': byNameIn(educations, 'educationName', '该学历不存在'),
};
