/*
 * Edits one material, new or existing. The unit is held twice, as a name for the field and as an
 * id for the record; the check looks at the id, and the name is dropped before saving.
 */
import { RecordField, RecordFormScreen, TextField, type Check, type Routes } from '../../common';
import type { HlMaterialListingDTO, PortalUnitDTO } from './records';

/**
 * The unit id is '' until a unit is chosen, which the check refuses.
 */
type MaterialFields = Omit<HlMaterialListingDTO, 'materialId' | 'unitId'> & { unitId: number | '' };

export class HLMaterialListingAdd extends RecordFormScreen<
  MaterialFields,
  Routes['HLMaterialListingAdd'],
  { units: PortalUnitDTO }
> {
  override noun = '物资';
  override idKey = 'materialId' as const;
  override path = '/biz/hl/material/listing';
  override listRoute = 'HLMaterialListingList' as const;
  override listTitle = '物资目录';

  override loadChoices() {
    this.loadOptions('units', '/biz/portal/unit/list');
  }

  /**
   * The model starts as "其他", so a material without one of its own passes the check untouched; it
   * fails only when the user clears the field.
   */
  override initialRecord(): MaterialFields {
    return { materialName: '', materialModal: '其他', unitId: '', unitName: '', materialPrice: '', materialCode: '' };
  }

  override checks(material: MaterialFields): Check[] {
    return [
      [!material.materialName, '请输入物资名称'],
      [!material.unitId, '请选择单位'],
      [!material.materialModal, '请输入规格型号'],
      // A loaded 0 stands for no price.
      [!material.materialPrice, '请输入单价'],
    ];
  }

  /**
   * Takes out unitName, which only serves the field; unitId stays in the body and says which unit
   * is meant.
   */
  override saveBody({ unitName, ...material }: MaterialFields) {
    return material;
  }

  override renderFields() {
    return (
      <>
        <TextField label="名称" required placeholder="请输入物资名称" {...this.field('materialName')} />
        <TextField label="规格型号" required {...this.field('materialModal')} />
        <RecordField
          label="单位"
          required
          kind="Unit"
          noRows="请先添加单位"
          {...this.named('units', '/biz/portal/unit/getUnitByName', 'unitName', 'unitId')}
        />
        <TextField label="单价" required numeric {...this.field('materialPrice')} />
        <TextField label="关联标识" {...this.field('materialCode')} />
      </>
    );
  }
}
