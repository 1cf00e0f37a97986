/*
 * Keeps the students, whose data is spread over a `staff` row, a résumé under the same id and an
 * account. `records` serves reading, listing and deleting, while `add` and `modify` write the rows
 * themselves. Both first turn the body into a `Given`, split by the record it goes to; `modify`
 * lets the user's part in it decide between the student's fields and the college's. `detail` joins
 * the parts again for the routes and the PDF.
 */
import { labelOf } from '../../src/common/text';
import type { CrStaffDTO, CrStaffExtDTO } from '../../src/pages/campus/records';
import { sexes, type PortalStaffDTO } from '../../src/pages/organisation/records';
import { accountOfStaff, addMember, followStudent, removeAccount } from '../account/accounts';
import { ensureNoAuditor } from '../audits/facts';
import { ensure, ensureFilled, ensureRight, isEmpty, type Body, type Call, type Routes } from '../core/call';
import type { Stored } from '../core/db';
import { unlink } from '../core/links';
import { asNumber } from '../core/numbers';
import { facts, pdf } from '../core/pdf';
import { pictureBytes } from '../core/pictures';
import { byNameIn, ownRecord, records, shapedFor } from '../core/records';
import { ledgerOf } from '../learning/ledger';
import { crews, staff, tenants } from '../organisation/tables';
import { classFacts, englishLevels, isRecruiter, isStudent, recruitsFor, studentFacts } from './facts';
import { applications, classes, resumes, studentLinks, type Resume } from './tables';

const isCollege = ({ rights }: Call) => rights.has('CollegStudentList');

function detail(resume: Stored<Resume>, call: Call): CrStaffDTO {
  const { db } = call;
  const { staffId, classId, tenantId } = resume;
  // Only the link of the user's own enterprise counts, so bookmarks and invitations of others
  // don't show.
  const link = db.rows(studentLinks).find((one) => one.staffId === staffId && recruitsFor(call, one.enterpriseId));
  const level = englishLevels.find(({ englishLevel }) => englishLevel === resume.englishLevel);
  return {
    ...resume,
    ...studentFacts(db, staffId),
    ...classFacts(db, classId),
    graduateInstitutions: db.find(tenants, tenantId)!.tenantName,
    englishLevelName: level?.englishLevelName ?? null,
    collectionStaff: link?.collectionStaff,
    inviteStaff: link?.inviteStaff,
  };
}

const resumeKind = records('/biz/cr/staff', resumes, {
  noun: '学生',
  // Open to the college, to recruiters of whichever enterprise, and to the student whose résumé it
  // is.
  hidden: ({ staffId }, call) => !isCollege(call) && !isRecruiter(call) && !isStudent(call, staffId),
  search: ['staffName', 'className', 'professionalName'],
  shown: detail,
  // The refusals stand here, while all records are still in place; `afterDelete` comes too late to
  // keep a student.
  beforeDelete: ({ staffId }, call) => {
    ensureRight(call, 'CollegStudentList');
    ensure(!ledgerOf(call.db, staffId).length, '该学生已有积分记录，不能删除');
    const account = accountOfStaff(call.db, staffId);
    if (account) ensureNoAuditor(call.db, account.userId);
  },
  // Clears away what refers to the student's id, and the `staff` row last, after everything that
  // hangs on it.
  afterDelete: ({ staffId }, { db }) => {
    const account = accountOfStaff(db, staffId);
    if (account) removeAccount(db, account);
    db.removeWhere(studentLinks, (link) => link.staffId === staffId);
    db.removeWhere(applications, (one) => one.staffId === staffId);
    unlink(db, crews, 'memberId', staffId);
    db.remove(staff, db.find(staff, staffId)!);
  },
});

const shapedPerson = shapedFor(staff);
const shapedResume = shapedFor(resumes);

/** What the body has under some keys of the student's two records, as these keep it. */
function only(body: Body, keys: string[]) {
  // `key in body` tells a field sent empty, which is passed on, from one not sent, which stays
  // out. For the keys `staffName` and `staffTel`, a body with `staffTel` and `height` yields
  // `staffTel` alone.
  const given = keys.filter((key) => key in body).map((key) => [key, body[key]]);
  return shapedPerson(shapedResume(Object.fromEntries(given)));
}

/**
 * One body split by destination: `resume` goes to `resumes` and `person` to `staff`.
 */
interface Given {
  resume: Partial<Resume>;
  person: Partial<PortalStaffDTO>;
  /** The role of the class. */
  roleId?: number;
}

/** The college's part of a résumé. */
function givenByCollege(call: Call, before?: Resume): Given {
  const { body } = call;
  ensureRight(call, 'CollegStudentList');
  // The body's class wins over the stored one, so a change that doesn't mention it checks the old
  // class again. On adding, `before` is undefined and spreads to nothing.
  const { classId, roleId } = ownRecord(classes, { ...before, ...body }.classId, call, '请选择所属班级');
  const points = only(body, ['gradePoint', 'comprehensiveAbility', 'comprehensivePoint', 'staffSort']);
  // Only these four keys are made numbers; the two texts are fetched separately below so that they
  // stay texts.
  for (const key of Object.keys(points)) points[key] = asNumber(points[key]);
  const resume: Partial<Resume> = { classId, ...points, ...only(body, ['personalHonor', 'collegeEvaluation']) };
  return { resume, roleId, person: only(body, ['staffName', 'staffTel']) };
}

