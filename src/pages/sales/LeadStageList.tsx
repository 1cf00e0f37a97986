/*
 * One list screen serves three routes: the route's name picks an entry of leadStages, which
 * supplies the paths, keys, texts and fixed filters. The result button first asks the server for
 * the stage's own record, then opens a dialog that modifies that record or, when there is none,
 * adds one. A second request, sent once the dialog is open, either locks it because a later step
 * exists or fills in a contact for a new entry. Who sees which button depends on the submitter,
 * the claimant and whether the result has ended the road.
 */
import {
  Card,
  ChipField,
  constants,
  EntryDialog,
  isSame,
  Line,
  RowButton,
  rowsOf,
  TextField,
  type PageResult,
} from '../../common';
import { contactChecks, ContactFields, ContactLines } from './Contacts';
import { LeadDetailButton } from './LeadPipelineDetailView';
import { leadStages } from './leadStages';
import { PipelineListBase } from './PipelineListBase';
import { contactOf, results, type Contact, type LeadOperateDTO, type LeadStepRow } from './records';
import { ResultBadge } from './ResultBadge';

/**
 * Keyed by the name of a result, not its code. 跟进 has no entry and so leaves a stage editable,
 * while 放弃 gives 已放弃，不可编辑.
 */
const locks: { [result: string]: string } = { 放弃: '已放弃，不可编辑', 入库: '已入库，不可编辑' };
const lockOf = (result?: string | null) => locks[result ?? ''];

/**
 * Built anew for each dialog, with 跟进 (F) chosen beforehand. It has no result name, and a new
 * entry isn't checked for a lock.
 */
const newStage = () => ({
  operateId: '',
  userId: constants.loginUser?.userId,
  contactPerson: '',
  jobTitle: '',
  contactTel: '',
  operateResult: 'F',
  operateOpinion: '',
});

/** Leads that wait for one stage of their road or have it behind them; the route tells which. */
class LeadStageList extends PipelineListBase<LeadStepRow> {
  /**
   * Must stay above the fields below, which read it while the instance is being built.
   */
  private stage = leadStages[this.props.route.name];
  override title = this.stage.title;
  override idKey = this.stage.idKey;
  override path = this.stage.path;
  override stateKey = this.stage.stateKey;
  override states = [
    { value: 'Y', label: `已${this.stage.name}` },
    { value: 'N', label: `未${this.stage.name}` },
    { value: 'D', label: '待认领' },
  ];
  override hint = `客户名称/${this.stage.submitted}人`;

  override initialFilters() {
    // Reads the table directly: the fields of this class are set only after the base constructor
    // has run, so this.stage would be undefined in a call from there.
    return { ...super.initialFilters(), searchKeyWord: leadStages[this.props.route.name].keyword };
  }

  override requestFilters() {
    // With 未电邀 chosen, the phone list asks for operateType A, operateResult F and isTel N: audits
    // that lead on and have no invitation yet.
    return { ...this.stage.fixed, ...super.requestFilters() };
  }

  private resultOf(row: LeadStepRow) {
    // An auditFlag of N overrides whatever result the row carries. Rows without the flag go
    // straight to the stage's own result.
    return row.auditFlag === 'N' ? null : row[this.stage.resultKey];
  }

  private claim(row: LeadStepRow) {
    const { leadId, operateId } = row;
    // A row without an operateId adds no such key to the body, rather than an empty one.
    const body = { leadId, ...(operateId && { operateId }), claimUserId: constants.loginUser?.userId };
    const path = `/biz/lead/operate/${this.stage.claim}`;
    this.postChange(row, path, body, (reply) => this.finishChange(reply, '认领成功'));
  }

  /** Looks first whether the lead has the stage already. */
  private openResult(row: LeadStepRow) {
    const { own, operateType } = this.stage;
    const asked = { currentPage: 1, pageSize: 15, leadId: row.leadId, operateType };
    // Only the first record counts. An empty page gives undefined, which enterResult takes as a
    // new stage.
    const open = (page: PageResult<LeadOperateDTO>) => this.enterResult(row, rowsOf(page)[0]);
    this.fetchData(own, asked, open, () => {}, 'dialog');
  }

