/*
 * A form to add or edit a task, built on RecordFormScreen: this class gives the starting values,
 * the checks and the inputs, and names the list it belongs to.
 */
import { ChipField, DateField, dayAfter, RecordFormScreen, TextField, type Check, type Routes } from '../../common';
import { taskClasses, type PromotionPlanDTO } from './records';

/**
 * The class is typed more loosely than in the record: null before a choice is made, and possibly a
 * number.
 */
type PlanFields = Pick<PromotionPlanDTO, 'planTitle' | 'planContent' | 'plannedCompletionTime'> & {
  belongClass: string | number | null;
};

export class PromotionPlanAdd extends RecordFormScreen<PlanFields, Routes['PromotionPlanAdd']> {
  override noun = '任务';
  override idKey = 'planId' as const;
  override path = '/biz/promotion/plan';
  override listRoute = 'PromotionPlanList' as const;

  override initialRecord(): PlanFields {
    // The planned day starts out filled, which is why the checks don't ask for it.
    return { planTitle: '', belongClass: null, planContent: '', plannedCompletionTime: dayAfter(0) };
  }

  override checks({ planTitle, belongClass, planContent }: PlanFields): Check[] {
    return [
      [!planTitle, '请输入标题'],
      [!belongClass, '请选择所属类别'],
      [!planContent, '请输入工作内容'],
    ];
  }

  override renderFields() {
    // Taken apart because the options have strings as values: a 3 must become '3' to match 工作计划.
    // The null of no choice is passed on as null, not turned into the text 'null'.
    const { value, onChange } = this.field('belongClass');
    return (
      <>
        <TextField label="标题" required {...this.field('planTitle')} />
        <ChipField label="所属类别" required options={taskClasses} value={value && String(value)} onChange={onChange} />
        <TextField label="内容" required multiline {...this.field('planContent')} />
        <DateField label="计划完成时间" {...this.field('plannedCompletionTime')} />
      </>
    );
  }
}
