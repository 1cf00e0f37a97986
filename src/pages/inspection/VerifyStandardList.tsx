/*
 * Shows the standards of one type of inspection as cards, each with its order and its requirements
 * as tags of name and reference value. Requests, buttons and locks come from `VerifyListBase`.
 */
import { Card, joinNames, Line } from '../../common';
import type { VerifyStandardDTO } from './records';
import { Tags } from './Tags';
import { VerifyListBase } from './VerifyListBase';

class VerifyStandardList extends VerifyListBase<VerifyStandardDTO> {
  override title = `${this.type.word}标准管理`;
  override idKey = 'standardId' as const;
  override path = '/biz/verify/standard';

  override renderRow(standard: VerifyStandardDTO) {
    // A standard may come with null for its requirements, which counts as none here, so `map`
    // below has a list.
    const items = standard.spVerifyItemDTOList ?? [];
    return (
      <Card buttons={this.rowButtons(standard)}>
        <Line label="订单名称" value={standard.orderName} />
        <Line label="客户名称" value={standard.customerName} />
        <Line label="砖型" value={joinNames(standard.seriesName, standard.brickTypeName)} />
        <Line label="创建时间" value={standard.gmtCreated} />
        <Tags values={items.map(({ itemName, itemRefValue }) => [itemName, itemRefValue])} />
      </Card>
    );
  }
}

export { VerifyStandardList as VerifyExternalStandardList, VerifyStandardList as VerifyInternalStandardList };
