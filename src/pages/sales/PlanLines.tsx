/*
 * Holds what the two task lists share, so that one's own tasks and everyone's offer the same
 * states and show the same lines.
 */
import { Badge, Line, LongLine, type Option } from '../../common';
import type { PromotionPlanDTO } from './records';

/**
 * The null of 全部 goes into the filter as it is and stands for no choice of state.
 */
export const planStates: Option<PromotionPlanDTO['completionState'] | null>[] = [
  { value: null, label: '全部' },
  { value: 'I', label: '未完成' },
  { value: 'C', label: '已完成' },
];

/** What a list tells of a task; its owner isn't told who wrote it. */
export const PlanLines = ({ plan, hasSubmitter }: { plan: PromotionPlanDTO; hasSubmitter?: boolean }) => {
  // The completion time needs this as well as a value, so an open task that still carries a time
  // doesn't show it.
  const isDone = plan.completionState === 'C';
  const badge = isDone ? <Badge text="已完成" colour="#3AB240" /> : <Badge text="未完成" />;
  return (
    <>
      <Line label="标题" value={plan.planTitle} />
      <Line label="所属类别" value={plan.belongClassName} />
      <LongLine label="内容" value={plan.planContent} />
      <Line label="计划完成时间" value={plan.plannedCompletionTime} />
      {isDone && plan.actualCompletionTime && <Line label="实际完成时间" value={plan.actualCompletionTime} />}
      {hasSubmitter && <Line label="提交人" value={plan.userName} />}
      <Line label="创建时间" value={plan.gmtCreated} badge={badge} />
    </>
  );
};
