/*
 * Lists the tasks of all staff and lets the reader close or reopen them. Closing and reopening
 * share one button, whose text, look and new state follow from the task's present state. The
 * progress notes open for reading only.
 */
import { Card, confirm, RowButton, TabFilter } from '../../common';
import { StaffQueryBase, type QueryFilters } from '../daily/StaffQueryBase';
import { PlanLines, planStates } from './PlanLines';
import type { PromotionPlanDTO } from './records';

interface Filters extends QueryFilters {
  completionState: PromotionPlanDTO['completionState'] | null;
}

/** Everyone's tasks, for whoever sees to it that they are done. */
export class QueryPromotionPlan extends StaffQueryBase<PromotionPlanDTO, Filters> {
  override title = '任务跟踪';
  override idKey = 'planId' as const;
  override path = '/biz/promotion/plan';
  override exportKind = 'promotion_plan_query';

  override initialFilters(): Filters {
    return { ...super.initialFilters(), completionState: null };
  }

  override renderFilters() {
    return (
      <>
        <TabFilter options={planStates} {...this.filter('completionState')} />
        {super.renderFilters()}
      </>
    );
  }

  /**
   * The query value of operate is what makes the notes screen hide its add button and row buttons.
   */
  private openNotes = ({ planId }: PromotionPlanDTO) =>
    this.open('PortalTrackingList', {
      trackFkId: planId,
      trackType: 'PP',
      operate: 'query',
      listTitleName: '进展查询',
    });

  /**
   * Every caption, icon and value turns on isDone and must stay in step with it: a task in state C
   * offers 重启 and sends I, any other offers 关闭 and sends C. Nothing is sent until the user
   * confirms. The last function supplies the completion time from the reply; a reply without one
   * gives null, and PlanLines then leaves that line out.
   */
  private stateButton(plan: PromotionPlanDTO) {
    const isDone = plan.completionState === 'C';
    const action = isDone ? '重启' : '关闭';
    const completionState = isDone ? 'I' : 'C';
    // Only the server knows the time of closing.
    const change = () =>
      this.changeInPlace<PromotionPlanDTO>(
        plan,
        `${this.path}/modify`,
        { completionState },
        `${action}完成`,
        (changed) => ({ actualCompletionTime: changed?.actualCompletionTime ?? null }),
      );
    return (
      <RowButton
        text={action}
        look={isDone ? 'delete' : 'edit'}
        icon={isDone ? restartIcon : closeIcon}
        onPress={() => confirm(`您确定要${action}该任务吗？`, change)}
      />
    );
  }

  override renderRow(plan: PromotionPlanDTO) {
    const buttons = (
      <>
        <RowButton text="进展查询" look="detail" icon={progressIcon} onPress={() => this.openNotes(plan)} />
        {this.stateButton(plan)}
      </>
    );
    return (
      <Card buttons={buttons}>
        <PlanLines plan={plan} hasSubmitter />
      </Card>
    );
  }
}

/**
 * These images are read only while rows are drawn, so they may be declared after the class.
 */
const progressIcon = require('../../assets/icon/iconfont/progress.png');
const restartIcon = require('../../assets/icon/iconfont/restart_dark.png');
const closeIcon = require('../../assets/icon/iconfont/close.png');
