import type { LoginUser } from '../../src/common/records';
import type { SuggestFeedbackDTO } from '../../src/pages/account/records';
import type { Table } from '../core/db';
import { accountsOfSample } from './samples/accounts';
import { sampleFeedback } from './samples/feedback';

export interface Account extends Pick<
  LoginUser,
  | 'userId'
  | 'userCode'
  | 'userName'
  | 'userNbr'
  | 'userPhoto'
  | 'roleId'
  | 'enterpriseId'
  | 'staffId'
  | 'lastLoginTime'
  | 'loginTimes'
  | 'todayLoginTimes'
  | 'spUserExtDTO'
> {
  userEmail?: string;
  /** The phone number that was proved by a code, of who registered by themselves and has no role yet. */
  provenNbr?: string | null;
  /** Salt and hash. */
  password: string;
  passwordTime: string;
  /** Whether someone else chose the password. */
  isFirstPassword: boolean;
}

declare module '../core/call' {
  interface User extends Account {}
}

interface Login {
  loginId: number;
  userId: number;
  deviceId: string;
}

export const accounts: Table<Account> = { id: 'userId', sample: accountsOfSample };
export const logins: Table<Login> = { id: 'loginId' };

interface SmsCode {
  codeId: number;
  accNbr: string;
  /** "R" for a registration, "M" for a change of password. */
  moduleCode: string;
  code: string;
}

export const smsCodes: Table<SmsCode> = { id: 'codeId' };
export const feedback: Table<SuggestFeedbackDTO> = { id: 'feedbackId', sample: sampleFeedback };
