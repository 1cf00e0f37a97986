/*
 * Lists outsourcing units as cards with the newest update time of three production stages. The
 * shared list screen does the searching; this class gives it the search key, the address and the
 * look of a row. A stage without a time reads 暂无进展.
 */
import { StyleSheet, Text } from 'react-native';
import { Card, SearchList, TableRow } from '../../common';
import type { OutSourcingTrackDTO } from './records';

/** When each outsourcing unit last got on with its orders. */
export class ExpenditureContractReport extends SearchList<OutSourcingTrackDTO> {
  override title = '外协报表';
  override hint = '外协名称';
  override searchKey = 'searchOutsourcingTenantName';
  override idKey = 'orderName' as const;
  override path = '/biz/out/sourcing/progress';

  override listPath() {
    // Rows come from `/biz/out/sourcing/progress/findTrack` rather than from an address that the
    // base class would form.
    return `${this.path}/findTrack`;
  }

  override renderRow(track: OutSourcingTrackDTO) {
    return (
      <Card>
        <Text style={styles.name}>{track.outsourcingAbbreviation || track.outsourcingName}</Text>
        <TableRow cells={['项目名称', ' 最近更新时间']} isHeading />
        <TableRow cells={['成型', track.semiNewestTime || '暂无进展']} />
        <TableRow cells={['入窑', track.encastageNewestTime || '暂无进展']} />
        <TableRow cells={['成品', track.goodsNewestTime || '暂无进展']} />
      </Card>
    );
  }
}

const styles = StyleSheet.create({ name: { fontSize: 17, fontWeight: 'bold', lineHeight: 30 } });
