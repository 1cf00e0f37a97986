/*
 * Lists kiln cars and lets the user set one free or mark it as broken down. Both actions ask
 * first, then go through changeState, which posts the new state and hands the reply to
 * finishChange. The base class supplies the workshop line and the time lock.
 */
import { Card, confirm, Line, RowButton } from '../../common';
import type { KilnCarDTO } from './records';
import { WorkshopItemListBase } from './WorkshopItemListBase';

export class KilnCarMgrList extends WorkshopItemListBase<KilnCarDTO> {
  override title = '窑车管理';
  override noun = '窑车';
  override idKey = 'kilnCarId' as const;
  override path = '/biz/kiln/car';
  override formRoute = 'KilnCarMgrAdd' as const;

  private changeState(car: KilnCarDTO, kilnCarState: string) {
    // Just the id and the new state are sent, not the whole car, so its other fields aren't
    // written back from an old row.
    const body = { kilnCarId: car.kilnCarId, kilnCarState };
    this.postChange(car, `${this.path}/modify`, body, (reply) => this.finishChange(reply, '操作成功'));
  }

  override renderRow(car: KilnCarDTO) {
    // The change is made in the callback of confirm, so nothing is posted before the user agrees.
    // The time lock is passed to rowButtons alone and doesn't touch these two actions.
    const free = () => confirm('您确定置闲该窑车吗？', () => this.changeState(car, 'F'));
    const breakDown = () => confirm('您确定置该窑车故障吗？', () => this.changeState(car, 'B'));
    const buttons = (
      <>
        <RowButton text="置闲" look="free" onPress={free} />
        <RowButton text="故障" look="breakdown" onPress={breakDown} />
        {this.rowButtons(car, this.isLocked(car))}
      </>
    );
    return (
      <Card buttons={buttons}>
        {this.renderWorkshop(car)}
        <Line label="窑车号" value={car.kilnCarName} />
        <Line label="窑车状态" value={car.kilnCarStateName} />
        <Line label="更新时间" value={car.gmtModified} />
      </Card>
    );
  }
}
