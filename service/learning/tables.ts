/*
 * Ties each kind of learning record to the field that holds its id and to its sample rows. The
 * type given to Table decides which fields a stored row has. Where that shape differs from the DTO
 * of the pages, a type declared just before the table adds or drops fields.
 */
import type {
  CourseDTO,
  CourseSchedulingDTO,
  CourseVideoDTO,
  DocumentDTO,
  ExamApplyDTO,
  ExamConfigDTO,
  PointConfigDTO,
  PointExchangeConfigDTO,
  PointRecordDTO,
  PointRewardDTO,
  PortalInfoDTO,
  ScoreDTO,
} from '../../src/pages/learning/records';
import type { Table } from '../core/db';
import { sampleContactForms } from './samples/contactForms';
import { sampleCourses, sampleDocuments, sampleFilms, sampleLessons, sampleScores } from './samples/courses';
import { sampleApplications, sampleExams } from './samples/exams';
import { sampleGoods, sampleLedger, samplePointRules, sampleRewards } from './samples/points';

/** Names the document on its page. */
export type CourseDocument = DocumentDTO & { documentCode: string };

/**
 * Takes only the title and description from CourseVideoDTO. Both ids are required numbers, so a
 * film belongs to exactly one course.
 */
export type Film = Pick<CourseVideoDTO, 'videoTitle' | 'videoDesc'> & { videoId: number; courseId: number };

export const courses: Table<CourseDTO> = { id: 'courseId', sample: sampleCourses };
export const documents: Table<CourseDocument> = { id: 'documentId', sample: sampleDocuments };
export const films: Table<Film> = { id: 'videoId', sample: sampleFilms };
export const scores: Table<ScoreDTO> = { id: 'scoreId', sample: sampleScores };
export const lessons: Table<CourseSchedulingDTO> = { id: 'schedulingId', sample: sampleLessons };
export const exams: Table<ExamConfigDTO> = { id: 'examId', sample: sampleExams };

/**
 * Requires a userId on top of what the DTO has.
 */
export type ExamApplication = ExamApplyDTO & { userId: number };

export const examApplications: Table<ExamApplication> = { id: 'applyId', sample: sampleApplications };
export const pointRules: Table<PointConfigDTO> = { id: 'pointConfigId', sample: samplePointRules };

/** A line as it is kept: one for a reward has its words and value from there. */
export interface LedgerLine extends Omit<PointRecordDTO, 'pointValue' | 'pointBalance' | 'gmtCreated'> {
  rewardId: number | null;
  /**
   * Null is allowed because a line for a reward takes its value from the reward. The DTO's
   * pointBalance is dropped without a replacement, so a balance is not part of a kept line.
   */
  pointValue: number | null;
  /** The daily report whose share earned the points, and the way it was shared. */
  dailyId: number | null;
  scen: string | null;
}

export const ledger: Table<LedgerLine> = { id: 'recordId', sample: sampleLedger };
export const rewards: Table<PointRewardDTO> = { id: 'rewardId', sample: sampleRewards };
export const goods: Table<PointExchangeConfigDTO> = { id: 'exchangeConfigId', sample: sampleGoods };

/**
 * Leaves out gmtCreated and adds infoId, which the table of contact forms uses as its id.
 */
export type ContactForm = Omit<PortalInfoDTO, 'gmtCreated'> & { infoId: number };

export const contactForms: Table<ContactForm> = { id: 'infoId', sample: sampleContactForms };
