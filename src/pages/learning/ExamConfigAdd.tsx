/*
 * Form for one exam session: its day, one of two fixed time slots, the number of places, a remark
 * and a sort number. The sessions saved here share their path with the list that applicants choose
 * from.
 */
import {
  ChipField,
  DateField,
  dayAfter,
  isEmpty,
  RecordFormScreen,
  TextField,
  type Check,
  type Routes,
} from '../../common';
import type { ExamConfigDTO } from './records';

type ExamFields = Omit<ExamConfigDTO, 'examId'>;

/**
 * Value and label are the same text, so the slot is stored exactly as it is shown.
 */
const times = ['10:00-12:00', '14:00-16:00'].map((time) => ({ value: time, label: time }));

export class ExamConfigAdd extends RecordFormScreen<ExamFields, Routes['ExamConfigAdd']> {
  override noun = '考试设置';
  override idKey = 'examId' as const;
  override path = '/biz/exam/config';
  override listRoute = 'ExamConfig' as const;
  override listTitle = '考试设置';

  override initialRecord(): ExamFields {
    // A new session starts in the first slot, '10:00-12:00', with five places.
    return { examDate: dayAfter(0), examTime: times[0].value, examPeoplesLimit: 5, examRemark: '', examSort: 0 };
  }

  /**
   * The number of places goes through `isEmpty`, because a plain `!` would treat 0 as missing.
   */
  override checks(exam: ExamFields): Check[] {
    return [
      [!exam.examTime, '请选择考试时间'],
      [!exam.examDate, '请选择考试日期'],
      [isEmpty(exam.examPeoplesLimit), '请输入考场人数'],
    ];
  }

  override renderFields() {
    return (
      <>
        <DateField label="考试日期" required {...this.field('examDate')} />
        <ChipField label="考试时间" required options={times} {...this.field('examTime')} />
        <TextField label="考场人数" required numeric {...this.field('examPeoplesLimit')} />
        <TextField label="注意事项" multiline placeholder="请输入考试注意事项" {...this.field('examRemark')} />
        <TextField label="排序" required numeric {...this.field('examSort')} />
      </>
    );
  }
}
