/*
 * Lists tenants and leads to what belongs to each: companies, workshops and outsourcing units.
 * These child screens receive the ID as tenantId, while the form and the delete request receive it
 * as operateTenantId, so the two names must not be mixed up.
 */
import { Card, Line, PagedListScreen, RowButton } from '../../common';
import type { TenantDTO } from './records';

/**
 * Routes that can all be opened with the same params, a tenantId and a refresh callback.
 */
type ChildRoute = 'TenantEnterpriseList' | 'ProductionLineMgrList' | 'OutsourcingTenantList';

export class TenantList extends PagedListScreen<TenantDTO> {
  override title = '租户管理';
  override noun = '租户';
  override idKey = 'tenantId' as const;
  override path = '/biz/tenant';
  override formRoute = 'TenantAdd' as const;

  /**
   * Gives undefined when there is no tenant, so a new one opens the form without an ID.
   */
  override formParams(tenant?: TenantDTO) {
    return tenant && { operateTenantId: tenant.tenantId };
  }

  override deleteBody({ tenantId }: TenantDTO) {
    return { operateTenantId: tenantId };
  }

  /**
   * The tenantId makes the child lists show this tenant instead of the user's own, and in
   * ProductionLineMgrList it also brings out the row buttons.
   */
  private childButton(text: string, route: ChildRoute, { tenantId }: TenantDTO) {
    const params = { tenantId, refresh: this.callBackFunction };
    return <RowButton text={text} look="detail" onPress={() => this.open(route, params)} />;
  }

  override renderRow(tenant: TenantDTO) {
    const buttons = (
      <>
        {this.childButton('企业管理', 'TenantEnterpriseList', tenant)}
        {this.childButton('车间管理', 'ProductionLineMgrList', tenant)}
        {this.childButton('外协单位', 'OutsourcingTenantList', tenant)}
        {this.rowButtons(tenant)}
      </>
    );
    return (
      <Card buttons={buttons}>
        <Line label="租户名称" value={tenant.tenantName} />
        <Line label="租户简称" value={tenant.tenantAbbreviation || tenant.tenantName} />
        <Line label="所属组织" value={tenant.orgName} />
        <Line label="联系人" value={tenant.tenantContact} />
        <Line label="联系电话" value={tenant.tenantTel} />
      </Card>
    );
  }
}
