/*
 * Asks for material to be bought, giving its weight and the first reviewer. The choice of material
 * and the people come from `MaterialAddBase`. Supplier and budget travel with the request but have
 * no input here; `MaterialAudit` lets auditors add them later.
 */
import { isEmpty, TextField, type Check, type Routes } from '../../common';
import { MaterialAddBase, type MaterialFields } from './MaterialAddBase';
import type { MaterialPurchaseDTO } from './records';

type PurchaseFields = MaterialFields & Pick<MaterialPurchaseDTO, 'amount' | 'supplier' | 'budget'>;

export class MaterialPurchaseAdd extends MaterialAddBase<PurchaseFields, Routes['MaterialPurchaseAdd']> {
  override noun = '采购';
  override idKey = 'purchaseId' as const;
  override path = '/biz/material/purchase';
  override listRoute = 'MaterialPurchaseList' as const;
  override listTitle = '原料采购';

  override initialRecord(): PurchaseFields {
    // Supplier and budget start as empty strings, which the audit screen takes as not yet given.
    return { ...this.presetMaterial(), amount: '', supplier: '', budget: '' };
  }

  override checks({ classifyId, amount }: PurchaseFields): Check[] {
    return [
      [!classifyId, '请选择原料名称'],
      [isEmpty(amount), '请输入数量'],
    ];
  }

  /**
   * The lit category is split off because it only serves the chips; the rest is saved together
   * with the people.
   */
  override saveBody({ parentClassifyId, ...purchase }: PurchaseFields) {
    return { ...purchase, ...this.people() };
  }

  override renderFields() {
    return (
      <>
        {this.renderMaterial()}
        <TextField label="重量(吨)" required numeric {...this.field('amount')} />
        {this.renderReviewer()}
      </>
    );
  }
}
