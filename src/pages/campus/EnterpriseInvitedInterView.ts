/*
 * Narrows the shared list of linked students to the invited ones, with the question for
 * withdrawing an invitation.
 */
import { LinkedStudentListBase } from './LinkedStudentListBase';

export class EnterpriseInvitedInterView extends LinkedStudentListBase {
  override title = '已邀面试';
  override hint = ' 搜索姓名/班级/专业';
  override flag = 'inviteStaff' as const;
  override questions = { inviteStaff: '您确定要取消对该学生的面试邀请吗？' };
}
