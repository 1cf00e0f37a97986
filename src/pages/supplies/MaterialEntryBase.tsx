/*
 * Enters materials one after another: a material is picked, an amount typed, and the two become a
 * line of the document. The entry in the state holds the whole picked record, from which the fixed
 * fields show model, unit and price. The checks guard lineOf, which freezes these facts and the
 * total into the line. Subclasses can add stock through renderStock and change what picking or
 * confirming does.
 */
import type { ReactNode } from 'react';
import { Card, LineEntryScreen, SearchField, TextField, type Check } from '../../common';
import type { HlMaterialListingDTO } from '../hospital/records';
import { isAmount, moneyOf } from './amounts';
import { MaterialFacts } from './MaterialFacts';
import type { HlStorageDetailDTO } from './records';

export interface MaterialEntry {
  material: HlMaterialListingDTO | null;
  /**
   * Text while it is typed; a number only where the code sets it.
   */
  materialAmount: number | string;
}

export interface MaterialOptions {
  materials: HlMaterialListingDTO;
}

/** Enters the materials of a document, each by its amount. */
export abstract class MaterialEntryBase<
  Params extends { refresh?: (lines: HlStorageDetailDTO[]) => void },
  Options extends MaterialOptions = MaterialOptions,
> extends LineEntryScreen<HlStorageDetailDTO, MaterialEntry, Params, Options> {
  override title = '新增明细';

  override loadChoices() {
    this.loadOptions('materials', '/biz/hl/material/listing/list', { pageSize: 100 });
  }

  /**
   * The first entry starts at 0 and later ones start blank. Neither passes isAmount, so an
   * untouched amount can't become a line.
   */
  override initialRecord(): MaterialEntry {
    return { material: null, materialAmount: 0 };
  }

  override nextEntry(): MaterialEntry {
    return { material: null, materialAmount: '' };
  }

  override checks({ material, materialAmount }: MaterialEntry): Check[] {
    return [
      [!material, '请选择物资'],
      [!isAmount(materialAmount), '请输入数量'],
    ];
  }

  /**
   * Relies on the checks having passed, as material! would fail on null. The names and the price
   * are copied, so the line doesn't depend on the options later. An amount of 3 at a price of 2.5
   * gives a total of 7.5; without a price the total is 0.
   */
  override lineOf({ material, materialAmount }: MaterialEntry): HlStorageDetailDTO {
    const { materialId, materialName, materialModal, unitId, unitName = null, materialPrice } = material!;
    const materialTotalPrice = moneyOf(materialAmount, materialPrice);
    const named = { materialId, materialName, materialModal, unitId, unitName };
    return { ...named, materialAmount, materialPrice, materialTotalPrice };
  }

  protected pick = (material: HlMaterialListingDTO) => this.changeFields({ material });

  /** What 确定 in the picker does: an amount belongs to the material that it was typed for. */
  protected confirmMaterial() {
    // Setting 0 makes the checks refuse the line until an amount is typed for the new material.
    this.changeFields({ materialAmount: 0 });
  }

  /** Stands between the material and its facts. */
  protected renderStock(): ReactNode {
    return null;
  }

  override renderLine(line: HlStorageDetailDTO) {
    return (
      <Card buttons={this.removeButton(line)}>
        <MaterialFacts line={line} />
      </Card>
    );
  }

  override renderFields() {
    const { material, materialAmount } = this.state.fields;
    // These fields follow from the picked material, so they are fixed and ask for a pick while
    // empty.
    const ofMaterial = { required: true, fixed: true, placeholder: '请先选择物资' };
    return (
      <>
        <SearchField<HlMaterialListingDTO>
          label="物资"
          required
          placeholder="选择物资"
          hint="物资名称"
          byReturnKey
          noun="物资"
          noRows="暂无物资"
          rows={this.options.materials}
          idKey="materialId"
          labelKey="materialName"
          value={material?.materialId}
          name={material?.materialName ?? null}
          onPick={(picked) => this.pick(picked)}
          onConfirm={(close) => {
            // The amount is reset before the picker closes, so the form doesn't come back with the
            // amount of the former material.
            this.confirmMaterial();
            close();
          }}
        />
        {this.renderStock()}
        <TextField label="规格型号" {...ofMaterial} value={material?.materialModal ?? ''} />
        <TextField label="单位" {...ofMaterial} value={material?.unitName ?? ''} />
        <TextField label="数量" required numeric selectTextOnFocus {...this.field('materialAmount')} />
        <TextField label="价格" {...ofMaterial} value={material?.materialPrice || ''} />
        <TextField
          label="金额"
          required
          fixed
          placeholder="请输入总金额"
          value={materialAmount === '' ? '' : moneyOf(materialAmount, material?.materialPrice)}
        />
      </>
    );
  }
}
