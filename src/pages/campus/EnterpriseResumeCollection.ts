/*
 * Narrows the shared list of linked students to the bookmarked ones.
 */
import { LinkedStudentListBase } from './LinkedStudentListBase';
import type { LinkedStudent } from './records';

export class EnterpriseResumeCollection extends LinkedStudentListBase {
  override title = '我的收藏';
  override hint = '搜索姓名/班级/专业';
  override flag = 'collectionStaff' as const;
  override questions = { collectionStaff: '您确定要取消对该学生的收藏吗？' };

  /**
   * A bookmark is addressed by the row's own `collectionId`. An invitation still uses the link of
   * the base class.
   */
  override linkOf(student: LinkedStudent, flag: 'collectionStaff' | 'inviteStaff') {
    return flag === 'collectionStaff' ? { collectionId: student.collectionId } : super.linkOf(student, flag);
  }
}