  private enterResult(row: LeadStepRow, stage?: LeadOperateDTO) {
    const { name, next, operateType, dialog, colour, later, prefill } = this.stage;
    const { leadId } = row;
    // An existing stage keeps its own userId, which goes back with the body; a new one gets the
    // logged-in user. What is left in found includes the contact, which contactOf cuts to its
    // three fields.
    const { operateId, userId, operateResult, operateOpinion, ...found } = stage ?? newStage();
    // The row may be older than the stage.
    let lock = stage && (lockOf(stage.operateResultName) ?? lockOf(this.resultOf(row)));
    // The dialog's function reads lock and contact each time it runs, so assigning them later and
    // forcing an update changes what is already on screen.
    let contact: Contact | undefined;

    this.openDialog((close) => (
      <EntryDialog
        title={dialog}
        colour={colour}
        initial={{ ...contactOf(found), operateResult, operateOpinion }}
        late={contact}
        lock={lock}
        checks={(entry) => [...contactChecks(entry), [!entry.operateResult, '请选择拜访结果']]}
        path={`/biz/lead/operate/${stage ? 'modify' : 'add'}`}
        body={(entry) => ({ operateId, userId, leadId, operateType, ...entry })}
        onSaved={() => {
          close();
          this.callBackFunction();
        }}
        onCancel={close}
      >
        {(field) => (
          <>
            <ContactFields field={field} />
            <ChipField label={`${name}结果`} required options={results} {...field('operateResult')} />
            <TextField label={`${name}意见`} multiline {...field('operateOpinion')} />
          </>
        )}
      </EntryDialog>
    ));

    // In the phone list an existing invitation looks for a visit (V), which would lock it, and a
    // new one looks for the audit (A), whose contact it takes over.
    const [path, asked] = stage ? later : prefill;
    const take = (answer: PageResult<LeadOperateDTO> | Contact) => {
      // An empty page may lack its list: what was asked for tells it from a record.
      const first = 'pageSize' in asked ? rowsOf(answer as PageResult<LeadOperateDTO>)[0] : (answer as Contact);
      // Without a later step the dialog keeps its present lock, and without an earlier contact its
      // fields stay as they were.
      if (!first) return;
      // Replaces a lock from the result, if there was one: an invitation followed by a visit says
      // 已拜访，不可编辑.
      if (stage) lock = `已${next}，不可编辑`;
      else contact = contactOf(first);
      // Both are plain variables outside React's state, so assigning them draws nothing by itself.
      this.forceUpdate();
    };
    this.fetchData(path, { ...asked, leadId }, take, () => {}, 'dialog');
  }

  private buttons(row: LeadStepRow) {
    const { button, icon, jobLabel } = this.stage;
    const userId = constants.loginUser?.userId;
    // The server's userFlag decides where it is given; the ids are compared only without it.
    const isOwner = row.userFlag ? row.userFlag === 'Y' : isSame(row.userId, userId);
    // A claimant takes the submitter's place. On a row of user 7 claimed by user 9, only 9 gets
    // the result button.
    const isHolder = row.claimUserId ? isSame(row.claimUserId, userId) : isOwner;
    const hasEnded = !!lockOf(this.resultOf(row));
    return (
      <>
        {!isOwner && hasEnded && <RowButton text="认领" look="free" onPress={() => this.claim(row)} />}
        {isHolder && <RowButton text={button} look="edit" icon={icon} onPress={() => this.openResult(row)} />}
        <LeadDetailButton screen={this} leadId={row.leadId} jobLabel={jobLabel} />
      </>
    );
  }

  override renderRow(row: LeadStepRow) {
    const { name, about, submitted, opinionKey } = this.stage;
    // Stays null until there is a result, so that the badge can tell a missing result from a named
    // one; the text for none is put in separately.
    const result = this.resultOf(row);
    const none = `未${name}`;
    return (
      <Card buttons={this.buttons(row)}>
        <Line label="客户名称" value={row.customerName} badge={<ResultBadge result={result} none={none} />} />
        <ContactLines contact={row} />
        {about.map(([label, key]) => (
          <Line key={key} label={label} value={row[key]} />
        ))}
        <Line label={`${submitted}人`} value={row.userName} />
        {row.claimUserName && <Line label={`${name}认领人`} value={row.claimUserName} />}
        {row.claimTime ? (
          <Line label={`${name}认领时间`} value={row.claimTime} />
        ) : (
          <Line label={`${submitted}时间`} value={row.gmtCreated} />
        )}
        <Line label={`${name}结果`} value={result || none} />
        {opinionKey && result && <Line label={`${name}意见`} value={row[opinionKey]} />}
      </Card>
    );
  }
}

/**
 * The three names stand for the same class. The route's name decides which stage is shown, not the
 * name it is imported by.
 */
export { LeadStageList as LeadAuditList, LeadStageList as LeadTeleInvitationList, LeadStageList as LeadVisitList };
