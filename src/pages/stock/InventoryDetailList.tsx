import { StyleSheet, Text, View } from 'react-native';
import { Card, Line, numberOf, PagedListScreen, twoDecimals, type Routes } from '../../common';
import type { InventoryDetailDTO } from './records';

const tints = { in: 'rgba(203, 65, 57, 0.2)', out: 'rgba(58, 178, 64, 0.2)' };

/** Every movement in the stock of one brick type. */
export class InventoryDetailList extends PagedListScreen<InventoryDetailDTO, Routes['InventoryDetailList']> {
  override title = '库存明细';
  override idKey = 'storageInId' as const;
  override path = '/biz/inventory';
  override parentKey = 'brickTypeId' as const;
  override pageSize = 6;
  override onPull = { asks: 'never' } as const;

  override listPath() {
    return `${this.path}/detail`;
  }

  override renderFilters() {
    const { seriesName, brickTypeName, standardSize, standardWeight } = this.params;
    return (
      <View style={styles.summary}>
        <View style={styles.about}>
          <Text style={styles.text}>{`产品全称：[${seriesName ?? ''}]-${brickTypeName ?? ''}`}</Text>
          <Text style={styles.text}>{`尺寸：${standardSize || '-'}      单重(Kg)：${standardWeight || '-'}`}</Text>
        </View>
        <View style={styles.legend}>
          <Text style={[styles.tag, { backgroundColor: tints.in }]}>入库</Text>
          <Text style={[styles.tag, { backgroundColor: tints.out }]}>出库</Text>
        </View>
      </View>
    );
  }

  override renderRow(movement: InventoryDetailDTO) {
    const { storageInAmount, storageOutAmount, afterInventoryAmount, customerName } = movement;
    const weight = numberOf(this.params.standardWeight);
    return (
      <Card tint={storageInAmount ? tints.in : tints.out}>
        <Line label="库存数量" value={movement.beforeInventoryAmount} />
        {storageInAmount ? (
          <Line label="入库数量" value={storageInAmount} />
        ) : (
          <Line label="出库数量" value={storageOutAmount} />
        )}
        <Line label="结余库存" value={afterInventoryAmount} />
        <Line label="库区" value={movement.locationAreaName} />
        <Line label="库位" value={movement.locationName} />
        <Line label="库存总重(吨)" value={weight ? twoDecimals((afterInventoryAmount * weight) / 1000) : '-'} />
        <Line label="操作人" value={movement.operatorName} />
        {customerName && <Line label="客户名称" value={customerName} />}
        <Line label="更新时间" value={movement.gmtCreated} />
      </Card>
    );
  }
}

const styles = StyleSheet.create({
  summary: { flexDirection: 'row', gap: 8, padding: 10, backgroundColor: '#F6F9FA' },
  about: { flex: 1 },
  text: { fontSize: 16, lineHeight: 26 },
  legend: { gap: 4 },
  tag: { paddingHorizontal: 10, paddingVertical: 3, borderRadius: 10 },
});
