/*
 * Shows the applications made under the signed-in user's name, with their fees, payment pictures
 * and audit remarks. The fee text is fetched once and repeated on each card. The audit state
 * steers the buttons: a passed application offers its admission ticket and can no longer be
 * edited.
 */
import { StyleSheet, Text } from 'react-native';
import { Card, constants, Line, PagedListScreen, Picture, RowButton, type Routes } from '../../common';
import type { TenantConfigDTO } from '../organisation/records';
import { AdmissionTicket } from './AdmissionTicket';
import { ApplicationFacts } from './ApplicationFacts';
import { PaymentPictures } from './PaymentPictures';
import type { ExamApplyDTO } from './records';

export class ExamApply extends PagedListScreen<ExamApplyDTO, Routes['ExamApply']> {
  override title = '我的报名';
  override idKey = 'applyId' as const;
  override path = '/biz/exam/apply';
  override formRoute = 'ExamApplyAdd' as const;
  override deletedText = '成功删除';

  /** What the exams cost, the same on every row; a tenant may leave it open. */
  private charges = '';

  /**
   * Asks for the fee description of the tenant named in the route. `charges` is a plain field, so
   * the rows need `forceUpdate` to show the text once it arrives.
   */
  override loadChoices() {
    const body = { paramCode: 'CHARGE_DESCRIPTION', tenantId: this.params.tenantId };
    const show = ({ paramValue }: TenantConfigDTO) => {
      this.charges = paramValue;
      this.forceUpdate();
    };
    this.fetchData('/biz/tenant/config/get', body, show, () => {});
  }

  override requestFilters() {
    // The rows are matched by the user's name, not by an id.
    return { excludeParamCode: 'ADMISSION_TICKET_NOTICE', examPersonName: constants.loginUser?.userName };
  }

  override deleteQuestion() {
    return '确定要删除该报名信息吗？';
  }

  /**
   * The answer is the ticket's URL, and the dialog opens only after it has arrived. `close` is
   * handed on so that the ticket can dismiss its own dialog.
   */
  private openTicket = (applyId: number) =>
    this.fetchData<string>(
      '/biz/generate/pdf/exam_ticket',
      { currentPage: 1, pageSize: 15, applyId },
      (url) => this.openDialog((close) => <AdmissionTicket url={url} onClose={close} />),
      undefined,
      'dialog',
    );

  private buttons(application: ExamApplyDTO) {
    // '4' is the value the audit screen saves for a pass. It adds the ticket button and locks the
    // edit button; '1' and '3' leave editing open.
    const hasPassed = application.auditState === '4';
    return (
      <>
        {hasPassed && <RowButton text="准考证" look="detail" onPress={() => this.openTicket(application.applyId)} />}
        {this.deleteButton(application)}
        <RowButton
          text="修改"
          look="edit"
          icon={editIcon}
          locked={hasPassed}
          onPress={() => this.openForm(application)}
        />
      </>
    );
  }

  /**
   * An `internalFlag` of 'N', which the form saves for applicants from outside, adds the request
   * to contact a teacher and the WeChat picture. Remarks and audit opinion take a line only when
   * they have text.
   */
  override renderRow(application: ExamApplyDTO) {
    const { examReamk, compressFileList, internalFlag, applyChargePersonWechat, auditExplain } = application;
    return (
      <Card buttons={this.buttons(application)}>
        <ApplicationFacts application={application} />
        {examReamk && <Line label="注意事项" value={examReamk} />}
        <Line label="收费详情" value={this.charges} empty="" />
        <PaymentPictures files={compressFileList} />
        {internalFlag === 'N' && (
          <>
            <Text style={styles.hint}>请添加微信，及时联系老师审核报名信息！</Text>
            <Picture file={applyChargePersonWechat} />
          </>
        )}
        {auditExplain && <Line label="审核意见" value={auditExplain} />}
      </Card>
    );
  }
}

/**
 * Declared below the class, which works because `buttons` reads it while rendering, after the
 * whole module has run.
 */
const editIcon = require('../../assets/icon/iconfont/edit.png');

const styles = StyleSheet.create({ hint: { fontSize: 16, lineHeight: 28 } });
