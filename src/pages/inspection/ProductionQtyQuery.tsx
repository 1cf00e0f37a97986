/*
 * Shows the output by contract between two days as up to four tables, one for each stage. The
 * dates and the category live in the state, and a query sends them together. Choosing a category
 * asks at once, while a changed date waits for the query button. The answer replaces the output on
 * show; a failure leaves the earlier tables in place under a retry note.
 */
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import {
  Chips,
  CommonStyles,
  DateBox,
  dayAfter,
  FormHeading,
  LoadFailed,
  RowButton,
  Screen,
  TableRow,
} from '../../common';
import type { OutputDTO } from './records';

/**
 * The value null stands for all categories and is sent as it is.
 */
const categories = [
  { value: null, label: '全部' },
  { value: 'semifinished', label: '成型' },
  { value: 'encastage', label: '入窑' },
  { value: 'goods', label: '正品' },
  { value: 'waste', label: '废品' },
];

/**
 * Ties each heading to the two fields of the answer that it shows, the rows and their total; the
 * order here is the order on the page.
 */
const tables = [
  { heading: '成型产量', list: 'semiFinishedList', total: 'semiFinishedTotalWeight' },
  { heading: '入窑产量', list: 'encastageList', total: 'encastageTotalWeight' },
  { heading: '正品产量', list: 'goodsList', total: 'goodsTotalWeight' },
  { heading: '废品产量', list: 'wasteList', total: 'wasteTotalWeight' },
] as const;

/**
 * The body of the request; State extends it, so the filters on the page and the question sent have
 * the same names.
 */
interface Asked {
  qryStartDate: string;
  qryEndDate: string;
  category: string | null;
}

interface State extends Asked {
  /**
   * Undefined until the first answer, and then no table is drawn.
   */
  output?: OutputDTO;
  hasFailed?: boolean;
}

/** What was made for each contract over some days, stage by stage. */
export class ProductionQtyQuery extends Screen<undefined, State> {
  override state: State = { qryStartDate: dayAfter(-8), qryEndDate: dayAfter(0), category: null };

  override loadChoices() {
    this.query();
  }

  /**
   * Sends the filters from the state with any change laid over them. Naming the three fields keeps
   * output and hasFailed out of the request.
   */
  private query = (change: Partial<Asked> = {}) => {
    const { qryStartDate, qryEndDate, category } = this.state;
    const asked = { qryStartDate, qryEndDate, category, ...change };
    this.setState({ hasFailed: false });
    const show = (output: OutputDTO) => this.setState({ output });
    this.fetchData('/biz/output/get', asked, show, () => this.setState({ hasFailed: true }));
  };

  /**
   * The category is passed on as well as set, because setState may not have changed this.state
   * yet. Going from null to 'goods', query could still read null there, and the change puts
   * 'goods' over it.
   */
  private pickCategory = (category: string | null) => {
    this.setState({ category });
    this.query({ category });
  };

  override render() {
    const { qryStartDate, qryEndDate, category, output, hasFailed } = this.state;
    return this.renderPage(
      '产量查询',
      <>
        <View style={[CommonStyles.readableViewStyle, styles.filters]}>
          <Chips options={categories} value={category} onChange={this.pickCategory} />
          <View style={styles.days}>
            <DateBox
              value={qryStartDate}
              placeholder="起始日期"
              onChange={(day) => this.setState({ qryStartDate: day })}
            />
            <Text>--</Text>
            <DateBox value={qryEndDate} placeholder="结束日期" onChange={(day) => this.setState({ qryEndDate: day })} />
            <View style={styles.query}>
              <RowButton text="查询" look="edit" onPress={() => this.query()} />
            </View>
          </View>
        </View>
        <ScrollView contentContainerStyle={CommonStyles.readableViewStyle}>
          {hasFailed && <LoadFailed onRetry={() => this.query()} />}
          {tables.map(({ heading, list, total }) => {
            const rows = output?.[list];
            // A stage with no rows gets neither heading nor total, so one category's answer can
            // show a single table.
            if (!rows?.length) return null;
            return (
              <View key={heading}>
                <FormHeading text={heading} />
                <View style={styles.table}>
                  <TableRow isHeading cells={['合同名称', '产量']} />
                  {rows.map(({ contractName, produceWeight }, place) => (
                    <TableRow key={place} cells={[contractName ?? '', `${produceWeight ?? ''}吨`]} />
                  ))}
                  <TableRow isHeading cells={['合计', `${output![total] ?? ''}吨`]} />
                </View>
              </View>
            );
          })}
        </ScrollView>
      </>,
    );
  }
}

const styles = StyleSheet.create({
  filters: { padding: 5 },
  days: { flexDirection: 'row', alignItems: 'center', gap: 6, paddingHorizontal: 5 },
  query: { flexDirection: 'row', width: 60 },
  table: { paddingHorizontal: 10 },
});
