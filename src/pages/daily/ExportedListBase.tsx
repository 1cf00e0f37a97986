import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { constants, DateFilter, EditDeleteTimeLock, OwnList, RowButton, type OwnFilters } from '../../common';

/** What the user wrote, for export too: from the chosen day on, whatever else narrows the list. */
export abstract class ExportedListBase<Row extends object, Filters extends OwnFilters = OwnFilters> extends OwnList<
  Row,
  Filters
> {
  /** The kind of the export, and what its question calls the records. */
  abstract exported: [kind: string, name: string];

  /** Here the limit is the user's own: without one, nothing gets too old. */
  protected isTooOld(row: { gmtCreated?: string }) {
    return EditDeleteTimeLock(row, constants.loginUser?.editDeleteTimeLimit ?? Infinity);
  }

  /** The filter's 重置 takes back every choice. */
  private changeDay = (day: string) =>
    this.applyFilters(day ? ({ qryStartTime: day } as Partial<Filters>) : this.initialFilters());

  override renderFilters(): ReactNode {
    const [kind, name] = this.exported;
    const question = `您确定要将${name}导出为PDF文件吗？`;
    const ask = () => this.exportList(kind, { question, filters: super.requestFilters() });
    return (
      <View style={styles.bar}>
        <View style={styles.day}>
          <DateFilter label="提交日期" value={this.state.filters.qryStartTime} onChange={this.changeDay} />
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
