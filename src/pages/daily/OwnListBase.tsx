/*
 * Base for lists of the user's own records, narrowed by a first day and open to export. The day
 * lives in the filter state, from which each request is built; a subclass names its export through
 * exported.
 */
import { StyleSheet, View } from 'react-native';
import { constants, DateFilter, PagedListScreen, RowButton } from '../../common';

interface Filters {
  qryStartTime: string;
}

/** What the user wrote, from a day on, for export too. */
export abstract class OwnListBase<Row extends object> extends PagedListScreen<Row, undefined, Filters> {
  /** The kind of the export, and what its question calls the records. */
  abstract exported: [kind: string, name: string];

  override initialFilters(): Filters {
    // '' stands for no day chosen, and requestFilters sends it as null.
    return { qryStartTime: '' };
  }

  override requestFilters() {
    // The id is read at each request, not when the screen is created.
    return { userId: constants.loginUser?.userId, qryStartTime: this.state.filters.qryStartTime || null };
  }

  override deleteQuestion() {
    return '您确定要删除吗？';
  }

  override renderFilters() {
    const [kind, name] = this.exported;
    // A name of 成果 makes the question 您确定要将查询的成果导出为PDF文件吗？
    const ask = () => this.exportList(kind, { question: `您确定要将查询的${name}导出为PDF文件吗？` });
    return (
      <View style={styles.bar}>
        <View style={styles.day}>
          <DateFilter label="提交日期" {...this.filter('qryStartTime')} />
        </View>
        <RowButton text="导出" look="edit" icon={require('../../assets/icon/iconfont/export.png')} onPress={ask} />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', paddingRight: 5 },
  day: { flex: 1 },
});
