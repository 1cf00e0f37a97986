/*
 * Lists outsourced orders with their progress, grouped by order, then product series, then brick
 * type and unit. The chips and the search bar write to the shared filters state, from which the
 * inherited list makes its requests. The chosen category is also passed down to ProgressInfo,
 * which decides by it which figures to show.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Card, Chips, PagedListScreen, SearchBar } from '../../common';
import { ProgressInfo, type Category } from './ProgressInfo';
import type { OutSourcingProgressDTO } from './records';

interface Filters {
  category: Category;
  searchKeyWord: string;
}

/**
 * The values must be members of Category, because ProgressInfo looks up its figures by them.
 */
const categories: { value: Category; label: string }[] = [
  { value: 'all', label: '全部' },
  { value: 'semifinished', label: '成型' },
  { value: 'encastage', label: '入窑' },
  { value: 'goods', label: '成品' },
];

/** How far the outsourcing units are with each order. */
export class OutsourcingProcess extends PagedListScreen<OutSourcingProgressDTO, undefined, Filters> {
  override title = '外协进度';
  /**
   * Rows are told apart by order name, as the row type has no numeric id.
   */
  override idKey = 'orderName' as const;
  override path = '/biz/out/sourcing/progress';
  override pageSize = 4;

  /**
   * The list is read from "/biz/out/sourcing/progress/get", not from the bare path.
   */
  override listPath() {
    return `${this.path}/get`;
  }

  /**
   * Starts with the whole range of figures and no keyword.
   */
  override initialFilters(): Filters {
    return { category: 'all', searchKeyWord: '' };
  }

  override renderFilters() {
    return (
      <>
        <View style={styles.chips}>
          <Chips options={categories} {...this.filter('category')} />
        </View>
        <SearchBar placeholder="外协/客户/合同/订单" {...this.search('searchKeyWord')} />
      </>
    );
  }

  /**
   * Both nested lists may be null or missing, in which case the card simply ends earlier. An info
   * row is keyed by brick type and unit together, since one brick type may be made by two units
   * within a series.
   */
  override renderRow(order: OutSourcingProgressDTO) {
    return (
      <Card>
        <Text style={styles.heading}>{`客户：${order.customerName ?? '无'}`}</Text>
        <Text style={styles.heading}>{`合同：${order.contractName ?? '无'}`}</Text>
        {order.spOutSourcingProgressProductDTOList?.map((product) => (
          <View key={product.seriesName}>
            <Text style={styles.series}>{product.seriesName}</Text>
            {product.spOutSourcingProgressInfoDTOList?.map((info) => (
              <ProgressInfo
                key={`${info.brickTypeName}/${info.outsourcingTenantName}`}
                info={info}
                category={this.state.filters.category}
              />
            ))}
          </View>
        ))}
      </Card>
    );
  }
}

const styles = StyleSheet.create({
  chips: { paddingHorizontal: 5, paddingTop: 5 },
  heading: { fontSize: 16, fontWeight: 'bold', lineHeight: 28 },
  series: { marginTop: 6, padding: 6, fontSize: 16, backgroundColor: '#F6F9FA' },
});
