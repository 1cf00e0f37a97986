import { labelOf } from '../../src/common/text';
import { results, type Claim } from '../../src/pages/sales/records';
import { nameNow } from '../account/accounts';
import { isEmpty, type Call } from '../core/call';
import type { Db } from '../core/db';
import { timeText } from '../core/time';
import { opportunities, stages, type Lead, type Stage } from './tables';

export type StageType = Stage['operateType'];

export const stageNames: Record<StageType, string> = { A: '审核', T: '电邀', V: '拜访' };

/** The stages of a lead's road in their order. */
export const stageTypes: StageType[] = ['A', 'T', 'V'];

export const stageOf = (db: Db, leadId: number, type: StageType) =>
  db.rows(stages).find((stage) => stage.leadId === leadId && stage.operateType === type);

export const stageBefore = (db: Db, leadId: number, type: StageType) =>
  stageOf(db, leadId, stageTypes[stageTypes.indexOf(type) - 1]);

export const opportunityOf = (db: Db, leadId: number) => db.rows(opportunities).find((one) => one.leadId === leadId);

/** What a stage has led to: the name of the next one, or an opportunity. */
export function nextOf(db: Db, { leadId, operateType }: Stage) {
  const next = stageTypes[stageTypes.indexOf(operateType) + 1];
  if (!next) return opportunityOf(db, leadId) && '有商机';
  return stageOf(db, leadId, next) && stageNames[next];
}

export const nameOfResult = (stage?: Stage) => labelOf(results, stage?.operateResult);

/** Whose a lead's stage is unless someone claims it: who brought the lead there. */
export const ownerOf = (db: Db, { leadId, userId }: Lead, type: StageType) =>
  type === 'A' ? userId : stageBefore(db, leadId, type)?.userId;

/** Others may claim a stage that has ended the road. */
export const canClaim = (lead: Lead, type: StageType, { db, user }: Call) => {
  const result = stageOf(db, lead.leadId, type)?.operateResult;
  return (result === 'W' || result === 'G') && ownerOf(db, lead, type) !== user.userId;
};

/** Whether a stage is done, not yet done, or waits for the user's claim, whichever a list asks for. */
export function isAsked(asked: unknown, lead: Lead, type: StageType, call: Call) {
  if (isEmpty(asked)) return true;
  if (asked === 'D') return canClaim(lead, type, call);
  return (asked === 'Y') === !!stageOf(call.db, lead.leadId, type)?.operateResult;
}

export const claimOf = (db: Db, claimed?: Claim): Claim => ({
  claimUserId: claimed?.claimUserId ?? null,
  claimUserName: nameNow(db, claimed?.claimUserId, claimed?.claimUserName ?? null),
  claimTime: claimed?.claimTime ?? null,
});

export const claimBy = ({ user }: Call): Claim => ({
  claimUserId: user.userId,
  claimUserName: user.userName,
  claimTime: timeText(),
});

/** What every form asks for. */
export const contactNeeded = {
  contactPerson: '请输入联系人',
  jobTitle: '请输入职务',
  contactTel: '请输入联系电话',
};
