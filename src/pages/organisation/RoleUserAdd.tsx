import { RecordFormScreen, TextField, type Check, type Routes } from '../../common';

interface UserFields {
  userName: string;
  userCode: string;
}

/** An account: its phone number is its login code too. */
export class RoleUserAdd extends RecordFormScreen<UserFields, Routes['RoleUserAdd']> {
  override noun = '员工';
  override idKey = 'userId' as const;
  override path = '/biz/role';
  override listRoute = 'RoleUserList' as const;

  override get operate() {
    return this.recordId ? '编辑' : '添加';
  }

  override getPath() {
    return '/biz/role/get_role_user';
  }

  override savePath() {
    return `/biz/role/role_user_${this.recordId ? 'modify' : 'add'}`;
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
    return { ...user, roleId: this.params.roleId };
  }

  override renderFields() {
    return (
      <>
        <TextField label="员工姓名：" required placeholder="请输入员工姓名" {...this.field('userName')} />
        <TextField label="联系电话：" required numeric placeholder="请输入联系电话" {...this.field('userCode')} />
      </>
    );
  }
}
