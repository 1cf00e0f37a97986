/*
 * Writes a daily report that can be put aside as a draft. DraftFormBase sets the state on the way
 * out: submitting saves '0AA' whatever the field held, and the hold button saves '0BB'. This class
 * adds the fields, their start values and the two entries that must be filled in.
 */
import { DateField, dayAfter, TextField, type Check } from '../../common';
import { DraftFormBase } from './DraftFormBase';
import type { DailyDTO } from './records';

type DailyFields = Pick<
  DailyDTO,
  'dailyDate' | 'finishedWork' | 'unfinishedWork' | 'requiresCoordinationWork' | 'workPlan' | 'dailyState'
>;

export class DailyAdd extends DraftFormBase<DailyFields, 'dailyId'> {
  override noun = '日报';
  override idKey = 'dailyId' as const;
  override path = '/biz/daily';
  override listRoute = 'DailyList' as const;
  override listTitle = '我的日报';
  override saveText = '提交';
  override stateKey = 'dailyState' as const;

  /**
   * The empty state is neither submitted nor draft, so renderHold shows its button on a new
   * report, as it does on a draft; only '0AA' hides it.
   */
  override initialRecord(): DailyFields {
    return {
      dailyDate: dayAfter(0),
      finishedWork: '',
      unfinishedWork: '',
      requiresCoordinationWork: '',
      workPlan: '',
      dailyState: '',
    };
  }

  override checks({ finishedWork, workPlan }: DailyFields): Check[] {
    return [
      [!finishedWork, '请输入完成的工作'],
      [!workPlan, '请输入工作计划'],
    ];
  }

  /**
   * The hold button comes last, below the inputs, and may render nothing.
   */
  override renderFields() {
    return (
      <>
        <DateField label="提交日期" placeholder="请选择预计完成时间" {...this.field('dailyDate')} />
        <TextField label="完成的工作" required multiline style={{ height: 160 }} {...this.field('finishedWork')} />
        <TextField label="工作计划" required multiline style={{ height: 160 }} {...this.field('workPlan')} />
        <TextField label="未完成工作" multiline {...this.field('unfinishedWork')} />
        <TextField label="需协调工作" multiline {...this.field('requiresCoordinationWork')} />
        {this.renderHold()}
      </>
    );
  }
}
