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
