/*
 * Lists the daily checks of formed bricks, ten to a page, and works out the dry weight that each
 * card shows. The class mostly sets fields and overrides hooks of DayListBase: requestFilters
 * shapes what is asked for, renderRow draws each check, and formParams picks what the form is
 * opened with. The exported driedTonnes gives null instead of 0 when a check has no unit weight,
 * so a missing weight isn't shown as a real zero.
 */
import { Card, Columns, EditDeleteTimeLock, hasTenantOption, Line, numberOf, twoDecimals } from '../../common';
import { DRIED, weigh } from '../masterdata/weights';
import { DayListBase } from './DayListBase';
import { orNone } from './orNone';
import type { SemiFinishedCheckDTO } from './records';

/** What formed bricks weigh in tonnes once they are dry. */
export const driedTonnes = ({ unitWeight, brickAmount }: Pick<SemiFinishedCheckDTO, 'unitWeight' | 'brickAmount'>) =>
  numberOf(unitWeight) ? twoDecimals(weigh(brickAmount, unitWeight) * DRIED) : null;

export class SemiFinishedList extends DayListBase<SemiFinishedCheckDTO> {
  override title = '半成品管理';
  override noun = '条点验';
  override idKey = 'checkId' as const;
  override path = '/biz/semi/finished/check';
  override formRoute = 'SemiFinishedAdd' as const;
  override dayKey = 'productionTime';
  override pageSize = 10;
  override dropsSurplus = true;
  override onPull = { resets: ['day'], asks: 'always' } as const;

  /**
   * Read once, when the screen is created. It takes the hammer count, the sampled size and the wet
   * weight off every card together.
   */
  private hidesSampling = hasTenantOption('hideSamplingFields');

  override requestFilters() {
    // The inherited filters are spread last, so a checkState among them would replace this one.
    return { checkState: '0AA', ...super.requestFilters() };
  }

  /**
   * Without a check there are no params, which is the case of adding. An edit hands over only the
   * id, the workshop and the shift, the same keys that the SemiFinishedAdd route declares.
   */
  override formParams(check?: SemiFinishedCheckDTO) {
    if (!check) return undefined;
    const { checkId, productionLineId, shiftName, shiftId } = check;
    return { checkId, productionLineId, shiftName, shiftId };
  }

  override renderFloating() {
    return (
      <>
        {this.dayButton()}
        {this.exportButton('semi_finished_check')}
      </>
    );
  }

  override renderRow(check: SemiFinishedCheckDTO) {
    // An absent list shows 无, whereas a list that is there but has no names leaves the line blank.
    const { staffNameList } = check;
    return (
      <Card buttons={this.rowButtons(check, EditDeleteTimeLock(check))}>
        <Line label="机台" value={check.machineName} />
        <Line label="生产时间" value={check.productionTime} />
        <Line label="砖型" value={check.orderName} />
        <Line label="记录时间" value={check.gmtCreated} />
        <Columns>
          <>
            <Line label="数量(块)" value={check.brickAmount} />
            <Line label="重量(吨)" value={driedTonnes(check)} />
            <Line label="员工" value={staffNameList?.join(' ')} empty={staffNameList ? '' : '无'} />
            <Line label="累计块数" value={check.completeBrickAmount} />
            <Line label="废品数" value={orNone(check.wasteNumber)} />
            {!this.hidesSampling && <Line label="锤数" value={orNone(check.hammerNumber)} />}
          </>
          <>
            <Line label="单重(Kg)" value={orNone(check.unitWeight)} />
            <Line label="班次" value={check.shiftName} />
            <Line label="代班" value={orNone(check.standIn)} />
            {!this.hidesSampling && (
              <>
                <Line label="抽检尺寸" value={orNone(check.samplingSize)} />
                <Line label="单重(湿重)" value={orNone(check.singleWeight)} />
              </>
            )}
          </>
        </Columns>
      </Card>
    );
  }
}
