/*
 * Works out point balances from ledger lines and books points for shared reports. No balance is
 * stored: `ledgerOf` adds a person's lines up anew on each call, and `pointsOf` takes the last
 * sum. A reward's line refers to the reward, whose value and text come before the line's own and
 * so follow later edits.
 */
import { exact } from '../../src/common/numbers';
import type { PointClassDTO, PointConfigDTO, PointRecordDTO } from '../../src/pages/learning/records';
import { same, type Call } from '../core/call';
import type { Db } from '../core/db';
import { ownRows } from '../core/records';
import { ledger, pointRules, rewards, type LedgerLine } from './tables';

const dailyShares = '日报分享';

/**
 * Ids follow the order here: 日报分享 is 1, 合理化建议 is 4. Saved rules hold these ids, so a new class
 * belongs at the end.
 */
export const pointClasses: PointClassDTO[] = [dailyShares, '课程学习', '技能考试', '合理化建议'].map(
  (pointClassName, i) => ({
    pointClassId: i + 1,
    pointClassName,
  }),
);

export const classOf = ({ pointClassId }: PointConfigDTO) =>
  pointClasses.find((one) => same(one.pointClassId, pointClassId));

/** A staff member's lines, oldest first, each with the balance after it. */
export function ledgerOf(db: Db, staffId: unknown): PointRecordDTO[] {
  // Relies on the rows being in the order they were booked: lines of 5, 5 and -20 give the
  // balances 5, 10 and -10.
  let pointBalance = 0;
  const lines = db.rows(ledger).filter((line) => same(line.staffId, staffId));
  return lines.map((line) => {
    const reward = db.find(rewards, line.rewardId);
    const pointValue = Number(reward?.rewardPointValue ?? line.pointValue);
    pointBalance = exact(pointBalance + pointValue);
    return { ...line, pointRewardAlias: reward?.rwardPointDesc ?? line.pointRewardAlias, pointValue, pointBalance };
  });
}

export const pointsOf = (db: Db, staffId: unknown) => ledgerOf(db, staffId).at(-1)?.pointBalance ?? 0;

/** The points of a report's shares go with it. */
export const dropShares = (db: Db, dailyId: number) => db.removeWhere(ledger, (line) => line.dailyId === dailyId);

/** Books the points for the first share of a daily report by the session's user in this way; further ones earn none. */
export function earnByShare(call: Call, dailyId: number, scen: string) {
  const { db, tenantId, user } = call;
  const { staffId } = user;
  if (!staffId) return;
  // Report, way and person count together: the same report shared in another way, or by a
  // colleague, earns again.
  const isBooked = (line: LedgerLine) => line.dailyId === dailyId && line.scen === scen && line.staffId === staffId;
  const rules = ownRows(pointRules, call).sort((a, b) => Number(a.pointConfigSort) - Number(b.pointConfigSort));
  // Of several rules for shares, the one with the lowest pointConfigSort counts. Without one
  // nothing is booked, so a later share can still earn once there is a rule.
  const rule = rules.find((one) => classOf(one)?.pointClassName === dailyShares);
  if (!rule || db.rows(ledger).some(isBooked)) return;
  const { pointConfigId, pointConfigAlias } = rule;
  // The value is copied into the line, so changing the rule later leaves points already earned as
  // they are.
  const pointValue = Number(rule.pointConfigValue);
  db.add(ledger, tenantId, { staffId, pointConfigId, pointConfigAlias, pointValue, dailyId, scen });
}
