/*
 * Shows the latest temperature records, each as a card with the car and time on top and a grid of
 * the zones' readings below. The layout of the grid comes wholly from the styles at the end.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Card, LatestList, rowsOf } from '../../common';
import type { WarmRecordDTO } from './records';

export class WarmRecordList extends LatestList<WarmRecordDTO> {
  override title = '温度管理';
  override idKey = 'warmRecordId' as const;
  override path = '/biz/warm/record';
  override formRoute = 'AddWarmRecord' as const;
  override addText = '新增温度';

  /**
   * Zones are keyed by their id, so a record has to hold each zone once at most.
   */
  override renderRow({ kilnCarName, gmtCreated, warmEaraRecordList }: WarmRecordDTO) {
    return (
      <Card>
        <View style={styles.title}>
          <Text style={styles.car}>{kilnCarName}</Text>
          <Text>{gmtCreated}</Text>
        </View>
        <View style={styles.areas}>
          {rowsOf(warmEaraRecordList).map(({ warmAreaId, warmAreaName, warmValue }) => (
            <View key={warmAreaId} style={styles.area}>
              <Text style={styles.name}>{warmAreaName}</Text>
              <Text style={styles.value}>{warmValue}</Text>
            </View>
          ))}
        </View>
      </Card>
    );
  }
}

/**
 * A zone takes 100 / 6, about 16.67 % of the width, so six stand side by side and a seventh wraps
 * onto the next row. Without flexWrap they would all stay on one row.
 */
const styles = StyleSheet.create({
  title: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  car: { fontSize: 18, fontWeight: 'bold', lineHeight: 30 },
  areas: { flexDirection: 'row', flexWrap: 'wrap' },
  area: { width: `${100 / 6}%`, alignItems: 'center', justifyContent: 'space-between', paddingVertical: 4 },
  name: { textAlign: 'center', fontSize: 12 },
  value: { fontSize: 16, lineHeight: 24 },
});
