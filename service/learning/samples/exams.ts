/*
 * Builds the college's sample exams and the applications for them. Exams are placed relative to
 * today: 1 to 6 lie 7, 4 and 1 days back, two on each day, 7 and 8 are 2 days ahead, and 18 is the
 * last, 17 days ahead. Applications name exams by id, so a change to the dates or the number of
 * exams also changes which applications are for past ones.
 */
import type { ExamApplyDTO, ExamConfigDTO } from '../../../src/pages/learning/records';
import type { Sample } from '../../core/db';
import { daysAgo } from '../../core/time';
import { sampleStudents } from '../../organisation/samples/staff';
import { college } from '../../organisation/samples/tenants';

const times = ['10:00-12:00', '14:00-16:00'];

/** Two on every third day, from the last week on. */
export const sampleExams = (): Sample<ExamConfigDTO>[] =>
  Array.from({ length: 18 }, (_, i) => ({
    examId: i + 1,
    tenantId: college,
    examDate: daysAgo(7 - Math.trunc(i / 2) * 3),
    examTime: times[i % 2],
    examPeoplesLimit: 5,
    examRemark: i % 3 ? '请携带身份证，提前 30 分钟到场。' : '',
    examSort: i * 10,
  }));

const courses = ['F1', 'F2', 'F3', 'F4'];

/** All sat an exam last week; for the next ones some have passed, some wait, some were rejected. */
const applicants = () => {
  const students = sampleStudents().map(({ staffName }, i) => ({
    userId: 10 + i,
    examPersonName: staffName,
    contactNbr: String(13900000302 + i),
    internalFlag: 'N' as const,
  }));
  const teacher = { userId: 4, examPersonName: '林婉清', contactNbr: '13900000301', internalFlag: 'Y' as const };
  // The first round is spread over exams 1 to 4, which are past, and has passed throughout. The
  // second leaves out the first student, is spread over exams 7 to 14, which are ahead, and takes
  // the states '4', '1', '3' in turn.
  return [
    ...students.map((student, i) => ({ ...student, examId: 1 + (i % 4), auditState: '4' })),
    ...students.slice(1).map((student, i) => ({ ...student, examId: 7 + (i % 8), auditState: ['4', '1', '3'][i % 3] })),
    { ...teacher, examId: 8, auditState: '1' },
  ];
};

export const sampleApplications = (): Sample<ExamApplyDTO & { userId: number }>[] =>
  applicants().map((applicant, i) => {
    // The remainder keeps the month between 1 and 9, so it fits behind the fixed 0: userId 10
    // gives 02. identityCardNbr repeats the same digits without the dashes.
    const birthAte = `2005-0${1 + (applicant.userId % 9)}-12`;
    return {
      applyId: i + 1,
      tenantId: college,
      ...applicant,
      examPersonPhoto: 'portrait.png',
      birthAte,
      identityCardNbr: `330000${birthAte.replaceAll('-', '')}0${10 + applicant.userId}X`,
      registrationNumber: String(2024000 + applicant.userId),
      examCourse: courses[i % courses.length],
      examPersonEmail: `exam${applicant.userId}@example.com`,
      auditExplain: applicant.auditState === '3' ? '证件照不清晰，请重新上传' : '',
    };
  });
