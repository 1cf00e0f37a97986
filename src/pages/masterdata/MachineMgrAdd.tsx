/*
 * Sets up the form for one machine, with its number and its workshop. As for kiln cars, the base
 * class handles the choice of workshop and the tenant.
 */
import { TextField, type Check, type Routes } from '../../common';
import { WorkshopItemAddBase } from './WorkshopItemAddBase';

interface MachineFields {
  machineName: string;
  productionLineId: number | null;
}

export class MachineMgrAdd extends WorkshopItemAddBase<MachineFields, Routes['MachineMgrAdd']> {
  override noun = '机台';
  override idKey = 'machineId' as const;
  override path = '/biz/machine';
  override listRoute = 'MachineMgrList' as const;

  override initialRecord(): MachineFields {
    // With productionLineId 3 in the params the record belongs to workshop 3; without one, null
    // stands until a workshop is chosen.
    return { machineName: '', productionLineId: this.params.productionLineId ?? null };
  }

  override checks(machine: MachineFields): Check[] {
    return [[!machine.machineName, '请输入机台号']];
  }

  override renderFields() {
    return (
      <>
        {this.renderWorkshops()}
        <TextField label="机台号" required {...this.field('machineName')} />
      </>
    );
  }
}
