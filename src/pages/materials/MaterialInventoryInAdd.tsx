/*
 * Enters material that came in and names who audits it first. Choosing the material, and adding
 * the people, is left to `MaterialAddBase`; this class supplies the weight, the date and the
 * pictures. The direction `I` goes both into the record and into the request for reviewers, so the
 * two have to agree.
 */
import { DateField, dayAfter, isEmpty, PicturesField, TextField, type Check, type Routes } from '../../common';
import { MaterialAddBase, type MaterialFields } from './MaterialAddBase';
import type { MaterialInventoryDTO } from './records';

type ArrivalFields = MaterialFields & Pick<MaterialInventoryDTO, 'io' | 'weight' | 'ioDate' | 'compressFileList'>;

export class MaterialInventoryInAdd extends MaterialAddBase<ArrivalFields, Routes['MaterialInventoryInAdd']> {
  override noun = '入库';
  override idKey = 'inventoryId' as const;
  override path = '/biz/material/inventory';
  override listRoute = 'MaterialInventoryInList' as const;
  override listTitle = '原料入库';

  override reviewerBody() {
    // The base's body is spread last and would win if it named `io` as well.
    return { io: 'I', ...super.reviewerBody() };
  }

  override initialRecord(): ArrivalFields {
    // The material from the params is laid in first, so a form opened from one material's list
    // starts with it chosen.
    return { ...this.presetMaterial(), io: 'I', weight: '', ioDate: dayAfter(0), compressFileList: [] };
  }

  override checks({ classifyId, weight }: ArrivalFields): Check[] {
    return [
      [!classifyId, '请选择原料名称'],
      [isEmpty(weight), '请输入重量'],
    ];
  }

  /**
   * The category only serves the chips, so it is taken out here; everything else on the form is
   * saved.
   */
  override saveBody({ parentClassifyId, ...arrival }: ArrivalFields) {
    return { ...arrival, ...this.people() };
  }

  override renderFields() {
    return (
      <>
        {this.renderMaterial()}
        <TextField label="重量(吨)" required numeric {...this.field('weight')} />
        <DateField label="入库时间" {...this.field('ioDate')} />
        {this.renderReviewer()}
        <PicturesField label="附件" {...this.field('compressFileList')} />
      </>
    );
  }
}
