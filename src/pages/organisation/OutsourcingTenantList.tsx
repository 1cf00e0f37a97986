/*
 * Offers tenants as chips to select as producers for the tenant given in the params. The base
 * class does the loading and saving with the keys and paths set here.
 */
import { constants, SelectionChips, type Routes } from '../../common';
import type { TenantDTO } from './records';

/** The tenants that produce for another. */
export class OutsourcingTenantList extends SelectionChips<TenantDTO, Routes['OutsourcingTenantList']> {
  override title = '外协管理';
  override idKey = 'tenantId' as const;
  override nameKey = 'tenantName' as const;
  override flag = 'selected' as const;
  override path = '/biz/tenant';
  override savePath = '/biz/tenant/outsourcing/add';
  override idLists = ['tenantIdList', 'oldTenantIdList'] as const;
  override pageSize = 100;

  /**
   * A missing or zero tenant id holds back loading.
   */
  override canLoad() {
    return !!this.params.tenantId;
  }

  override requestFilters() {
    // The owner's id also serves as the list's filter, so both name the same tenant.
    return this.owner();
  }

  override owner() {
    return { operateTenantId: this.params.tenantId ?? constants.loginUser?.tenantId };
  }

  override labelOf(tenant: TenantDTO) {
    // Chips show the short name, or the full name if it is empty.
    return tenant.tenantAbbreviation || tenant.tenantName;
  }
}
