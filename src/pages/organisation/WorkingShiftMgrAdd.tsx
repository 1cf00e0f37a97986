/*
 * Edits a shift with its name, workshop, department type and sort order. Workshops and types are
 * requested as two lists, and for a new shift each list also presets its field on arrival. An
 * existing shift keeps its workshop and type: both fields are fixed, and their values come from
 * the loaded record or else from the route's params.
 */
import { ChipField, RecordFormScreen, TextField, type Check, type Routes } from '../../common';
import { defaultWorkshop, WorkshopField } from './workshops';
import type { ProductionLineDTO, WorkingShiftTypeDTO } from './records';

interface ShiftFields {
  shiftName: string;
  shiftSort: string | number;
  productionLineId: number | null;
  shiftType: string | null;
}

interface Options {
  workshops: ProductionLineDTO;
  types: WorkingShiftTypeDTO;
}

/** A crew of one workshop; workshop and type stay as they were when it was made. */
export class WorkingShiftMgrAdd extends RecordFormScreen<ShiftFields, Routes['WorkingShiftMgrAdd'], Options> {
  override noun = '班次';
  override idKey = 'shiftId' as const;
  override path = '/biz/working/shift';
  override listRoute = 'WorkingShiftMgrList' as const;

  override loadChoices() {
    // The test of isNew keeps a preset from overwriting the workshop of an existing shift. Each
    // callback changes only its own field, so the two lists may arrive in either order.
    const chooseWorkshop = (workshops: ProductionLineDTO[]) =>
      this.isNew && this.changeFields({ productionLineId: defaultWorkshop(workshops) });
    // Presets the first type. An empty list leaves first undefined, so the field becomes null and
    // the check for it fails.
    const chooseType = ([first]: WorkingShiftTypeDTO[]) =>
      this.isNew && this.changeFields({ shiftType: first?.shiftType ?? null });
    this.loadOptions('workshops', '/biz/production/line/list', {}, { choose: chooseWorkshop });
    this.loadOptions('types', '/biz/working/shift/type/list', {}, { choose: chooseType });
  }

  override initialRecord(): ShiftFields {
    return { shiftName: '', shiftSort: 0, productionLineId: null, shiftType: null };
  }

  /** What the reply lacks, the list knew and handed over. */
  override fieldsOf(record: object) {
    // The record's value comes first, then the param, then null. A record without productionLineId
    // opened with the param 7 gets 7; with neither, the field is null and not undefined.
    const shift = super.fieldsOf(record);
    const { productionLineId = null, shiftType = null } = this.params;
    return {
      ...shift,
      productionLineId: shift.productionLineId ?? productionLineId,
      shiftType: shift.shiftType ?? shiftType,
    };
  }

  override checks({ shiftName, productionLineId, shiftType }: ShiftFields): Check[] {
    return [
      [!shiftName, '请填写班次名称'],
      [!productionLineId, '请选择生产车间'],
      [!shiftType, '请填写所属部门'],
    ];
  }

  /**
   * fixed stands after the spread, so it holds whatever the field's own props say. A new shift
   * leaves both choices open.
   */
  override renderFields() {
    const { workshops, types } = this.options;
    const fixed = !this.isNew;
    const typeOptions = types?.map((type) => ({ value: type.shiftType, label: type.shiftTypeName }));
    return (
      <>
        <TextField label="班次名称" required {...this.field('shiftName')} />
        <WorkshopField workshops={workshops} {...this.field('productionLineId')} fixed={fixed} />
        <ChipField label="所属部门" required options={typeOptions} {...this.field('shiftType')} fixed={fixed} />
        <TextField label="排序(升序)" required numeric {...this.field('shiftSort')} />
      </>
    );
  }
}