function add(call: Call) {
  const { db, body, tenantId } = call;
  const { resume, roleId } = givenByCollege(call);
  // Stands before `addMember`, the first write, so a missing name or phone leaves no account
  // behind.
  ensureFilled(body, { staffName: '请输入学生姓名', staffTel: '请输入联系电话' });
  const [staffName, staffTel] = [String(body.staffName), String(body.staffTel)];
  // The phone doubles as `userCode` and `userNbr`, and the role is that of the class.
  const account = { userCode: staffTel, userName: staffName, userNbr: staffTel, roleId: roleId! };
  const added = addMember(db, tenantId, account);
  // The id is born here. It is then written into the account just added and passed on as the id of
  // the résumé, so that all three meet in one number.
  const { staffId } = db.add(staff, tenantId, { staffName, staffTel, staffSex: null });
  added.staffId = staffId;
  return db.add(resumes, tenantId, resume, staffId);
}

/** What students must enter of themselves; the photo is up to them. */
const personKeys = ['staffSex', 'staffTel'];
const resumeKeys = 'staffBirthday nationality height politicsStatus englishLevel nativePlace address email'.split(' ');

/** A student's part of the résumé; what the form only shows comes back with it and doesn't count. */
function givenByStudent({ body }: Call): Given {
  // Refuses what is sent empty, not what is left out: `{ height: '' }` fails and `{}` passes.
  const isMissing = [...personKeys, ...resumeKeys].some((key) => key in body && isEmpty(body[key]));
  ensure(!isMissing, '请填写完整的个人信息');
  const resume: Partial<Resume> = only(body, [...resumeKeys, 'electronicPhotos']);
  // The items are replaced as a whole, and only if `ext` is 'Y'. Without it they stay as they are;
  // with it but no array, `itemsIn` gives an empty list.
  if (body.ext === 'Y') resume.crStaffExtDTOList = itemsIn(body.crStaffExtDTOList);
  return { resume, person: only(body, personKeys) };
}

function itemsIn(list: unknown): CrStaffExtDTO[] {
  const items = (Array.isArray(list) ? list : []) as CrStaffExtDTO[];
  ensure(!items.some(({ extTitle, extContent }) => isEmpty(extTitle) || isEmpty(extContent)), '请输入项目名称和内容');
  // Ids are dealt anew from 1 in the order sent, so an `extId` doesn't last beyond the next save.
  // Other keys of an item are dropped.
  return items.map(({ extTitle, extContent }, i) => ({ extId: i + 1, extTitle, extContent }));
}

function modify(call: Call) {
  const { db } = call;
  const before = resumeKind.get(call);
  const { staffId } = before;
  // Students get their own branch, where a class or points in the body are ignored. Everyone else
  // ends in the college's branch and needs its right, recruiters included.
  const { resume, person, roleId } = isStudent(call, staffId) ? givenByStudent(call) : givenByCollege(call, before);
  const member = db.find(staff, staffId)!;
  // Takes the member as it is and as it will be, so it has to come before `db.change`.
  followStudent(db, member, { ...member, ...person });
  db.change(staff, member, person);
  const account = accountOfStaff(db, staffId);
  // The role follows only a real change of class, so other saves leave the account's role alone. A
  // student's save brings no `roleId` and stops here too.
  if (account && roleId && resume.classId !== before.classId) account.roleId = roleId;
  db.change(resumes, db.find(resumes, staffId)!, resume);
  return true;
}

/** The résumé as its preview shows it. */
const resumePdf = pdf('个人简历', (call) => {
  // The points are divided by 100 below, so 622 prints as 6.22. The test for empty keeps null from
  // turning into 0, as `Number(null)` would have it.
  const one = detail(resumeKind.get(call), call);
  const photo = isEmpty(one.electronicPhotos) ? undefined : pictureBytes(call.db, one.electronicPhotos);
  return [
    ...(photo ? [{ photo }] : []),
    facts({
      姓名: one.staffName,
      性别: labelOf(sexes, one.staffSex),
      出生年月: one.staffBirthday,
      民族: one.nationality,
      '身高（cm）': one.height,
      政治面貌: one.politicsStatus,
      专业: one.professionalName,
      综合绩点: isEmpty(one.comprehensivePoint) ? null : Number(one.comprehensivePoint) / 100,
      英语能力: one.englishLevelName,
      毕业院校: one.graduateInstitutions,
      学历: one.education,
      籍贯: one.nativePlace,
      住址: one.address,
      联系电话: one.staffTel,
      电子邮箱: one.email,
    }),
    ...[
      { extTitle: '个人荣誉', extContent: one.personalHonor },
      { extTitle: '学院评价', extContent: one.collegeEvaluation },
      ...(one.crStaffExtDTOList ?? []),
    ].map(({ extTitle, extContent }) => `${extTitle}\n${extContent || '无'}`),
  ];
});

/**
 * Both lists run the same code; the first takes its keyword from `searchKeyWordThree`, put into a
 * copy of the call so that the caller's body isn't altered.
 */
export const studentRoutes: Routes = {
  ...resumeKind.routes,
  'POST /biz/generate/pdf/student_my_inter_view': resumePdf,
  'POST /biz/cr/staff/add': add,
  'POST /biz/cr/staff/modify': modify,
  'POST /biz/cr/staff/list': (call) =>
    resumeKind.list({ ...call, body: { ...call.body, searchKeyWord: call.body.searchKeyWordThree } }),
  'POST /biz/cr/staff/student/list': resumeKind.list,
  'POST /biz/cr/staff/englishLevelList': () => englishLevels,
  'POST /biz/cr/staff/englishLevelByName': byNameIn(englishLevels, 'englishLevelName', '该英语能力不存在'),
};
