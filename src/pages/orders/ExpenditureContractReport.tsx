import { StyleSheet, Text } from 'react-native';
import { Card, PagedListScreen, SearchBar, TableRow } from '../../common';
import type { OutSourcingTrackDTO } from './records';

interface Filters {
  searchOutsourcingTenantName: string;
}

/** When each outsourcing unit last got on with its orders. */
export class ExpenditureContractReport extends PagedListScreen<OutSourcingTrackDTO, undefined, Filters> {
  override title = '外协报表';
  override idKey = 'orderName' as const;
  override path = '/biz/out/sourcing/progress';

  override listPath() {
    return `${this.path}/findTrack`;
  }

  override initialFilters(): Filters {
    return { searchOutsourcingTenantName: '' };
  }

  override renderFilters() {
    return <SearchBar placeholder="外协名称" {...this.search('searchOutsourcingTenantName')} />;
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
