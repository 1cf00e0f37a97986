/*
 * Lists the exam sessions with their date, time, number of places and sort number, and names the
 * form that edits them.
 */
import { Card, Line, PagedListScreen } from '../../common';
import type { ExamConfigDTO } from './records';

export class ExamConfig extends PagedListScreen<ExamConfigDTO> {
  override title = '考试设置';
  override noun = '考试设置';
  override idKey = 'examId' as const;
  override path = '/biz/exam/config';
  override formRoute = 'ExamConfigAdd' as const;

  /**
   * The remark takes a line only when there is one; the other lines stand on each card.
   */
  override renderRow(exam: ExamConfigDTO) {
    return (
      <Card buttons={this.rowButtons(exam)}>
        <Line label="考试日期" value={exam.examDate} />
        <Line label="考试时间" value={exam.examTime} />
        <Line label="考场人数" value={exam.examPeoplesLimit} />
        {exam.examRemark && <Line label="注意事项" value={exam.examRemark} />}
        <Line label="排序" value={exam.examSort} />
      </Card>
    );
  }
}
