/*
 * Serves the sales leads: their list and changes through `leadKind`, and the full story of one
 * lead through `detailOf`. A lead's audit state isn't stored with it but read from its 'A' stage
 * each time it is shown or filtered.
 */
import { nameNow } from '../account/accounts';
import { ensure, ensureFilled, type Call, type Routes } from '../core/call';
import { allRows, records } from '../core/records';
import { isSince } from '../core/time';
import { claimOf, contactNeeded, isAsked, nameOfResult, stageOf, type StageType } from './facts';
import { opportunityKind, progressKind } from './opportunities';
import { stageKind } from './stages';
import { leads, type Lead } from './tables';

/** Until its audit begins a lead is its finder's to change. */
function ensureOwn({ leadId, userId }: Lead, { db, user }: Call) {
  ensure(userId === user.userId, '只能修改自己的线索');
  // An audit that is claimed but has no result yet blocks changes too, although `auditFlag` still
  // says 'N' for it.
  ensure(!stageOf(db, leadId, 'A'), '该线索已审核，不能修改');
}

const leadKind = records('/biz/customer/lead', leads, {
  noun: '线索',
  readOnly: ['userId', 'userName'],
  search: ['customerName', 'userName'],
  // An empty `auditFlag` lets all leads through, and 'D' keeps those whose audit the user may
  // claim.
  matches: (lead, call) =>
    isSince(lead.gmtCreated, call.body.gmtCreated) && isAsked(call.body.auditFlag, lead, 'A', call),
  shown: ({ leadId, userId, userName }, { db, user }) => {
    const audit = stageOf(db, leadId, 'A');
    return {
      userName: nameNow(db, userId, userName),
      userFlag: userId === user.userId ? 'Y' : 'N',
      auditFlag: audit?.operateResult ? 'Y' : 'N',
      auditResult: nameOfResult(audit),
      ...claimOf(db, audit),
    };
  },
  beforeSave: (lead, _, call, replaced) => {
    ensureFilled(lead, { customerName: '请输入客户名称', ...contactNeeded });
    // Ownership is checked on the stored lead, not on the values sent. A new lead belongs to
    // whoever adds it.
    if (replaced) ensureOwn(replaced, call);
    else Object.assign(lead, { userId: call.user.userId, userName: call.user.userName });
  },
  beforeDelete: ensureOwn,
});

/** The whole road of one lead. */
function detailOf(call: Call) {
  const lead = leadKind.get(call);
  const { leadId } = lead;
  // A claimed stage has no result to tell of yet.
  const stages = (operateType: StageType) =>
    allRows(stageKind.list, call, { operateType }).filter(({ operateResult }) => operateResult);
  // `begin` refuses a second opportunity for a lead, so one is the most to expect here.
  const opportunities = allRows(opportunityKind.list, call, { leadId });
  return {
    customerName: lead.customerName,
    customerLeadDTOList: [lead],
    auditLeadOperateDTOList: stages('A'),
    telLeadOperateDTOList: stages('T'),
    visitLeadOperateDTOList: stages('V'),
    slSaleOpportunityDTOList: opportunities.map((opportunity) => ({
      ...opportunity,
      slSaleOpportunityTrackDTOList: allRows(progressKind.list, call, { opportunityId: opportunity.opportunityId }),
    })),
  };
}

export const leadRoutes: Routes = { ...leadKind.routes, 'POST /biz/customer/lead/detail': detailOf };
