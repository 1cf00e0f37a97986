/*
 * Serves the stages of a lead: listing, adding and modifying them, and claiming one. A save passes
 * through `beforeSave`, which checks the fields, lets `ensureOpen` decide whether this user may
 * save this stage now, and makes the user its owner. A claim empties `operateResult` in the stored
 * row, and the next modify takes that empty result as the sign of a fresh one.
 */
import { nameNow } from '../account/accounts';
import { ensure, ensureFilled, type Call, type Routes } from '../core/call';
import { ownRecord, records } from '../core/records';
import { isSince, timeText } from '../core/time';
import {
  canClaim,
  claimBy,
  claimOf,
  contactNeeded,
  isAsked,
  nameOfResult,
  nextOf,
  opportunityOf,
  ownerOf,
  stageBefore,
  stageNames,
  stageOf,
  stageTypes,
  type StageType,
} from './facts';
import { leads, stages, type Stage } from './tables';

const path = '/biz/lead/operate';

const entered = ['contactPerson', 'jobTitle', 'contactTel', 'operateResult', 'operateOpinion'] as const;
/**
 * Null, undefined and '' count as equal here, so a field stored as null matches the empty text of
 * a form.
 */
const isSame = (one: Stage, other: Stage) => entered.every((key) => (one[key] ?? '') === (other[key] ?? ''));

/** Refuses what the phone offers no longer, where its rows or dialog are old. */
function ensureOpen(stage: Stage, call: Call, replaced?: Stage) {
  const { leadId, operateType } = stage;
  const { db, user } = call;
  const name = stageNames[operateType];
  const lead = ownRecord(leads, leadId, call, '该线索不存在');
  if (replaced) {
    // An edit passes while the result is 跟进 or has no name, as after a claim, and while `nextOf`
    // finds nothing that followed.
    const end = nameOfResult(replaced);
    const next = nextOf(db, replaced);
    ensure(end === '跟进' || !end, `已${end}，不可编辑`);
    ensure(!next, `已${next}，不可编辑`);
  } else {
    // Type 'A' opens the chain. Any other type needs the stage before it stored with 'F', so a
    // missing one refuses the save too.
    const isReached = operateType === 'A' || stageBefore(db, leadId, operateType)?.operateResult === 'F';
    ensure(isReached, `该线索还不能${name}`);
    ensure(!stageOf(db, leadId, operateType), `该线索已${name}`);
  }
  // An edit goes by the owner stored in the row, so after a claim it is the claimer who may save;
  // a new stage goes by `ownerOf`.
  const holder = replaced ? replaced.userId : ownerOf(db, lead, operateType);
  ensure(holder === user.userId, `该线索的${name}由他人负责`);
}

export const stageKind = records(path, stages, {
  noun: '记录',
  numbers: ['leadId'],
  filters: ['leadId', 'operateType', 'operateResult'],
  readOnly: ['userId', 'userName', 'claimUserId', 'claimUserName', 'claimTime'],
  search: ['customerName', 'userName'],
  matches: (stage, call) => {
    const { db, body } = call;
    const lead = db.find(leads, stage.leadId)!;
    return (
      isSince(stage.gmtCreated, body.gmtCreated) &&
      isAsked(body.isTel, lead, 'T', call) &&
      isAsked(body.isVisit, lead, 'V', call) &&
      !(body.display === 'Y' && opportunityOf(db, stage.leadId))
    );
  },
  shown: (stage, { db }) => {
    const { leadId, operateType, operateOpinion } = stage;
    const [call, visit] = [stageOf(db, leadId, 'T'), stageOf(db, leadId, 'V')];
    return {
      customerName: db.find(leads, leadId)?.customerName,
      userName: nameNow(db, stage.userId, stage.userName),
      operateResultName: nameOfResult(stage),
      ...(operateType === 'A' && {
        auditOpinion: operateOpinion,
        telOperateResult: nameOfResult(call),
        telOperateOpinion: call?.operateOpinion,
      }),
      ...(operateType === 'T' && {
        visitOperateResult: nameOfResult(visit),
        visitOperateOpinion: visit?.operateOpinion,
      }),
      // Lists show a stage for the sake of the next one.
      ...claimOf(db, { A: call, T: visit, V: undefined }[operateType]),
    };
  },
  beforeSave: (stage, _, call, replaced) => {
    // Lead and type come from the stored row, whatever was sent, so a modify cannot move a stage.
    // This has to precede the checks below, which read `operateType`.
    if (replaced) Object.assign(stage, { leadId: replaced.leadId, operateType: replaced.operateType });
    ensureFilled(stage, { ...contactNeeded, operateResult: '请选择拜访结果' });
    ensure(stageTypes.includes(stage.operateType) && nameOfResult(stage), '结果不正确');
    // A dialog that was locked sends what it loaded.
    if (replaced && isSame(stage, replaced)) return;
    ensureOpen(stage, call, replaced);
    const { userId, userName } = call.user;
    // For an edit, `ensureOpen` has already required the stored owner to be this user, so
    // ownership only changes hands through a claim.
    Object.assign(stage, { userId, userName });
    // After a claim this is a new result.
    if (replaced && !replaced.operateResult) Object.assign(stage, { gmtCreated: timeText() });
  },
});

/** Whoever claims a stage takes it over, to record another result. */
const claim = (type: StageType) => (call: Call) => {
  const { db, body, user } = call;
  const lead = ownRecord(leads, body.leadId, call, '该线索不存在');
  ensure(canClaim(lead, type, call), `该线索的${stageNames[type]}已不能认领`);
  const { userId, userName } = user;
  // The row and its id stay, so the lead keeps one stage of this type. The empty result reopens it
  // for edits, and the new `userId` lets the claimer make them.
  db.change(stages, stageOf(db, lead.leadId, type)!, { operateResult: null, userId, userName, ...claimBy(call) });
  return true;
};

// Nobody deletes a stage.
export const stageRoutes: Routes = {
  [`POST ${path}/list`]: stageKind.list,
  [`POST ${path}/getList`]: stageKind.list,
  [`POST ${path}/add`]: stageKind.add,
  [`POST ${path}/modify`]: stageKind.modify,
  [`POST ${path}/auditClaim`]: claim('A'),
  [`POST ${path}/telClaim`]: claim('T'),
  [`POST ${path}/visitClaim`]: claim('V'),
};
