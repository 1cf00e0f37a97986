/*
 * Holds what forms for accounts have in common: loading, checking and saving a name with a login
 * code. A subclass draws the fields and names the owner, which is merged into the save body.
 */
import { RecordFormScreen, type Check } from '../../common';

interface UserFields {
  userName: string;
  userCode: string;
}

/** Enters an account: its phone number is its login code too. */
export abstract class RoleUserAddBase<Params extends { userId?: number }> extends RecordFormScreen<UserFields, Params> {
  override idKey = 'userId' as const;
  override path = '/biz/role';

  /** Whose user it is. */
  abstract owner(): object;

  override getPath() {
    return '/biz/role/get_role_user';
  }

  /**
   * Ends in role_user_add for a new account and in role_user_modify for an existing one.
   */
  override savePath() {
    return `/biz/role/role_user_${this.isNew ? 'add' : 'modify'}`;
  }

  override initialRecord(): UserFields {
    return { userName: '', userCode: '' };
  }

  override checks(user: UserFields): Check[] {
    return [
      [!user.userName, '请输入员工姓名'],
      [!user.userCode, '请输入员手机号'],
    ];
  }

  override saveBody(user: UserFields) {
    return { ...user, ...this.owner() };
  }
}
