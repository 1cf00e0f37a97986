/*
 * Lists sales opportunities and offers each user the actions their part in a row allows. The
 * submitter works on an opportunity until someone claims it; from then on the claimant does, and
 * others can only look at its progress. Claims and changes of state go through postChange and
 * finishChange, while progress notes have dialogs of their own. One resultFlag drives the filter,
 * the badge and the state button.
 */
import { View } from 'react-native';
import {
  Badge,
  Card,
  confirm,
  constants,
  Dialog,
  EmptyRowViewComponent,
  EntryDialog,
  isSame,
  Line,
  RowButton,
  rowsOf,
  TextField,
  type PageResult,
} from '../../common';
import { contactChecks, ContactFields, ContactLines, ProgressLines } from './Contacts';
import { PipelineListBase } from './PipelineListBase';
import type { SaleOpportunityDTO, SaleOpportunityTrackDTO } from './records';

export class SaleopportunityList extends PipelineListBase<SaleOpportunityDTO> {
  override title = '商机管理';
  override noun = '商机';
  override idKey = 'opportunityId' as const;
  override path = '/biz/sale/opportunity';
  override formRoute = 'SaleopportunityAdd' as const;
  override hint = '客户名称/提交人';
  override stateKey = 'resultFlag';
  override states = [
    { value: 'F', label: '跟进' },
    { value: 'C', label: '关闭' },
    { value: 'D', label: '待认领' },
  ];

  /**
   * Read once for each instance of the screen and used for ownership checks, claims and notes
   * alike.
   */
  private userId = constants.loginUser?.userId;

  private claim(opportunity: SaleOpportunityDTO) {
    const { opportunityId, leadId } = opportunity;
    // The claimant is the logged-in user; the submitter's userId isn't sent.
    const body = { opportunityId, claimUserId: this.userId, leadId };
    this.postChange(opportunity, `${this.path}/opportunityClaim`, body, (reply) =>
      this.finishChange(reply, '认领成功'),
    );
  }

  private modifyOpportunityState(opportunity: SaleOpportunityDTO, resultFlag: SaleOpportunityDTO['resultFlag']) {
    const body = { opportunityId: opportunity.opportunityId, resultFlag };
    this.postChange(opportunity, `${this.path}/modify`, body, (reply) => this.finishChange(reply, '状态修改完成'));
  }

  /**
   * The user and the opportunity are put after the entry, so no entered field can replace them,
   * while the empty trackId stands before it. Saving only closes the dialog, as a row shows
   * nothing of its progress.
   */
  private addProgress = ({ opportunityId }: SaleOpportunityDTO) =>
    this.openDialog((close) => (
      <EntryDialog
        title="新增进展"
        initial={{ contactPerson: '', jobTitle: '', contactTel: '', trackExplain: '' }}
        checks={(entry) => [...contactChecks(entry), [!entry.trackExplain, '请输入进展说明']]}
        path={`${this.path}/track/add`}
        body={(entry) => ({ trackId: '', ...entry, userId: this.userId, opportunityId })}
        onSaved={close}
        onCancel={close}
      >
        {(field) => (
          <>
            <ContactFields field={field} />
            <TextField label="进展说明" required multiline {...field('trackExplain')} />
          </>
        )}
      </EntryDialog>
    ));

  /** Opens nothing when the entries can't be had. */
  private openProgress({ opportunityId }: SaleOpportunityDTO) {
    // Runs with the reply, so the dialog opens with its entries at hand. An empty page still opens
    // it, with 暂无数据 inside.
    const show = (page: PageResult<SaleOpportunityTrackDTO>) => {
      const entries = rowsOf(page);
      this.openDialog((close) => (
        <Dialog title="进展详情" onClose={close}>
          {entries.map((entry) => (
            <View key={entry.trackId} style={{ paddingBottom: 12 }}>
              <ProgressLines entry={entry} />
            </View>
          ))}
          {!entries.length && <EmptyRowViewComponent title="暂无数据" />}
        </Dialog>
      ));
    };
    this.fetchData(`${this.path}/track/list`, { opportunityId }, show, () => {}, 'dialog');
  }

  private stateButton(opportunity: SaleOpportunityDTO) {
    // Only F counts as open. A row with C, or with no flag, is offered 跟进, which sets F.
    const isOpen = opportunity.resultFlag === 'F';
    const action = isOpen ? '关闭' : '跟进';
    const change = () => this.modifyOpportunityState(opportunity, isOpen ? 'C' : 'F');
    return (
      <RowButton
        text={action}
        look={isOpen ? 'delete' : 'edit'}
        icon={isOpen ? closeIcon : restartIcon}
        onPress={() => confirm(`您确定要${action}吗？`, change)}
      />
    );
  }

  private buttons(opportunity: SaleOpportunityDTO) {
    const { userId, claimUserId, resultFlag } = opportunity;
    const isOwn = isSame(userId, this.userId);
    const detail = (
      <RowButton text="详情" look="detail" icon={detailIcon} onPress={() => this.openProgress(opportunity)} />
    );
    // True for those who may only look. With submitter 7 and claimant 9, it holds for 7 and for an
    // outsider 8, but not for 9. Without a claimant it holds for everyone except 7.
    if (claimUserId ? isOwn || !isSame(claimUserId, this.userId) : !isOwn) {
      // An unclaimed row reaches this branch only for someone other than its submitter, so the
      // submitter is never offered a claim on their own opportunity.
      const isFree = !claimUserId && resultFlag === 'C';
      return (
        <>
          {isFree && <RowButton text="认领" look="free" onPress={() => this.claim(opportunity)} />}
          {detail}
        </>
      );
    }
    // Left for the one who holds the opportunity: its claimant, or its submitter while it is
    // unclaimed.
    return (
      <>
        <RowButton text="进展" look="detail" icon={progressIcon} onPress={() => this.addProgress(opportunity)} />
        {detail}
        {this.editButton(opportunity)}
        {this.deleteButton(opportunity)}
        {this.stateButton(opportunity)}
      </>
    );
  }

  private badge({ resultFlag, userId }: SaleOpportunityDTO) {
    if (resultFlag === 'F') return <Badge text="跟进中" />;
    // The submitter reads a closed opportunity as 已关闭, other users as 待认领. Without a flag there is
    // no badge.
    return !!resultFlag && <Badge text={isSame(userId, this.userId) ? '已关闭' : '待认领'} colour="#A0A0A0" />;
  }

  override renderRow(opportunity: SaleOpportunityDTO) {
    // A claim time takes the place of the submission time, label included, while the claimant's
    // name is added beside the submitter's.
    const { claimUserName, claimTime } = opportunity;
    return (
      <Card buttons={this.buttons(opportunity)}>
        <Line label="商机名称" value={opportunity.opportunityName} badge={this.badge(opportunity)} />
        <Line label="客户名称" value={opportunity.customerName} />
        <ContactLines contact={opportunity} />
        <Line label="提交人" value={opportunity.userName} />
        {claimUserName && <Line label="认领人" value={claimUserName} />}
        <Line label={claimTime ? '认领时间' : '提交时间'} value={claimTime || opportunity.gmtCreated} />
      </Card>
    );
  }
}

/**
 * The icons are read only when buttons are drawn, by which time these lines have run.
 */
const detailIcon = require('../../assets/icon/iconfont/show.png');
const progressIcon = require('../../assets/icon/iconfont/progress.png');
const closeIcon = require('../../assets/icon/iconfont/cancel.png');
const restartIcon = require('../../assets/icon/iconfont/restart.png');
