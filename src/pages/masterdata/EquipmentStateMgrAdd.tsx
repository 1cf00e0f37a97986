/*
 * Sets up the form for one inspection, which records a state and a remark for the equipment named
 * in the params. It can be opened from the equipment list or from the list of inspections, and
 * openList tells the two cases apart by the equipment's name.
 */
import { ChipField, hasOption, RecordFormScreen, TextField, type Check, type Routes } from '../../common';
import { equipmentStates } from './records';

interface InspectionFields {
  equipmentId: number | null;
  equipmentState: string;
  remark: string;
}

export class EquipmentStateMgrAdd extends RecordFormScreen<InspectionFields, Routes['EquipmentStateMgrAdd']> {
  override noun = '明细';
  override idKey = 'recordId' as const;
  override path = '/biz/equipment/record';
  override listRoute = 'EquipmentStateMgrList' as const;

  override initialRecord(): InspectionFields {
    // A new inspection starts as '0AA', the option labelled 正常, so it passes the check without a
    // tap.
    return { equipmentId: this.params.equipmentId ?? null, equipmentState: '0AA', remark: '' };
  }

  override checks({ equipmentState }: InspectionFields): Check[] {
    // The state must be one of the options on offer, so an unknown code is refused just like an
    // empty one.
    return [[!hasOption(equipmentStates, equipmentState), '请勾选设备状态']];
  }

  // A new one is sent without the key of its id.
  override saveBody(inspection: InspectionFields) {
    return { ...inspection, recordId: this.recordId };
  }

  /** Only the list itself opens the form without a name: it lies below then. */
  override openList() {
    // The refresh is passed on so that the inspection list can still call it when it is left.
    const { equipmentId, equipmentName, refresh } = this.params;
    // Id 7 with a name gives params for the list of equipment 7, while id 7 alone gives undefined.
    const params = equipmentId && equipmentName ? { equipmentId, equipmentName, refresh } : undefined;
    this.open('EquipmentStateMgrList', params);
  }

  override renderFields() {
    return (
      <>
        <ChipField label="设备状态" required options={equipmentStates} {...this.field('equipmentState')} />
        <TextField label="状态说明" multiline {...this.field('remark')} />
      </>
    );
  }
}
