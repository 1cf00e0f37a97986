/*
 * Shows the students as searchable cards, with the three stored points divided by 100 for display.
 * A stored 385 appears as 3.85. Changes go through the form named by `formRoute`, which does the
 * opposite conversion when it saves.
 */
import { Card, Line, numberOf, SearchList } from '../../common';
import { BoldText } from './BoldText';
import type { CrStaffDTO } from './records';

/** A point that was never entered is 0. */
const points = (stored?: number | null) => (numberOf(stored) ?? 0) / 100;

export class CollegStudentList extends SearchList<CrStaffDTO> {
  override title = '学生管理';
  override noun = '学生';
  override hint = '搜索姓名/班级';
  override deletedText = '删除成功';
  override idKey = 'staffId' as const;
  override path = '/biz/cr/staff';
  override formRoute = 'CollegStudentAdd' as const;

  /**
   * Students are listed from an address of their own, while `path` is the one that the student
   * form uses too.
   */
  override listPath() {
    return '/biz/cr/staff/student/list';
  }

  /**
   * The composite point is shown as stored and isn't recomputed from the other two.
   */
  override renderRow(student: CrStaffDTO) {
    return (
      <Card buttons={this.rowButtons(student)}>
        <Line label="学生姓名" value={student.staffName} />
        <Line label="联系电话" value={student.staffTel} />
        <Line label="所属班级" value={student.className} />
        <Line label="专业绩点" value={points(student.gradePoint)} />
        <Line label="实践绩点" value={points(student.comprehensiveAbility)} />
        <Line label="综合绩点" value={points(student.comprehensivePoint)} />
        <BoldText heading="个人荣誉" text={student.personalHonor} />
        <BoldText heading="学院评价" text={student.collegeEvaluation} />
      </Card>
    );
  }
}
