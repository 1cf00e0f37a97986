/*
 * Serves sales opportunities and the progress entries written on them. An opportunity grows out of
 * a lead whose visit ended in 'F' and belongs to its finder; once closed with 'C', someone else
 * may claim it and becomes its holder. `ensureHolder` guards changes, deletion and new progress
 * alike, so a claim moves all these rights at once.
 */
import { contactOf, type SaleOpportunityDTO } from '../../src/pages/sales/records';
import { nameNow } from '../account/accounts';
import { ensure, ensureFilled, isEmpty, type Call, type Routes } from '../core/call';
import { ownRecord, records } from '../core/records';
import { isSince } from '../core/time';
import { claimBy, claimOf, contactNeeded, opportunityOf, stageOf } from './facts';
import { leads, opportunities, progress } from './tables';

const path = '/biz/sale/opportunity';

/** Who found an opportunity looks after it until someone claims it. */
function ensureHolder({ userId, claimUserId }: SaleOpportunityDTO, { user }: Call) {
  // The claimer takes the finder's place entirely: found by user 2 and claimed by user 6, it
  // passes for 6 and fails for 2.
  ensure((claimUserId ?? userId) === user.userId, '该商机由他人负责');
}

/**
 * One claim is the limit, since `claimUserId` is never cleared here, and finders can't claim their
 * own.
 */
const canClaim = ({ resultFlag, userId, claimUserId }: SaleOpportunityDTO, { user }: Call) =>
  resultFlag === 'C' && !claimUserId && userId !== user.userId;

/** A new one begins with whom the visit met. */
function begin(opportunity: SaleOpportunityDTO, call: Call) {
  const { db, user } = call;
  const { leadId, customerName } = ownRecord(leads, opportunity.leadId, call, '请选择客户');
  const visit = stageOf(db, leadId, 'V');
  // A visit that is missing, claimed without a result or ended otherwise stops here.
  ensure(visit?.operateResult === 'F', '该客户还没有拜访跟进');
  ensure(!opportunityOf(db, leadId), '该客户已有商机');
  const { userId, userName } = user;
  // Written over whatever the request held, so a new opportunity starts as 'F' with its customer
  // and contact taken from the lead and the visit.
  Object.assign(opportunity, { customerName, ...contactOf(visit), resultFlag: 'F', userId, userName });
}

export const opportunityKind = records(path, opportunities, {
  noun: '商机',
  numbers: ['leadId'],
  filters: ['leadId'],
  readOnly: [
    ...(['userId', 'userName', 'claimUserId', 'claimUserName', 'claimTime'] as const),
    ...(['customerName', 'contactPerson', 'jobTitle', 'contactTel'] as const),
  ],
  search: ['customerName', 'userName'],
  matches: (opportunity, call) => {
    const { resultFlag, gmtCreated } = call.body;
    if (!isSince(opportunity.gmtCreated, gmtCreated)) return false;
    // 'D' asks for what the user can claim and is no state that a save accepts, so it must be
    // handled before the plain comparison.
    if (resultFlag === 'D') return canClaim(opportunity, call);
    return isEmpty(resultFlag) || opportunity.resultFlag === resultFlag;
  },
  shown: (opportunity, { db }) => ({
    userName: nameNow(db, opportunity.userId, opportunity.userName),
    ...claimOf(db, opportunity),
  }),
  beforeSave: (opportunity, _, call, replaced) => {
    ensureFilled(opportunity, { opportunityName: '请输入商机名称' });
    if (!replaced) return begin(opportunity, call);
    // Looks at the stored record, which still tells the true holder.
    ensureHolder(replaced, call);
    // `leadId` has to be accepted for a new record, so it isn't read-only; putting the old one
    // back keeps an opportunity from moving to another lead.
    opportunity.leadId = replaced.leadId;
    ensure(opportunity.resultFlag === 'F' || opportunity.resultFlag === 'C', '商机状态不正确');
  },
  beforeDelete: ensureHolder,
  // Entries have no meaning without their opportunity, so they go with it.
  afterDelete: ({ opportunityId }, { db }) =>
    db.removeWhere(progress, (entry) => entry.opportunityId === opportunityId),
});

export const progressKind = records(`${path}/track`, progress, {
  noun: '进展',
  numbers: ['opportunityId'],
  filters: ['opportunityId'],
  sort: 'trackId',
  shown: ({ userId, userName }, { db }) => ({ userName: nameNow(db, userId, userName) }),
  beforeSave: (entry, _, call) => {
    ensureFilled(entry, { ...contactNeeded, trackExplain: '请输入进展说明' });
    // The holder at this moment writes the entry: after a claim the finder can't add more, though
    // older entries keep the finder's name.
    ensureHolder(ownRecord(opportunities, entry.opportunityId, call, '该商机不存在'), call);
    Object.assign(entry, { userId: call.user.userId, userName: call.user.userName });
  },
});

function claim(call: Call) {
  const opportunity = ownRecord(opportunities, call.body.opportunityId, call, '该商机不存在');
  // Checked before the change, because a second claim would otherwise replace the first. The state
  // stays 'C' until the new holder changes it.
  ensure(canClaim(opportunity, call), '该商机已不能认领');
  call.db.change(opportunities, opportunity, claimBy(call));
  return true;
}

export const opportunityRoutes: Routes = {
  ...opportunityKind.routes,
  [`POST ${path}/opportunityClaim`]: claim,
  // Entries are only added.
  [`POST ${path}/track/list`]: progressKind.list,
  [`POST ${path}/track/add`]: progressKind.add,
};
