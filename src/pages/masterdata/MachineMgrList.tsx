/*
 * Lists machines with the time of their last change, or of their creation if they have none. The
 * base class names the workshop on a row only when the list isn't limited to one, and only a
 * limited list passes on the time lock.
 */
import { Card, Line } from '../../common';
import type { MachineDTO } from './records';
import { WorkshopItemListBase } from './WorkshopItemListBase';

export class MachineMgrList extends WorkshopItemListBase<MachineDTO> {
  override title = '机台管理';
  override noun = '机台';
  override idKey = 'machineId' as const;
  override path = '/biz/machine';
  override formRoute = 'MachineMgrAdd' as const;

  override renderRow(machine: MachineDTO) {
    return (
      <Card buttons={this.rowButtons(machine, this.isLocked(machine))}>
        {this.renderWorkshop(machine)}
        <Line label="机台号" value={machine.machineName} />
        <Line label="最近更新时间" value={machine.gmtModified || machine.gmtCreated} />
      </Card>
    );
  }
}
