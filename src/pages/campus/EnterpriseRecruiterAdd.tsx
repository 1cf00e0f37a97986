/*
 * Enters a recruiter by name and phone number; the phone number is kept as `userCode`.
 */
import { TextField, type Routes } from '../../common';
import { RoleUserAddBase } from '../organisation/RoleUserAddBase';

export class EnterpriseRecruiterAdd extends RoleUserAddBase<Routes['EnterpriseRecruiterAdd']> {
  override noun = '专员';
  override listRoute = 'EnterpriseRecruiterList' as const;

  /**
   * Role and enterprise aren't asked for in the form. They come from the params, so whoever opens
   * this screen must pass both.
   */
  override owner() {
    const { roleId, enterpriseId } = this.params;
    return { roleId, enterpriseId };
  }

  override renderFields() {
    return (
      <>
        <TextField label="专员姓名" required {...this.field('userName')} />
        <TextField label="联系电话" required numeric {...this.field('userCode')} />
      </>
    );
  }
}
