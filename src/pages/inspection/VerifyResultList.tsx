/*
 * Lists the results of one type of inspection as cards, with the found values as tags. Filters,
 * deleting and editing come from `VerifyListBase`, and this class adds the export of a result as a
 * PDF. The values are unpacked from the text `resultValue` whenever a card is drawn.
 */
import { StyleSheet, Text } from 'react-native';
import { Card, EditDeleteTimeLock, exportPdfFile, joinNames, Line, RowButton } from '../../common';
import { itemResultsIn } from './itemResults';
import type { VerifyResultDTO } from './records';
import { Tags } from './Tags';
import { VerifyListBase } from './VerifyListBase';

class VerifyResultList extends VerifyListBase<VerifyResultDTO> {
  /**
   * `type` is set by the base class, whose fields are ready before those of this one.
   */
  override title = `${this.type.word}结果`;
  override idKey = 'resultId' as const;
  override path = '/biz/verify/result';

  /**
   * Puts the export in front of the inherited buttons. It is locked by `EditDeleteTimeLock` alone,
   * so a result whose order is in state "K" can still be exported while its edit button is locked.
   */
  override rowButtons(result: VerifyResultDTO) {
    const { resultId } = result;
    return (
      <>
        <RowButton
          text="导出"
          look="detail"
          icon={require('../../assets/icon/iconfont/export.png')}
          locked={EditDeleteTimeLock(result)}
          onPress={() => exportPdfFile('verify_internal_result_list', { resultId })}
        />
        {super.rowButtons(result)}
      </>
    );
  }

  override renderRow(result: VerifyResultDTO) {
    // Missing or unreadable text gives an empty list, so the card still appears, just without
    // tags.
    const found = itemResultsIn(result.resultValue);
    return (
      <Card buttons={this.rowButtons(result)}>
        <Line label="订单名称" value={result.orderName} />
        <Line label="砖型" value={joinNames(result.seriesName, result.brickTypeName)} />
        <Line label="客户名称" value={result.customerName} />
        <Line label="检验日期" value={result.verifyDate} />
        <Line label="试样数量" value={result.verifyAmount} />
        <Line label="报告日期" value={result.reportDate} />
        <Text style={styles.heading}>检验结果</Text>
        <Tags values={found.map(({ itemName, itemResultValue }) => [itemName, itemResultValue])} />
        <Line label="记录时间" value={result.gmtCreated} />
      </Card>
    );
  }
}

export { VerifyResultList as VerifyExternalResultList, VerifyResultList as VerifyInternalResultList };

const styles = StyleSheet.create({ heading: { fontSize: 16, fontWeight: 'bold', lineHeight: 28 } });
