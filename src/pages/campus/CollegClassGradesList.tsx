/*
 * Shows the classes as cards, with the names of their role, major and education in place of the
 * ids. The form that `formRoute` opens has the same `path` and `idKey`, so a change to either
 * belongs in both classes.
 */
import { Card, Line, PagedListScreen } from '../../common';
import type { CollegeClassGradesDTO } from './records';

export class CollegClassGradesList extends PagedListScreen<CollegeClassGradesDTO> {
  override title = '班级管理';
  override noun = '班级';
  override deletedText = '成功删除';
  override idKey = 'classId' as const;
  override path = '/biz/college/class/grades';
  override formRoute = 'CollegClassGradesAdd' as const;

  override renderRow(one: CollegeClassGradesDTO) {
    return (
      <Card buttons={this.rowButtons(one)}>
        <Line label="班级名称" value={one.className} />
        <Line label="所属角色" value={one.roleName} />
        <Line label="所属专业" value={one.professionalName} />
        <Line label="学历" value={one.educationName} />
        <Line label="排序" value={one.classSort} />
      </Card>
    );
  }
}
