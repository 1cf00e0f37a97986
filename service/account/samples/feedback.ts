/*
 * Supplies the first feedback rows, numbered from 1 in the order of the list.
 */
import type { SuggestFeedbackDTO } from '../../../src/pages/account/records';
import type { Sample } from '../../core/db';
import { hoursAgo } from '../../core/time';
import { brickPlant } from '../../organisation/samples/tenants';

const feedback: [content: string, reply?: string][] = [
  ['希望列表可以按车间筛选。', '您好，该功能已列入计划，感谢您的建议。'],
  ['夜班时屏幕太亮，能否调暗一些？'],
];

/**
 * Only an answered entry gets a gmtModified; the other stays open, as feedbackKind refuses changes
 * after a reply.
 */
export const sampleFeedback = (): Sample<SuggestFeedbackDTO>[] =>
  feedback.map(([feedbackContent, reply], i) => ({
    feedbackId: i + 1,
    tenantId: brickPlant,
    userId: 2,
    feedbackContent,
    reply,
    gmtModified: reply && hoursAgo(1),
  }));
