/*
 * Keeps the exams and the applications for them, including seats and reviews. Saves by applicants
 * and by reviewers run through the same `beforeSave`: a body that asks for state '3' (rejected) or
 * '4' (passed) on a stored application is a review, anything else is the applicant's own save and
 * leads to state '1'. Seats are not stored but counted from the applications at each save. Others'
 * applications can be read only with the review right.
 */
import { ensure, ensureFilled, ensureRight, isEmpty, same, type Call, type Routes } from '../core/call';
import type { Stored } from '../core/db';
import { countOf } from '../core/numbers';
import { attachPicture } from '../core/pictures';
import { ownRecord, ownRows, records } from '../core/records';
import { timeText } from '../core/time';
import { picturesOf } from '../organisation/facts';
import { examApplications, exams, type ExamApplication } from './tables';

const REJECTED = '3';

const PASSED = '4';

const examKind = records('/biz/exam/config', exams, {
  noun: '考试设置',
  numbers: ['examPeoplesLimit', 'examSort'],
  filters: ['examDate'],
  sort: 'examSort',
  beforeSave: (exam, others) => {
    const { examDate, examTime, examPeoplesLimit } = exam;
    ensureFilled(exam, {
      examTime: '请选择考试时间',
      examDate: '请选择考试日期',
      examPeoplesLimit: '请输入考场人数',
    });
    ensure(Number.isInteger(countOf(examPeoplesLimit, '考场人数')), '考场人数应为整数');
    // Date and time must identify an exam, because `getByDateAndTime` returns the first match and
    // would never reach a second one.
    const isTaken = others.some((other) => other.examDate === examDate && other.examTime === examTime);
    ensure(!isTaken, '该日期和时间已有考试');
  },
  beforeDelete: ({ examId }, { db }) =>
    ensure(!db.isNamed([examApplications], 'examId', examId), '该考试已有人报名，不能删除'),
});

const isOwn = ({ userId }: ExamApplication, { user }: Call) => userId === user.userId;

/** Applications hold identity numbers: reviewers alone read those of others. */
const isReadable = (application: ExamApplication, call: Call) =>
  isOwn(application, call) || call.rights.has('ExamApplyAudit');

/** Whether a save takes a seat that the application didn't hold before. */
const takesSeat = ({ examId, auditState }: ExamApplication, before?: ExamApplication) =>
  auditState !== REJECTED && (before?.examId !== examId || before.auditState === REJECTED);

/**
 * Guards both the applicant's save and the photo upload. Ownership comes first, so nobody learns
 * from the second message that another person's application has passed.
 */
function ensureChangeable(application: ExamApplication, call: Call) {
  ensure(isOwn(application, call), '该报名信息不存在');
  ensure(application.auditState !== PASSED, '报名已通过，不能修改');
}

const required = {
  examPersonName: '请输入姓名',
  examPersonPhoto: '请上传证件照',
  contactNbr: '请输入联系方式',
  identityCardNbr: '请输入身份证号',
  registrationNumber: '请输入注册号',
  examCourse: '请选择报考科目',
  examPersonEmail: '请输入邮箱',
};

/**
 * Goes by the state the body asks for, not by who sends it; `beforeSave` checks the right
 * afterwards.
 */
const isReview = ({ body }: Call) => [REJECTED, PASSED].some((state) => same(body.auditState, state));

