/** A user's suggestion to the operators of the service. */
export interface SuggestFeedbackDTO {
  feedbackId: number;
  feedbackContent: string;
  userId: number;
  /** Missing while nobody answered. */
  reply?: string | null;
  gmtCreated?: string;
  gmtModified?: string;
}

/** Who logged in last on this phone, and the look of their tenant's login screen. */
export interface LatestLoginRecord {
  userCode: string;
  tenantAbbreviation?: string | null;
  tenantLogo?: string | null;
  tenantLoginBackground?: string | null;
  tenantStyleTitle?: string | null;
}
