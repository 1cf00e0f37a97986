import { ScrollView, StyleSheet, View } from 'react-native';
import {
  CommonStyles,
  DayButton,
  dayAfter,
  exportPdfFile,
  FloatingButton,
  FloatingButtons,
  rowsOf,
  Screen,
  type PageResult,
} from '../../common';
import type { ProductionSummaryDTO } from './records';
import { SummaryReport } from './SummaryReport';

type Summary = Partial<ProductionSummaryDTO>;

/** What each request tells, by the last word of its path. */
const parts: { [path: string]: (keyof Summary)[] } = {
  materialInList: ['materialInList', 'materialInTotalWeight', 'materialInMonthTotalWeight'],
  materialOutList: ['materialOutList', 'materialOutTotalWeight', 'materialOutMonthTotalWeight'],
  semiFinishedList: ['semiFinishedList', 'dayCompleteWeight', 'monthCompleteWeight'],
  encastageList: ['spEncastageRecordList', 'dayRecordAmount', 'monthEncastageWeight'],
  sinteringList: [
    'spSinteringRecordList',
    'dayNaturalGasValue',
    'monthNaturalGasValue',
    'dayConsumption',
    'monthConsumption',
  ],
  productCheckList: [
    'spProductCheckList',
    'dayQualifiedWeight',
    'monthQualifiedWeight',
    'monthQualifiedRate',
    'yearQualifiedRate',
  ],
  storageOutList: ['storageOutDetailList', 'storageOutTotalWeight', 'storageOutMonthTotalWeight'],
};

/** What the plant did on one day, from its raw material to its dispatches. */
export class ProductSummart extends Screen<undefined, { day: string; summary: Summary }> {
  override state = { day: dayAfter(-1), summary: {} as Summary };

  override loadChoices() {
    this.loadDay(this.state.day);
  }

  private loadDay(day: string) {
    for (const [path, keys] of Object.entries(parts)) {
      const show = (page: PageResult<Summary>) => {
        const [found] = rowsOf(page);
        if (!found) return;
        const part = Object.fromEntries(keys.map((key) => [key, found[key] ?? null]));
        this.setState(({ summary }) => ({ summary: { ...summary, ...part } }));
      };
      // Of what is refused only a lost session is told.
      this.fetchData(`/biz/production/summary/${path}`, { productSummartTime: day }, show, () => {});
    }
  }

  private pickDay = (day: string) => {
    if (day !== this.state.day) this.setState({ day, summary: {} });
    this.loadDay(day);
  };

  private export = () => exportPdfFile('product_summary_list', { productSummartTime: this.state.day });

  override render() {
    const { day, summary } = this.state;
    return this.renderPage(
      '生产汇总',
      <View style={styles.screen}>
        <ScrollView contentContainerStyle={CommonStyles.readableViewStyle}>
          <SummaryReport summary={summary} />
        </ScrollView>
        <FloatingButtons>
          <DayButton value={day} onChange={this.pickDay} />
          <FloatingButton text="导出" icon={require('../../assets/icon/iconfont/export.png')} onPress={this.export} />
        </FloatingButtons>
      </View>,
    );
  }
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
});
