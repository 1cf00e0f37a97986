/*
 * Lists requests to buy material, with their terms and the state of their audit. Opened with a
 * material, it hands that on to the form, so a new request starts with it chosen. Filtering by
 * user is inherited from `MaterialListBase`, while the rows come from a path of their own.
 */
import { Card, Line } from '../../common';
import { MaterialListBase } from './MaterialListBase';
import { PurchaseTerms } from './PurchaseTerms';
import type { MaterialPurchaseDTO } from './records';

export class MaterialPurchaseList extends MaterialListBase<MaterialPurchaseDTO> {
  override title = '原料采购';
  override noun = '条采购';
  override idKey = 'purchaseId' as const;
  override path = '/biz/material/purchase';
  override formRoute = 'MaterialPurchaseAdd' as const;
  override auditTypeCode = 'MATERIAL_PURCHASE';
  override historyRoute = 'MaterialAuditBacklogDetail' as const;

  override listPath() {
    // The form posts under the same `path`, so only the list's address is changed, not `path`
    // itself.
    return `${this.path}/purchaseList`;
  }

  override formParams(purchase?: MaterialPurchaseDTO) {
    // A new request takes its material from the params, and `presetMaterial` turns a missing id
    // into an empty choice. An existing one goes through the base's params instead.
    return purchase ? super.formParams(purchase) : { classifyId: this.params.classifyId };
  }

  override renderRow(purchase: MaterialPurchaseDTO) {
    // The reviewer's line is kept even without a name and then shows an empty text, unlike in the
    // lists of movements, which leave it out.
    return (
      <Card buttons={this.auditButtons(purchase)}>
        <Line label="原料类别" value={purchase.parentClassifyName} badge={this.copyBadge(purchase)} />
        <Line label="原料名称" value={purchase.classifyName} />
        <Line label="重量(吨)" value={purchase.amount} />
        <PurchaseTerms purchase={purchase} />
        <Line label="提交人" value={purchase.operator} />
        <Line label="提交时间" value={purchase.gmtCreated} />
        <Line label="审核状态" value={purchase.auditState} />
        <Line label="审核人" value={purchase.currentAuditUserName} empty="" />
      </Card>
    );
  }
}
