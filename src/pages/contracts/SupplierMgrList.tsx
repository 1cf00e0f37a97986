/*
 * Lists the suppliers as cards with the base list's row buttons. The form route leads to
 * SupplierMgrAdd, which names this list as its way back and uses the same path and id key, so
 * these settings have to change together.
 */
import { Card, Line, PagedListScreen } from '../../common';
import type { SupplierDTO } from './records';

export class SupplierMgrList extends PagedListScreen<SupplierDTO> {
  override title = '供应商';
  override noun = '供应商';
  override idKey = 'supplierId' as const;
  override path = '/biz/supplier';
  override formRoute = 'SupplierMgrAdd' as const;

  /**
   * A null or empty abbreviation falls back to the full name.
   */
  override renderRow(supplier: SupplierDTO) {
    return (
      <Card buttons={this.rowButtons(supplier)}>
        <Line label="供应商名称" value={supplier.supplierName} />
        <Line label="供应商简称" value={supplier.supplierAbbreviation || supplier.supplierName} />
        <Line label="联系人" value={supplier.supplierContact} />
        <Line label="联系电话" value={supplier.supplierTel} />
        <Line label="排序" value={supplier.supplierSort} />
      </Card>
    );
  }
}
