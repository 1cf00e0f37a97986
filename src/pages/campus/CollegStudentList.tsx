import { Card, Line, SearchList } from '../../common';
import { BoldText } from './BoldText';
import type { CrStaffDTO } from './records';

export class CollegStudentList extends SearchList<CrStaffDTO> {
  override title = '学生管理';
  override noun = '学生';
  override hint = '搜索姓名/班级';
  override deletedText = '删除成功';
  override idKey = 'staffId' as const;
  override path = '/biz/cr/staff';
  override formRoute = 'CollegStudentAdd' as const;

  override listPath() {
    return '/biz/cr/staff/student/list';
  }

  override renderRow(student: CrStaffDTO) {
    return (
      <Card buttons={this.rowButtons(student)}>
        <Line label="学生姓名" value={student.staffName} />
        <Line label="联系电话" value={student.staffTel} />
        <Line label="所属班级" value={student.className} />
        <Line label="专业绩点" value={Number(student.gradePoint) / 100} />
        <Line label="实践绩点" value={Number(student.comprehensiveAbility) / 100} />
        <Line label="综合绩点" value={Number(student.comprehensivePoint) / 100} />
        <BoldText heading="个人荣誉" text={student.personalHonor} />
        <BoldText heading="学院评价" text={student.collegeEvaluation} />
      </Card>
    );
  }
}
