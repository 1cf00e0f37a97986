/*
 * Lists the audit tasks of the logged-in user, each as a card about the report it belongs to.
 * Subclasses narrow the request and supply the mark and the buttons, which can use openReview to
 * reach the form.
 */
import type { ReactNode } from 'react';
import { Card, constants, Line, PagedListScreen } from '../../common';
import type { DailyAuditTaskDTO, DailyDTO } from './records';
import { isScored, ReviewLines, WorkLines } from './ReviewLines';

/** The reports that the user scores or has scored. */
export abstract class DailyTaskListBase extends PagedListScreen<DailyAuditTaskDTO> {
  override idKey = 'taskId' as const;
  override path = '/biz/daily/audit/task';
  /** What narrows the tasks. */
  abstract asked: object;

  /** Stands beside the writer of a report. */
  abstract renderMark(daily: Partial<DailyDTO>): ReactNode;
  abstract renderButtons(task: DailyAuditTaskDTO): ReactNode;

  /**
   * `asked` is spread last, so a subclass that names userId there replaces the logged-in user's.
   */
  override requestFilters() {
    return { userId: constants.loginUser?.userId, ...this.asked };
  }

  /**
   * The list's own callback goes along as `refresh`.
   */
  protected openReview({ dailyId }: DailyAuditTaskDTO, operate: 'audit' | 'detail' | 'edit_audit') {
    this.open('MyBacklogDailyAdd', { dailyId, operate, refresh: this.callBackFunction });
  }

  /**
   * A task without a report still gets a card, with empty values. The task, not the report, is
   * what isScored looks at here.
   */
  override renderRow(task: DailyAuditTaskDTO) {
    const daily: Partial<DailyDTO> = task.zqDailyDTO ?? {};
    return (
      <Card buttons={this.renderButtons(task)}>
        <Line label="提交人" value={daily.userName} badge={this.renderMark(daily)} />
        <Line label="提交日期" value={daily.dailyDate} />
        <WorkLines daily={daily} />
        {isScored(task) && <ReviewLines daily={daily} />}
      </Card>
    );
  }
}
