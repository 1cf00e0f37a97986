/*
 * Lists the suppliers by page, each with its kind as a coloured badge.
 */
import { Badge, Card, Line, PagedListScreen } from '../../common';
import type { PortalSupplierDTO } from './records';

export class HLPortalSupplierList extends PagedListScreen<PortalSupplierDTO> {
  override title = '供货单位';
  override noun = '单位';
  override idKey = 'supplierId' as const;
  override path = '/biz/portal/supplier';
  override formRoute = 'HLPortalSupplierAdd' as const;

  override renderRow(supplier: PortalSupplierDTO) {
    // One test picks both word and colour, and the badge and the line below share the word, so
    // they can't disagree. Every type but 'M' counts as "物资".
    const [kind, colour] = supplier.supplierType === 'M' ? ['药品', '#FF9999'] : ['物资', '#FFB800'];
    return (
      <Card buttons={this.rowButtons(supplier)}>
        <Line label="供货单位" value={supplier.supplierName} badge={<Badge text={kind} colour={colour} />} />
        <Line label="关联标识" value={supplier.supplierCode} />
        <Line label="单位分类" value={kind} />
        <Line label="排序" value={supplier.supplierSort} />
      </Card>
    );
  }
}
