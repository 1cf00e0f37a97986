/*
 * Shows the kiln car loadings of one day, with a button for the day and two exports. The chosen
 * day lives in the filters, where DayListBase puts it into the request under dayKey. Records can
 * be deleted here but not edited, and each card groups its bricks by order line.
 */
import { View } from 'react-native';
import { Card, Columns, CommonStyles, EditDeleteTimeLock, Line, rowsOf } from '../../common';
import { DayListBase } from './DayListBase';
import type { EncastageRecordDTO } from './records';

export class EncastageList extends DayListBase<EncastageRecordDTO> {
  override title = '装窑管理';
  override noun = '条装窑记录';
  override idKey = 'encastageId' as const;
  override path = '/biz/encastage/record';
  override formRoute = 'EncastageAdd' as const;
  override dayKey = 'encastageTime';
  override dropsSurplus = true;

  /**
   * The detail export gets the chosen day under gmtCreated, whereas the list asks by
   * encastageTime. The report export is given no filters of its own here, only its question and
   * file text.
   */
  override renderFloating() {
    const report = { question: '您确定要导出报表文件吗？', file: '报表文件', showsRefusal: true };
    return (
      <>
        {this.dayButton()}
        {this.exportButton('encastage', { text: '明细', filters: { gmtCreated: this.state.filters.day } })}
        {this.exportButton('encastage_report', { text: '报表', ...report })}
      </>
    );
  }

  /**
   * EditDeleteTimeLock is called as a plain function on the record, and its result goes to the
   * delete button. The lines are keyed by detailId.
   */
  override renderRow(loading: EncastageRecordDTO) {
    return (
      <Card buttons={this.deleteButton(loading, EditDeleteTimeLock(loading))}>
        <Line label="装窑日期" value={loading.encastageTime} />
        <Line label="窑车" value={loading.kilnCarName} />
        <Line label="窑道名称" value={loading.kilnRoadName} />
        {rowsOf(loading.spEncastageDetailDTOList).map((line) => (
          <View key={line.detailId} style={CommonStyles.rowSplitViewStyle}>
            <Columns>
              <Line label="砖型" value={line.orderName} />
              <Line label="数量" value={line.brickAmount} />
            </Columns>
            <Columns>
              <Line label="合同数量" value={line.orderBrickAmount} />
              <Line label="累计装窑数量" value={line.accumulateBrickAmount} />
            </Columns>
          </View>
        ))}
        <Line label="合计重量" value={loading.totalWeight} unit="吨" />
      </Card>
    );
  }
}
