/*
 * Enters one account under the role named by the route. This class supplies the fields and the
 * role, while RoleUserAddBase holds the checks and the paths.
 */
import { TextField, type Routes } from '../../common';
import { RoleUserAddBase } from './RoleUserAddBase';

export class RoleUserAdd extends RoleUserAddBase<Routes['RoleUserAdd']> {
  override noun = '员工';
  override listRoute = 'RoleUserList' as const;

  override get operate() {
    return this.isNew ? '添加' : '编辑';
  }

  /**
   * RoleUserAddBase spreads this last into the save body, so it overrides a roleId in the record.
   */
  override owner() {
    return { roleId: this.params.roleId };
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
