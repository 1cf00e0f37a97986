import { Card, constants, Line, PagedListScreen, SearchBar, type Routes } from '../../common';
import type { EnterpriseDTO } from './records';

interface Filters {
  searchEnterprise: string;
}

/** The companies of one tenant: of the user's own, or of one picked among the tenants. */
export class TenantEnterpriseList extends PagedListScreen<EnterpriseDTO, Routes['TenantEnterpriseList'], Filters> {
  override title = '企业管理';
  override noun = '企业';
  override idKey = 'enterpriseId' as const;
  override path = '/biz/enterprise';
  override formRoute = 'TenantEnterpriseAdd' as const;

  private tenant = { operateTenantId: this.params.tenantId ?? constants.loginUser?.tenantId };

  override initialFilters(): Filters {
    return { searchEnterprise: '' };
  }

  override requestFilters() {
    return { ...this.tenant, ...this.state.filters };
  }

  override formParams(enterprise?: EnterpriseDTO) {
    return { ...this.tenant, ...super.formParams(enterprise) };
  }

  override renderFilters() {
    return <SearchBar placeholder="搜索企业名称" {...this.search('searchEnterprise')} />;
  }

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
