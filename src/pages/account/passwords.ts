import type { Check } from '../../common';

/** Whether a new password was typed twice and alike. */
export const passwordChecks = ({ userPwd, confirmUserPwd }: { userPwd: string; confirmUserPwd: string }): Check[] => [
  [!userPwd, '请输入新密码'],
  [!confirmUserPwd, '请输入确认新密码'],
  [confirmUserPwd !== userPwd, '确认密码和新密码不一致，请重新输入'],
];
