/*
 * Supplies a record form with the fields of an enterprise, including an uploaded logo and a role
 * from the role list. The role is held as a name and an id: the name is shown and checked, the id
 * is saved. `enterpriseAbbreviation` and `enterpriseArea` have no input here but stay among the
 * fields, so an edited enterprise keeps them.
 */
import {
  PictureField,
  RecordField,
  RecordFormScreen,
  TextField,
  type Check,
  type RoleDTO,
  type Routes,
} from '../../common';
import { noRoles, otherRoles } from './roleChoice';

/**
 * `enterpriseSort` starts as a number and becomes text when it is typed.
 */
interface EnterpriseFields {
  enterpriseName: string;
  enterpriseAbbreviation: string | null;
  enterpriseIntroduction: string | null;
  enterpriseSort: string | number;
  roleId: number | null;
  roleName: string;
  enterpriseArea: string | null;
  enterpriseLogo: string | null;
}

/** Enters an enterprise, with the role that its recruiters get. */
export class PortalEnterpriseAdd extends RecordFormScreen<
  EnterpriseFields,
  Routes['PortalEnterpriseAdd'],
  { roles: RoleDTO }
> {
  override noun = '企业';
  override idKey = 'enterpriseId' as const;
  override path = '/biz/enterprise';
  override listRoute = 'PortalEnterpriseList' as const;

  /**
   * The request takes its filter from `otherRoles`, as the class form does, so a change there
   * affects the choices of both.
   */
  override loadChoices() {
    this.loadOptions('roles', '/biz/role/list', otherRoles());
  }

  override initialRecord(): EnterpriseFields {
    return {
      enterpriseName: '',
      enterpriseAbbreviation: '',
      enterpriseIntroduction: '',
      enterpriseSort: 0,
      roleId: null,
      roleName: '',
      enterpriseArea: '',
      enterpriseLogo: '',
    };
  }

  /**
   * The logo counts as missing while its field is empty or null.
   */
  override checks(enterprise: EnterpriseFields): Check[] {
    return [
      [!enterprise.enterpriseName, '请填写企业名称'],
      [!enterprise.roleName, '请选择企业角色'],
      [!enterprise.enterpriseLogo, '请上传企业LOGO'],
    ];
  }

  /**
   * Only the role's name is dropped, `roleId` stays in the body.
   */
  override saveBody({ roleName, ...enterprise }: EnterpriseFields) {
    return enterprise;
  }

  override renderFields() {
    return (
      <>
        <TextField label="企业名称" required {...this.field('enterpriseName')} />
        <RecordField
          label="企业角色"
          required
          kind="Role"
          noRows={noRoles}
          {...this.named('roles', '/biz/role/getRoleByName', 'roleName', 'roleId')}
        />
        <PictureField label="企业LOGO" required {...this.field('enterpriseLogo')} />
        <TextField label="企业简介" multiline {...this.field('enterpriseIntroduction')} />
        <TextField label="排序(升序)" required placeholder="0" {...this.field('enterpriseSort')} />
      </>
    );
  }
}
