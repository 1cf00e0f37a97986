/*
 * Lists companies with a search, bound to a tenant that is settled when the screen is created.
 * That tenant object goes into the list request beside the search filters, and into the form's
 * params for new and existing companies alike.
 */
import { Card, constants, Line, SearchList, type Routes } from '../../common';
import type { EnterpriseDTO } from './records';

/** The companies of one tenant: of the user's own, or of one picked among the tenants. */
export class TenantEnterpriseList extends SearchList<EnterpriseDTO, Routes['TenantEnterpriseList']> {
  override title = '企业管理';
  override noun = '企业';
  override hint = '搜索企业名称';
  override searchKey = 'searchEnterprise';
  override idKey = 'enterpriseId' as const;
  override path = '/biz/enterprise';
  override formRoute = 'TenantEnterpriseAdd' as const;

  private tenant = { operateTenantId: this.params.tenantId ?? constants.loginUser?.tenantId };

  /**
   * Adds the tenant to the base's filters instead of replacing them; on a shared key the base's
   * value wins.
   */
  override requestFilters() {
    return { ...this.tenant, ...super.requestFilters() };
  }

  override formParams(enterprise?: EnterpriseDTO) {
    return { ...this.tenant, ...super.formParams(enterprise) };
  }

  /**
   * A company without an abbreviation shows its full name there, the same fallback that
   * TenantEnterpriseAdd applies on saving.
   */
  override renderRow(enterprise: EnterpriseDTO) {
    return (
      <Card buttons={this.rowButtons(enterprise)}>
        <Line label="企业名称" value={enterprise.enterpriseName} />
        <Line label="企业简称" value={enterprise.enterpriseAbbreviation || enterprise.enterpriseName} />
        <Line label="排序" value={enterprise.enterpriseSort} />
      </Card>
    );
  }
}
