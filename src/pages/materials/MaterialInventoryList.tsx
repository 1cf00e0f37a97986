import { StyleSheet, Text, View } from 'react-native';
import { Card, Line, PagedListScreen, twoDecimals } from '../../common';
import type { OfMaterial } from './MaterialListBase';
import type { MaterialInventoryDTO } from './records';

const tints = { I: 'rgba(255, 0, 0, 0.2)', O: 'rgba(0, 255, 0, 0.2)' };

/** What came and went of one material, with the stock before and after. */
export class MaterialInventoryList extends PagedListScreen<MaterialInventoryDTO, OfMaterial> {
  override title = '原料库存';
  override idKey = 'inventoryId' as const;
  override path = '/biz/material/inventory';
  override pageSize = 30;

  override requestFilters() {
    return { classifyId: this.params.classifyId, io: null, searchInventory: 'Y' };
  }

  override renderFilters() {
    return (
      <View style={styles.head}>
        <View style={styles.texts}>
          <Text style={styles.text}>原料名称：{this.params.classifyName ?? ''}</Text>
          <Text style={styles.text}>重量单位：吨</Text>
        </View>
        <Text style={[styles.tag, { backgroundColor: tints.I }]}>入库</Text>
        <Text style={[styles.tag, { backgroundColor: tints.O }]}>出库</Text>
      </View>
    );
  }

  override renderRow(movement: MaterialInventoryDTO) {
    const isInbound = movement.io === 'I';
    const word = isInbound ? '入库' : '出库';
    return (
      <Card tint={isInbound ? tints.I : tints.O}>
        <Line label="库存重量" value={twoDecimals(movement.beforeInventoryWeight)} />
        <Line label={`${word}重量`} value={movement.weight} />
        <Line label="结余库存" value={twoDecimals(movement.afterInventoryWeight)} />
        <Line label={`${word}时间`} value={movement.ioDate} />
        <Line label="经办人" value={movement.operator} />
        {!isInbound && (
          <>
            <Line label="客户名称" value={movement.customerName} />
            <Line label="需求订单" value={movement.orderName} />
          </>
        )}
        <Line label="更新时间" value={movement.gmtModified || movement.gmtCreated} />
      </Card>
    );
  }
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'flex-start', gap: 8, padding: 10, paddingBottom: 0 },
  texts: { flex: 1 },
  text: { fontSize: 16, lineHeight: 26, fontWeight: 'bold' },
  tag: { paddingHorizontal: 10, paddingVertical: 4, borderRadius: 4 },
});
