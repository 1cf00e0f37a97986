export interface CourseLevelDTO {
  courseLevelCode: string;
  courseLevelName: string;
}

export interface CourseDTO {
  courseId: number;
  courseName: string;
  courseSort: number | string;
  /** The code of the job level that a digital course is for. */
  courseLevel: string | null;
  courseLevelName?: string;
  /** "D" digital course, "T" training course. */
  scene: 'D' | 'T';
}

/** A course's document; the app only shows it. */
export interface DocumentDTO {
  documentId: number;
  documentName: string;
  courseId: number;
  courseName?: string;
  courseLevelName?: string;
  /** Who created it. */
  userId: number;
  userName?: string;
  documentAccessPath?: string | null;
  gmtCreated?: string;
}

export interface CourseVideoDTO {
  videoId: number;
  videoTitle: string;
  videoUrl: string;
  /** The address of the poster. */
  videoImage: string;
  videoDesc: string;
  courseName: string;
  courseLevelName: string;
  gmtCreated?: string;
}

/** What one user achieved in one course. */
export interface ScoreDTO {
  /** Null for a member of a department who has no score yet. */
  scoreId: number | null;
  courseId: number;
  courseName?: string;
  courseLevelName?: string;
  userId: number;
  staffName?: string;
  score: number | string | null;
  /** Tells the members of a department apart. */
  jobUserId?: number;
}

/** One lesson of a training course, for one class: a department. */
export interface CourseSchedulingDTO {
  schedulingId: number;
  courseId: number;
  courseName?: string;
  courseSketch: string;
  departmentId: number;
  departmentName?: string;
  teachingTeacher: string;
  teachingDate: string;
  /** Start and end, joined by " - "; one of them can be missing. */
  teachingTime: string;
  teachingClassroom: string;
}

/** What kinds of deeds earn points. */
export interface PointClassDTO {
  pointClassId: number;
  pointClassName: string;
}

/** How many points a deed of its class is worth. */
export interface PointConfigDTO {
  pointConfigId: number;
  pointClassId: number;
  pointClassName?: string;
  pointConfigAlias: string;
  pointConfigValue: number | string;
  pointConfigSort: number | string | null;
}

/** A line of a staff member's ledger. */
export interface PointRecordDTO {
  recordId: number;
  staffId: number;
  /** The rule that the line stems from, if any. */
  pointConfigId: number | null;
  pointConfigAlias: string | null;
  /** What the line is for where it stems from no rule. */
  pointRewardAlias: string | null;
  /** Above 0 earned, otherwise spent. */
  pointValue: number;
  /** What the member had after this line. */
  pointBalance: number;
  gmtCreated?: string;
}

/** Points awarded by hand. */
export interface PointRewardDTO {
  rewardId: number;
  staffId: number;
  userId: number;
  staffName?: string;
  rewardPointValue: number | string;
  rwardPointDesc: string | null;
  gmtCreated?: string;
}

/** What points can be exchanged for. */
export interface PointExchangeConfigDTO {
  exchangeConfigId: number;
  exchangeGoodsName: string;
  /** The picture's stored name. */
  exchangeGoodsImage: string | null;
  exchangePointValue: number | string;
  exchangeGoodsSort: number | string | null;
}

/** A day and time at which an exam is held. */
export interface ExamConfigDTO {
  examId: number;
  examDate: string;
  examTime: string;
  /** How many can sit the exam. */
  examPeoplesLimit: number | string;
  examRemark: string | null;
  examSort: number | string | null;
}

/** An application for an exam session. */
export interface ExamApplyDTO {
  applyId: number;
  examId: number;
  /** The session's day, time and notes. */
  examDate?: string;
  examTime?: string;
  examReamk?: string | null;
  examPersonName: string;
  /** The photo's stored name. */
  examPersonPhoto: string;
  contactNbr: string;
  identityCardNbr: string;
  birthAte: string | null;
  registrationNumber: string;
  examCourse: string;
  examPersonEmail: string;
  /** "N" when someone from outside applied. */
  internalFlag: 'Y' | 'N';
  /** "1" waits, "3" is rejected, "4" has passed. */
  auditState: string;
  auditExplain: string | null;
  /** The pictures by which the fee is paid. */
  compressFileList?: { paramValue: string }[] | null;
  /** The stored name of the picture that leads to the person in charge. */
  applyChargePersonWechat?: string | null;
}

/** What someone left on the contact page. */
export interface PortalInfoDTO {
  userName: string;
  tel: string;
  remark: string | null;
  gmtCreated: string;
}
