/** What a member of staff did on one day. */
export interface DailyDTO {
  dailyId: number;
  userId: number;
  userName: string;
  dailyDate: string;
  finishedWork: string;
  unfinishedWork: string;
  requiresCoordinationWork: string;
  workPlan: string;
  /** "0AA" submitted, "0BB" a draft. */
  dailyState: string;
  /** Null until a reviewer gave one; 0 is a score. */
  auditScore: number | string | null;
  /** 无 stands for none. */
  auditOpinion: string | null;
  auditOperator: string | null;
  auditTime: string | null;
  messageNum?: number;
  gmtCreated: string;
}

/** A report that a reviewer scores or has scored. */
export interface DailyAuditTaskDTO {
  taskId: number;
  dailyId: number;
  auditScore: number | string | null;
  zqDailyDTO: DailyDTO | null;
}

/** A message on a report, or an answer to one. */
export interface MessageBoardDTO {
  messageId: number;
  messageFkType: 'D';
  messageFkId: number;
  parentMessageId: number | null;
  messageContent: string;
  operatorName: string;
  messageNum: number;
  gmtCreated: string;
}

/** A result that someone tells the others of, or keeps. */
export interface HarvestDTO {
  harvestId: number;
  userId: number;
  userName: string;
  harvestTitle: string;
  harvestContent: string;
  /** "Y" everyone, "N" the author alone. */
  visible: string;
  /** "0AA" submitted, "0BB" a draft. */
  harvestState: string;
  /** 1 for an excellent one. */
  score: number | null;
  scoreOperator: string | null;
  scoreTime: string | null;
  auditScore: number | null;
  auditOpinion: string | null;
  auditOperator: string | null;
  auditTime: string | null;
  messageNum?: number;
  gmtCreated: string;
}

/** A comment on a post, or an answer to one. */
export interface HarvestDiscussDTO {
  discussId: number;
  harvestId: number;
  parentDiscussId: number | null;
  discussContent: string;
  discussOperatorName: string;
  messageNum: number;
  gmtCreated: string;
}

/** Tells a user of something that concerns them, with the record that it is about. */
export interface MessageRemindDTO {
  messageId: number;
  /** A task, a score, a comment, a message, or an excellent post. */
  messageFkType: string;
  /** "0" unread, "1" read. */
  messageFlag: string;
  gmtCreated: string;
  zqDailyAuditTaskDTO?: DailyAuditTaskDTO | null;
  zqDailyDTO?: DailyDTO | null;
  zqHarvestDiscussDTO?: HarvestDiscussDTO | null;
  portalMessageBoardDTO?: MessageBoardDTO | null;
  zqHarvestDTO?: HarvestDTO | null;
}

/** That a user has shared a page in one way: "1" to everyone, "0" to a friend. */
export interface ShareRecordDTO {
  shareId: number;
  shareAddr: string;
  userId: number;
  shareScen: string;
}
