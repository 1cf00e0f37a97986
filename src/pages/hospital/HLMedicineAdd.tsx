/*
 * Edits one medicine, new or existing. Its specification is either the fixed word "其他" or typed
 * text, and isOwnSpec remembers which, since the text alone can't tell. The flag is worked out on
 * loading, changed with the chips and removed before saving, together with the unit's name.
 */
import { ChipField, isEmpty, RecordField, RecordFormScreen, TextField, type Check, type Routes } from '../../common';
import type { HlMedicineDTO, PortalUnitDTO } from './records';

type MedicineFields = Omit<HlMedicineDTO, 'medicineId' | 'unitId'> & {
  unitId: number | '';
  /** Whether the strength and packing are typed: "其他" can be typed too. */
  isOwnSpec: boolean;
};

/**
 * Serves as the chip's value, as the stored specification and as the test on loading, so all three
 * have to use this constant.
 */
const other = '其他';
/**
 * The order counts: renderFields uses isOwnSpec as the index, false for 0 and true for 1.
 */
const specs = [other, '自填'].map((label) => ({ value: label, label }));

export class HLMedicineAdd extends RecordFormScreen<MedicineFields, Routes['HLMedicineAdd'], { units: PortalUnitDTO }> {
  override noun = '药品';
  override idKey = 'medicineId' as const;
  override path = '/biz/hl/medicine';
  override listRoute = 'HLMedicineList' as const;
  override listTitle = '药品目录';

  override loadChoices() {
    this.loadOptions('units', '/biz/portal/unit/list');
  }

  override initialRecord(): MedicineFields {
    return {
      medicineName: '',
      isOwnSpec: false,
      medicineSpec: other,
      registrationNumber: '',
      unitId: '',
      unitName: '',
      guidingPrice: '',
      salePrice: '',
      productionAddr: '',
      medicingSort: 0,
      medicineCode: '',
    };
  }

  /**
   * The flag isn't saved, so it is derived from the text: "10mg" gives true and shows the text
   * field, "其他" gives false and hides it.
   */
  override fieldsOf(record: object) {
    const fields = super.fieldsOf(record);
    return { ...fields, isOwnSpec: fields.medicineSpec !== other };
  }

  /**
   * Flag and text change together. Choosing "自填" empties the text, so the check holds until
   * something is typed; going back restores "其他", which passes.
   */
  private changeSpec = (chosen: string) =>
    this.changeFields(
      chosen === other ? { isOwnSpec: false, medicineSpec: other } : { isOwnSpec: true, medicineSpec: '' },
    );

  /**
   * The guiding price goes through isEmpty, as ! would also refuse a numeric 0. The sale price may
   * stay empty.
   */
  override checks(medicine: MedicineFields): Check[] {
    return [
      [!medicine.medicineName, '请输入物资名称'],
      [!medicine.medicineSpec, '请输入规格型号'],
      [!medicine.unitId, '请选择单位'],
      [isEmpty(medicine.guidingPrice), '请输入指导价格'],
    ];
  }

  /**
   * Neither the unit's name nor the flag belongs in the saved record; unitId and medicineSpec
   * carry what they stand for.
   */
  override saveBody({ unitName, isOwnSpec, ...medicine }: MedicineFields) {
    return medicine;
  }

  override renderFields() {
    const { isOwnSpec } = this.state.fields;
    return (
      <>
        <TextField label="名称" required placeholder="请输入药品名称" {...this.field('medicineName')} />
        <ChipField
          label="型号选择"
          required
          options={specs}
          value={specs[Number(isOwnSpec)].value}
          onChange={this.changeSpec}
        />
        {isOwnSpec && <TextField label="规格型号" required {...this.field('medicineSpec')} />}
        <TextField label="注册证号" {...this.field('registrationNumber')} />
        <RecordField
          label="单位"
          required
          kind="Unit"
          noRows="请先添加单位"
          {...this.named('units', '/biz/portal/unit/getUnitByName', 'unitName', 'unitId')}
        />
        <TextField label="指导价格" required numeric {...this.field('guidingPrice')} />
        <TextField label="零售价格" numeric {...this.field('salePrice')} />
        <TextField label="生产地址" {...this.field('productionAddr')} />
        <TextField label="排序(升序)" required numeric placeholder="0" {...this.field('medicingSort')} />
        <TextField label="关联标识" {...this.field('medicineCode')} />
      </>
    );
  }
}
