/*
 * Sets up the form for one piece of equipment. The department is taken from the params into the
 * record and has no field, so the user edits only the name and the sort number.
 */
import { RecordFormScreen, TextField, type Check, type Routes } from '../../common';

interface EquipmentFields {
  departmentId: number | null;
  equipmentName: string;
  equipmentSort: string | number;
}

export class EquipmentMgrAdd extends RecordFormScreen<EquipmentFields, Routes['EquipmentMgrAdd']> {
  override noun = '设备';
  override idKey = 'equipmentId' as const;
  override path = '/biz/equipment';
  override listRoute = 'EquipmentMgrList' as const;

  override initialRecord(): EquipmentFields {
    // A missing department becomes null, and the sort number starts at 0.
    return { departmentId: this.params.departmentId ?? null, equipmentName: '', equipmentSort: 0 };
  }

  override checks(equipment: EquipmentFields): Check[] {
    return [[!equipment.equipmentName, '请输入设备名称']];
  }

  override renderFields() {
    return (
      <>
        <TextField label="设备名称" required {...this.field('equipmentName')} />
        <TextField label="排序(升序)" required numeric {...this.field('equipmentSort')} />
      </>
    );
  }
}
