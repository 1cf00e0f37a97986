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
  pointConfigValue: number;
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
  rewardPointValue: number;
  rwardPointDesc: string | null;
  gmtCreated?: string;
}
