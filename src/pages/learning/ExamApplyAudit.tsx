/*
 * Lists exam applications by audit state and lets an auditor pass or reject each one in a dialog.
 * The choice of filter goes straight into the request. The two results serve both the filter chips
 * and the dialog, so a new result added there appears in both.
 */
import {
  Card,
  ChipField,
  Chips,
  EntryDialog,
  Line,
  PagedListScreen,
  RowButton,
  TextField,
  type Option,
} from '../../common';
import { ApplicationFacts } from './ApplicationFacts';
import type { ExamApplyDTO } from './records';

const results = [
  { value: '4', label: '通过' },
  { value: '3', label: '驳回' },
];
/**
 * Null is a choice of its own here, meaning every state. '1' is waiting, and can be filtered by
 * but not given as a result.
 */
const states: Option<string | null>[] = [{ value: null, label: '全部' }, { value: '1', label: '待审核' }, ...results];

interface Filters {
  auditState: string | null;
}

export class ExamApplyAudit extends PagedListScreen<ExamApplyDTO, undefined, Filters> {
  override title = '报名审核';
  override idKey = 'applyId' as const;
  override path = '/biz/exam/apply';

  override initialFilters(): Filters {
    return { auditState: null };
  }

  override requestFilters() {
    return { excludeParamCode: 'ADMISSION_TICKET_NOTICE', ...this.state.filters };
  }

  override renderFilters() {
    return <Chips options={states} {...this.filter('auditState')} />;
  }

  /**
   * A waiting application opens with '4', a pass, already chosen; one audited before opens with
   * its own result. Choosing '3' makes the opinion compulsory, both in the check and in the
   * field's mark. The body holds the `applyId` and the two entered values, not the whole
   * application.
   */
  private review = ({ applyId, auditState, auditExplain }: ExamApplyDTO) =>
    this.openDialog((close) => (
      <EntryDialog
        title="报名审核"
        initial={{ auditState: auditState === '1' ? '4' : auditState, auditExplain }}
        checks={(entry) => [
          [!entry.auditState, '请选择审核结果'],
          [entry.auditState === '3' && !entry.auditExplain, '请输入审核意见'],
        ]}
        path={`${this.path}/modify`}
        body={(entry) => ({ applyId, ...entry })}
        onSaved={() => {
          // The dialog closes only after a successful save; cancelling closes it without the
          // callback that follows here.
          close();
          this.callBackFunction();
        }}
        onCancel={close}
      >
        {(field) => (
          <>
            <ChipField label="审核结果" required options={results} {...field('auditState')} />
            <TextField
              label="审核意见"
              required={field('auditState').value === '3'}
              multiline
              {...field('auditExplain')}
            />
          </>
        )}
      </EntryDialog>
    ));

  override renderRow(application: ExamApplyDTO) {
    const { auditExplain } = application;
    return (
      <Card buttons={<RowButton text="审核" look="edit" onPress={() => this.review(application)} />}>
        <ApplicationFacts application={application} marksInternal />
        {auditExplain && <Line label="审核意见" value={auditExplain} />}
      </Card>
    );
  }
}