const examApplicationKind = records('/biz/exam/apply', examApplications, {
  noun: '报名信息',
  numbers: ['examId'],
  filters: ['auditState'],
  readOnly: ['userId'],
  // A list that is asked for by a name is the user's own, under whatever names they applied.
  matches: (application, call) =>
    isEmpty(call.body.examPersonName) ? isReadable(application, call) : isOwn(application, call),
  // Date and time are read from the exam, so applications show the new ones when an exam is moved.
  // The pictures belong to the tenant and are the same for all its applications.
  shown: ({ examId, tenantId }, { db }) => {
    const exam = db.find(exams, examId);
    return {
      examDate: exam?.examDate,
      examTime: exam?.examTime,
      examReamk: exam?.examRemark,
      compressFileList: picturesOf(db, tenantId, 'EXAM_FEE_PAYMENT', 'BOOK_FEE_PAYMENT'),
      applyChargePersonWechat: picturesOf(db, tenantId, 'APPLY_CHARGE_PERSON_WECHAT')[0]?.paramValue,
    };
  },
  // `application` holds the values to be saved, `replaced` the stored ones; `replaced` is missing
  // for a new application.
  beforeSave: (application, others, call, replaced) => {
    const exam = ownRecord(exams, application.examId, call, '请选择考试时间');
    // A review needs a stored application: a new one sent with state '4' takes the other branch
    // and starts at '1'.
    if (replaced && isReview(call)) {
      ensureRight(call, 'ExamApplyAudit');
      if (application.auditState === REJECTED) ensureFilled(application, { auditExplain: '请输入审核意见' });
    } else {
      // Checks the stored row, since the owner and state that count are those from before this
      // save.
      if (replaced) ensureChangeable(replaced, call);
      ensureFilled(application, required);
      // Forms offer the days from tomorrow on, and stay open over midnight.
      const isOffered = exam.examDate > timeText().slice(0, 10);
      // Days compare as text, so today's exam is already closed. Whoever keeps the exam they had
      // may still correct their other details after that.
      ensure(isOffered || replaced?.examId === exam.examId, '该场考试已停止报名，请选择其他时间');
      // Set here whatever the body says. An applicant's change therefore sends a rejected
      // application back to waiting and clears the reviewer's explanation.
      Object.assign(application, { userId: call.user.userId, auditState: '1', auditExplain: '' });
    }
    // Rejected applications free their seat. With a limit of 5, five others that aren't rejected
    // make the exam full: a new application, one moved here from another exam or one taken back
    // from rejection is refused, while one that already held its seat here still goes through.
    const taken = others.filter(({ examId, auditState }) => examId === exam.examId && auditState !== REJECTED);
    const isFull = taken.length >= Number(exam.examPeoplesLimit);
    ensure(!isFull || !takesSeat(application, replaced), '该场考试名额已满，请选择其他时间');
  },
  beforeDelete: (application, call) => ensure(isOwn(application, call), '该报名信息不存在'),
});

/**
 * Both reading an application and fetching its ticket pass through here, so the same rule on who
 * may read applies to both.
 */
function readable(call: Call): Stored<ExamApplication> {
  const application = examApplicationKind.get(call);
  ensure(isReadable(application, call), '该报名信息不存在');
  return application;
}

export const examRoutes: Routes = {
  ...examKind.routes,
  ...examApplicationKind.routes,
  'POST /biz/exam/config/examDateList': (call) => {
    const days = ownRows(exams, call).map(({ examDate }) => examDate);
    // Compared as text: without a searchDate every day passes, because '' sorts before any date.
    // Two exams on one day give one entry through the set.
    const offered = days.filter((day) => day >= String(call.body.searchDate ?? ''));
    return [...new Set(offered)].sort().map((examDate) => ({ examDate }));
  },
  'POST /biz/exam/config/getByDateAndTime': (call) => {
    const { examDate, examTime } = call.body;
    const found = ownRows(exams, call).find((exam) => exam.examDate === examDate && exam.examTime === examTime);
    ensure(found, '该时间没有考试');
    return found;
  },
  'POST /biz/exam/apply/get': readable,
  'POST /biz/exam/apply/uploading_image': attachPicture(examApplications, 'examPersonPhoto', ensureChangeable),
  // A ready-made ticket stands for each.
  'POST /biz/generate/pdf/exam_ticket': (call) => {
    // `readable` runs first, so someone without access gets the message for a missing application
    // and doesn't hear whether it has passed.
    ensure(readable(call).auditState === PASSED, '报名通过后才有准考证');
    return `${call.origin}/files/exam-ticket.png`;
  },
};
