/*
 * Creates or edits a role with its name, sort order, company and main page. Companies and pages
 * are requested as two separate lists, and each chip field has undefined options until its own
 * list is there. Two empty values have a fixed meaning: no company is the group company, and no
 * page is 'Home'.
 */
import { ChipField, RecordFormScreen, TextField, type Check, type Routes } from '../../common';
import type { EnterpriseDTO, WelcomePageDTO } from './records';

interface RoleFields {
  roleName: string;
  roleSort: string | number;
  /** Null for the group company. */
  enterpriseId: number | null;
  welcomePage: string;
}

interface Options {
  pages: WelcomePageDTO;
  enterprises: EnterpriseDTO;
}

export class RoleAdd extends RecordFormScreen<RoleFields, Routes['RoleAdd'], Options> {
  override noun = '角色';
  override idKey = 'roleId' as const;
  override path = '/biz/role';
  override listRoute = 'RoleList' as const;

  override loadChoices() {
    this.loadOptions('pages', '/biz/portal/welcome/page/list');
    this.loadOptions('enterprises', '/biz/enterprise/list');
  }

  override initialRecord(): RoleFields {
    return { roleName: '', roleSort: 10, enterpriseId: null, welcomePage: 'Home' };
  }

  /**
   * Uses || and not ??, so that an empty string becomes 'Home' just as null does, and the form has
   * a page to show as chosen.
   */
  override fieldsOf(record: object) {
    const role = super.fieldsOf(record);
    return { ...role, welcomePage: role.welcomePage || 'Home' };
  }

  override checks(role: RoleFields): Check[] {
    return [[!role.roleName, '请输入角色名称']];
  }

  /**
   * Puts the group company in front as the choice with value null, so two enterprises give three
   * chips. While the list is still missing the result is undefined, which keeps the group company
   * from being offered alone as if it were the full choice. An enterprise without an abbreviation
   * is labelled with its full name.
   */
  private companies() {
    const { enterprises } = this.options;
    const options = enterprises?.map((enterprise) => ({
      value: enterprise.enterpriseId,
      label: enterprise.enterpriseAbbreviation || enterprise.enterpriseName,
    }));
    return options && [{ value: null, label: '集团公司' }, ...options];
  }

  override renderFields() {
    const { pages } = this.options;
    const welcomePages = pages?.map(({ pageComponentName, pageName }) => ({
      value: pageComponentName,
      label: pageName,
    }));
    return (
      <>
        <TextField label="角色名称" required {...this.field('roleName')} />
        <TextField label="排序(升序)" required numeric {...this.field('roleSort')} />
        <ChipField label="所属公司" required options={this.companies()} {...this.field('enterpriseId')} />
        <ChipField label="主页面" required options={welcomePages} {...this.field('welcomePage')} />
      </>
    );
  }
}
