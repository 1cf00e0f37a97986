/*
 * Shows the user's own tasks with a tab for their state above the filters of the base class. Each
 * row leads to its progress notes and to the row buttons for the form.
 */
import { Card, RowButton, TabFilter, type OwnFilters } from '../../common';
import { ExportedListBase } from '../daily/ExportedListBase';
import { PlanLines, planStates } from './PlanLines';
import type { PromotionPlanDTO } from './records';

interface Filters extends OwnFilters {
  completionState: PromotionPlanDTO['completionState'] | null;
}

export class PromotionPlanList extends ExportedListBase<PromotionPlanDTO, Filters> {
  override title = '我的任务';
  override idKey = 'planId' as const;
  override path = '/biz/promotion/plan';
  override formRoute = 'PromotionPlanAdd' as const;
  override exported: [string, string] = ['promotion_plan', '查询到的任务'];

  override initialFilters(): Filters {
    return { ...super.initialFilters(), completionState: null };
  }

  override requestFilters() {
    // The state is laid over what the base class builds, so the tab's choice wins if both name
    // completionState.
    return { ...super.requestFilters(), completionState: this.state.filters.completionState };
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
   * PP marks the notes as those of a task. No operate is passed, so the notes screen lets the user
   * add and change them.
   */
  private openNotes = ({ planId }: PromotionPlanDTO) =>
    this.open('PortalTrackingList', { trackFkId: planId, trackType: 'PP', listTitleName: '进展说明' });

  override renderRow(plan: PromotionPlanDTO) {
    // The result of isTooOld reaches only rowButtons; the progress button is offered whatever the
    // task's age.
    const buttons = (
      <>
        <RowButton text="进展" look="detail" icon={progressIcon} onPress={() => this.openNotes(plan)} />
        {this.rowButtons(plan, this.isTooOld(plan))}
      </>
    );
    return (
      <Card buttons={buttons}>
        <PlanLines plan={plan} />
      </Card>
    );
  }
}

/**
 * May stand below the class because it is read only when a row is drawn, after the module has run.
 * Reading it in a static field would fail.
 */
const progressIcon = require('../../assets/icon/iconfont/progress.png');
