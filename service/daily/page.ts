/*
 * Renders one daily report as a web page of labelled lines, for the report named by dailyId in the
 * query. An unknown report and one that isn't shared both give undefined, so the caller can't tell
 * them apart.
 */
import { nameNow } from '../account/accounts';
import type { Db } from '../core/db';
import { factLines, webPage } from '../core/webPage';
import { isShared } from './facts';
import { dailies } from './tables';

export function dailyPage(db: Db, query: URLSearchParams) {
  const daily = db.find(dailies, query.get('dailyId'));
  if (!daily || !isShared(db, daily.dailyId)) return undefined;
  const about = factLines([
    ['提交人', nameNow(db, daily.userId, daily.userName)],
    ['提交日期', daily.dailyDate],
    ['完成的工作', daily.finishedWork],
    ['工作计划', daily.workPlan],
    ['未完成工作', daily.unfinishedWork],
    ['需协调工作', daily.requiresCoordinationWork],
  ]);
  return webPage('学习总结和计划', about);
}
