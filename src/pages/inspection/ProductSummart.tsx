/*
 * Shows the production summary of one chosen day and exports it as a PDF. The summary comes in
 * parts, each with its own request; the answers merge into one summary object in whatever order
 * they arrive. Failures are kept by part, so SummaryReport can offer a retry for one without
 * asking again for the rest.
 */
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
import { summaryParts, type Summary, type SummaryPart } from './summaryParts';
import { SummaryReport } from './SummaryReport';

interface State {
  day: string;
  summary: Summary;
  /**
   * A part that is absent here has not failed.
   */
  failed: { [part in SummaryPart]?: boolean };
}

/** What the plant did on one day, from its raw material to its dispatches. */
export class ProductSummart extends Screen<undefined, State> {
  override state: State = { day: dayAfter(-1), summary: {}, failed: {} };

  override loadChoices() {
    this.loadDay(this.state.day);
  }

  private loadDay(day: string) {
    for (const part of Object.keys(summaryParts)) this.loadPart(part as SummaryPart, day);
  }

  /**
   * Clears the part's failure mark, asks for its figures and merges them in. An answer without a
   * row leaves the summary as it was.
   */
  private loadPart(part: SummaryPart, day: string) {
    // The updater form matters: several parts change this object close together, and a copy made
    // from an older state would drop another part's mark.
    const mark = (hasFailed: boolean) => this.setState(({ failed }) => ({ failed: { ...failed, [part]: hasFailed } }));
    const show = (page: PageResult<Summary>) => {
      const [found] = rowsOf(page);
      if (!found) return;
      // Just the part's own keys are copied, and one that the row lacks becomes null. The key is
      // then present in the summary, which is how the report tells figures that have come from
      // those on their way.
      const keys: (keyof Summary)[] = summaryParts[part];
      const figures = Object.fromEntries(keys.map((key) => [key, found[key] ?? null]));
      this.setState(({ summary }) => ({ summary: { ...summary, ...figures } }));
    };
    mark(false);
    // The part itself tells that it failed: a message for each of them would be too much.
    this.fetchData(`/biz/production/summary/${part}`, { productSummartTime: day }, show, () => mark(true));
  }

  /**
   * A new day empties the summary, so no figures of the old day stand under it. Picking the same
   * day again keeps them on show while they reload.
   */
  private pickDay = (day: string) => {
    if (day !== this.state.day) this.setState({ day, summary: {} });
    this.loadDay(day);
  };

  private export = () => exportPdfFile('product_summary_list', { productSummartTime: this.state.day });

  override render() {
    const { day, summary, failed } = this.state;
    return this.renderPage(
      '生产汇总',
      <View style={styles.screen}>
        <ScrollView contentContainerStyle={CommonStyles.readableViewStyle}>
          <SummaryReport summary={summary} failed={failed} onRetry={(part) => this.loadPart(part, day)} />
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
