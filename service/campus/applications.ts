/*
 * Handles both directions between students and enterprises: students apply for positions and
 * enterprises answer, while enterprises bookmark and invite students. An existing row for a pair
 * is changed in place, so withdrawing or cancelling flips a flag and deletes nothing. The hidden
 * hooks decide who sees a row, and each writing function checks the caller's role itself. Flags
 * are 'Y' or 'N'; attitudes also use 'I' while there is no decision.
 */
import type { CollectionPositionDTO, CollectionStaffDTO } from '../../src/pages/campus/records';
import { ensure, isEmpty, type Call, type Routes } from '../core/call';
import { ownRecord, ownRows, records } from '../core/records';
import {
  applicationOf,
  enterpriseFacts,
  hasApplied,
  isRecruiter,
  isStudent,
  OPEN,
  openPositions,
  positionFacts,
  recruitsFor,
  studentFacts,
} from './facts';
import { applications, positions, resumes, studentLinks } from './tables';

const isFlag = (value: unknown): value is 'Y' | 'N' => value === 'Y' || value === 'N';

/**
 * The ! relies on each application's position still being in the table; the hooks below read its
 * fields without a check.
 */
const positionOf = ({ db }: Call, { positionId }: CollectionPositionDTO) => db.find(positions, positionId)!;

const applicationKind = records('/biz/collection/position', applications, {
  noun: '申请',
  filters: ['staffId', 'applyPosition'],
  search: ['staffName', 'className', 'professionalName', 'positionName'],
  // Visible to the applicant and to those who recruit for the position's enterprise.
  hidden: (application, call) =>
    !isStudent(call, application.staffId) && !recruitsFor(call, positionOf(call, application).enterpriseId),
  matches: (application, call) => {
    const { positionType, excludePositionAttitude } = call.body;
    const isOfType = isEmpty(positionType) || positionOf(call, application).positionType === positionType;
    return isOfType && application.positionAttitude !== excludePositionAttitude;
  },
  shown: (application, call) => ({
    ...studentFacts(call.db, application.staffId),
    ...positionFacts(call.db, positionOf(call, application)),
  }),
});

/** A student applies for a position, or withdraws. */
function apply(call: Call) {
  const { db, body, user, tenantId } = call;
  ensure(isStudent(call, body.staffId), '只有学生本人可以申请岗位');
  ensure(isFlag(body.applyPosition), '申请状态不正确');
  const { applyPosition } = body;
  const position = ownRecord(positions, body.positionId, call, '该岗位不存在');
  const before = applicationOf(call, position);
  // Sending the same state again must not reset an answer already given. It also succeeds once the
  // position is closed, as that check comes later.
  if (before?.applyPosition === applyPosition) return before;
  if (applyPosition === 'N') {
    ensure(before, '还没有申请该岗位');
    return db.change(applications, before, { applyPosition });
  }
  ensure(position.positionState === OPEN, '该岗位已停止招聘');
  // Applying again after withdrawing starts over at 'I', so an earlier acceptance or refusal does
  // not carry over.
  const anew = { applyPosition, positionAttitude: 'I' as const };
  if (before) return db.change(applications, before, anew);
  return db.add(applications, tenantId, { staffId: user.staffId!, positionId: position.positionId, ...anew });
}

/** The enterprise accepts or refuses an application, or takes that back: from one to the other it goes by neither. */
function answer(call: Call) {
  const { db, body } = call;
  const application = db.find(applications, applicationKind.get(call).collectionId)!;
  // The applicant may see this application too, so being able to read it is not enough to answer
  // it.
  ensure(recruitsFor(call, positionOf(call, application).enterpriseId), '只有招聘企业可以答复申请');
  const now = body.positionAttitude;
  ensure(now === 'I' || isFlag(now), '答复不正确');
  ensure(application.applyPosition === 'Y', '该学生已取消申请');
  const { positionAttitude } = application;
  // From a stored 'Y' the request may send 'Y' or 'I'; 'N' is refused until 'I' has been stored.
  // The same holds from 'N' to 'Y'.
  ensure([positionAttitude, 'I'].includes(now) || positionAttitude === 'I', '请先取消已有的答复');
  return db.change(applications, application, { positionAttitude: now });
}

const linkKind = records('/biz/collection/staff', studentLinks, {
  noun: '记录',
  filters: ['staffId', 'collectionStaff', 'inviteStaff'],
  search: ['staffName', 'className', 'professionalName'],
  // Students see who invites them, not who has bookmarked them.
  hidden: ({ staffId, enterpriseId, inviteStaff }, call) =>
    !recruitsFor(call, enterpriseId) && !(isStudent(call, staffId) && inviteStaff === 'Y'),
  shown: (link, call) => {
    const { staffId, enterpriseId } = link;
    // Each side sees the other: an enterprise gets the student's facts, with staffAttitude shown
    // as 'Y' once the student has applied, and a student gets the enterprise's. Spreading false
    // adds nothing.
    if (!isStudent(call)) {
      return { ...studentFacts(call.db, staffId), ...(hasApplied(call.db, link) && { staffAttitude: 'Y' }) };
    }
    const offered = openPositions(call.db, enterpriseId);
    const positionDTOList = offered.map(({ positionId, positionName }) => ({ positionId, positionName }));
    return { ...enterpriseFacts(call.db, enterpriseId), ...(call.body.qryPosition === 'Y' && { positionDTOList }) };
  },
});

/** Sets the one flag that the body carries on the enterprise's link with a student. */
function link(call: Call): CollectionStaffDTO {
  const { db, body, user, tenantId } = call;
  ensure(isRecruiter(call), '只有企业的招聘专员可以进行该操作');
  const own = ownRows(studentLinks, call).filter(({ enterpriseId }) => recruitsFor(call, enterpriseId));
  const { staffId } = ownRecord(resumes, body.staffId, call, '该学生不存在');
  const before = own.find((one) => one.staffId === staffId);
  const { collectionStaff, inviteStaff } = body;
  ensure(isFlag(collectionStaff) || isFlag(inviteStaff), '操作不正确');
  // Only valid flags from the body enter change, so the other one keeps its stored value.
  const change: Partial<CollectionStaffDTO> = isFlag(collectionStaff) ? { collectionStaff } : {};
  if (isFlag(inviteStaff)) {
    change.inviteStaff = inviteStaff;
    // Only a fresh invitation resets the student's attitude; repeating 'Y' keeps it.
    if (inviteStaff === 'Y' && before?.inviteStaff !== 'Y') change.staffAttitude = 'I';
  }
  if (before) return db.change(studentLinks, before, change);
  const none = { collectionStaff: 'N', inviteStaff: 'N', staffAttitude: 'I' } as const;
  // The defaults come before change so that the flags sent win.
  return db.add(studentLinks, tenantId, { staffId, enterpriseId: user.enterpriseId!, ...none, ...change });
}

/**
 * The kinds' own routes are not spread in, so among these routes only apply, answer and link
 * write. The position list copies its own search field into searchKeyWord for the generic list.
 */
export const applicationRoutes: Routes = {
  'POST /biz/collection/position/list': (call) =>
    applicationKind.list({ ...call, body: { ...call.body, searchKeyWord: call.body.searchKeyWordCollectionPosition } }),
  'POST /biz/collection/position/add': apply,
  'POST /biz/collection/position/modify': answer,
  'POST /biz/collection/staff/list': linkKind.list,
  'POST /biz/collection/staff/add': link,
};
