/*
 * Serves users' own suggestions through the generic records, with checks before a save.
 */
import { ensure, ensureFilled, isEmpty } from '../core/call';
import { records } from '../core/records';
import { feedback } from './tables';

export const feedbackKind = records('/biz/suggest/feedback', feedback, {
  noun: '反馈',
  owner: 'userId',
  readOnly: ['reply'],
  // Compares prefixes, so a day without a time finds everything created on it.
  matches: ({ gmtCreated }, { body }) => isEmpty(body.qryStartTime) || gmtCreated.startsWith(String(body.qryStartTime)),
  beforeSave: (suggestion) => {
    ensureFilled(suggestion, { feedbackContent: '请输入意见反馈' });
    ensure(!suggestion.reply, '该反馈已回复，不能修改');
  },
});
