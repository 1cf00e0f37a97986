import { StyleSheet, View } from 'react-native';
import { DateFilter, OwnList, RowButton } from '../../common';

/** What the user wrote, for export too. */
export abstract class ExportedListBase<Row extends object> extends OwnList<Row> {
  /** The kind of the export, and what its question calls the records. */
  abstract exported: [kind: string, name: string];

  override renderFilters() {
    const [kind, name] = this.exported;
    const ask = () => this.exportList(kind, { question: `您确定要将查询的${name}导出为PDF文件吗？` });
    return (
      <View style={styles.bar}>
        <View style={styles.day}>
          <DateFilter label="提交日期" {...this.filter('qryStartTime')} />
        </View>
        <View style={styles.export}>
          <RowButton text="导出" look="edit" icon={require('../../assets/icon/iconfont/export.png')} onPress={ask} />
        </View>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', paddingRight: 5 },
  day: { flex: 1 },
  export: { marginTop: 10 }, // as the filter beside it
});
