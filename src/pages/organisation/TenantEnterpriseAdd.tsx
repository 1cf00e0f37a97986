/*
 * Adds or edits a company of one tenant, with a name, a short name and a sort order. Only the name
 * is checked. The tenant comes from the route, and the save body fills in a short name that was
 * left empty.
 */
import { RecordFormScreen, TextField, type Check, type Routes } from '../../common';

interface EnterpriseFields {
  enterpriseName: string;
  enterpriseAbbreviation: string;
  enterpriseSort: string | number;
}

export class TenantEnterpriseAdd extends RecordFormScreen<EnterpriseFields, Routes['TenantEnterpriseAdd']> {
  override noun = '企业';
  override idKey = 'enterpriseId' as const;
  override path = '/biz/enterprise';
  override listRoute = 'TenantEnterpriseList' as const;

  override initialRecord(): EnterpriseFields {
    return { enterpriseName: '', enterpriseAbbreviation: '', enterpriseSort: 0 };
  }

  override checks(enterprise: EnterpriseFields): Check[] {
    return [[!enterprise.enterpriseName, '请填写企业名称']];
  }

  /**
   * The order decides who wins: an operateTenantId in the record overrides the route's, while the
   * abbreviation comes last to replace an empty one. The name 'AB' without an abbreviation is
   * saved with 'AB' in both fields.
   */
  override saveBody(enterprise: EnterpriseFields) {
    return {
      operateTenantId: this.params.operateTenantId ?? '',
      ...enterprise,
      enterpriseAbbreviation: enterprise.enterpriseAbbreviation || enterprise.enterpriseName,
    };
  }

  override renderFields() {
    return (
      <>
        <TextField label="企业名称" required {...this.field('enterpriseName')} />
        <TextField label="企业简称" {...this.field('enterpriseAbbreviation')} />
        <TextField label="排序(升序)" required numeric placeholder="0" {...this.field('enterpriseSort')} />
      </>
    );
  }
}
