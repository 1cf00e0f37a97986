/*
 * Lists the workshops of one tenant, settled when the screen is created. The same tenant object
 * filters the list request and travels to the form, so a new workshop lands in the tenant being
 * viewed. Each card opens the workshop's machines and kiln cars, while the row buttons appear just
 * when the route named a tenant.
 */
import { Card, constants, Line, PagedListScreen, RowButton, type Routes } from '../../common';
import type { ProductionLineDTO } from './records';

/** The workshops of the user's tenant, or of one picked among the tenants, where they can be changed too. */
export class ProductionLineMgrList extends PagedListScreen<ProductionLineDTO, Routes['ProductionLineMgrList']> {
  override title = '车间管理';
  override noun = '车间';
  override idKey = 'productionLineId' as const;
  override path = '/biz/production/line';
  override formRoute = 'ProductionLineMgrAdd' as const;

  /**
   * The route's tenant comes first and the user's own is the fallback. This is evaluated once per
   * screen instance, so later changes to the params don't alter it.
   */
  private tenant = { operateTenantId: this.params.tenantId ?? constants.loginUser?.tenantId };

  override requestFilters() {
    return this.tenant;
  }

  /**
   * The base's params are spread last and win where both hold the same key.
   */
  override formParams(workshop?: ProductionLineDTO) {
    return { ...this.tenant, ...super.formParams(workshop) };
  }

  /**
   * The number on the card is the position in the list, not an ID: index 0 shows as 1.
   */
  override renderRow(workshop: ProductionLineDTO, index: number) {
    const { productionLineId, tenantId } = workshop;
    const params = { productionLineId, operateTenantId: tenantId, refresh: this.callBackFunction };
    const buttons = (
      <>
        <RowButton text="机台" look="detail" onPress={() => this.open('MachineMgrList', params)} />
        <RowButton text="窑车" look="detail" onPress={() => this.open('KilnCarMgrList', params)} />
        {this.params.tenantId && this.rowButtons(workshop)}
      </>
    );
    return (
      <Card buttons={buttons}>
        <Line label="编号" value={index + 1} />
        <Line label="车间名称" value={workshop.productionLineName} />
        <Line label="窑道名称" value={workshop.kilnRoadName} />
      </Card>
    );
  }
}
