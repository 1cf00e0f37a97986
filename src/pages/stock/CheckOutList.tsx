/*
 * Lists the check-outs as cards: customer and creation time on top, then a row for each detail
 * line with its brick type and amount, then consignee, plate, driver and phone. A record without
 * detail lines still gets its card, just without those rows. `formRoute` names the form for new
 * ones.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Card, Columns, Line, LatestList } from '../../common';
import type { CheckOutRecordDTO } from './records';

/** The goods handed over for transport. */
export class CheckOutList extends LatestList<CheckOutRecordDTO> {
  override title = '出库管理';
  override idKey = 'checkOutId' as const;
  override path = '/biz/check/out/record';
  override formRoute = 'CheckOutAdd' as const;

  override renderRow(record: CheckOutRecordDTO) {
    return (
      <Card>
        <View style={styles.title}>
          <Text style={styles.customer}>{record.customerName}</Text>
          <Text>{record.gmtCreated}</Text>
        </View>
        {record.spCheckOutDetailDTOList?.map((line, place) => (
          <Columns key={place}>
            <Line label="砖型" value={line.brickTypeName} />
            <Line label="出库数量" value={line.orderCheckOutAmount} />
          </Columns>
        ))}
        <Columns>
          <Line label="领料人" value={record.consigneeName} />
          <Line label="货车车号" value={record.licensePlate} />
        </Columns>
        <Columns>
          <Line label="驾驶员" value={record.driverName} />
          <Line label="联系电话" value={record.driverTel} />
        </Columns>
      </Card>
    );
  }
}

/**
 * The customer's name takes all the width that is left, which pushes the time to the right edge.
 */
const styles = StyleSheet.create({
  title: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  customer: { flex: 1, fontSize: 17, fontWeight: 'bold', lineHeight: 28 },
});
