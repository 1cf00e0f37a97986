/*
 * Shows the amounts of one brick type at one outsourcing unit and, on a tap, a dialog with the
 * days behind an amount. The category selects a row of figure definitions, and each definition
 * names the field to read and, where there are daily records, the list to open. The opened state
 * holds the name of that list, so the dialog reads its rows from the current info.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Badge, Dialog, Line, useUntilNextPage, TableRow } from '../../common';
import type { OutSourcingProgressInfoDTO } from './records';

export type Category = 'all' | 'semifinished' | 'encastage' | 'goods';

/**
 * Both field names are keys of the info record, so renaming a field there breaks compilation here.
 * A figure without days is plain text and can't be tapped.
 */
interface Figure {
  label: string;
  amount: keyof OutSourcingProgressInfoDTO;
  /** The days behind the figure, which a tap shows. */
  days?: 'detailList' | 'semiDetailList' | 'encastageDetailList' | 'goodsDetailList';
}

/**
 * These three figures are shared between categories.
 */
const ordered: Figure = { label: '合同数', amount: 'contractAmount' };
const done: Figure = { label: '完成', amount: 'completeAmount', days: 'detailList' };
const owing: Figure = { label: '下欠', amount: 'owingAmount' };

/**
 * The single stages all read completeAmount, while "all" reads a separate amount and day list for
 * each stage. The Record type makes a new Category fail to compile until it has an entry here.
 */
const figures: Record<Category, Figure[]> = {
  all: [
    ordered,
    { label: '成型数', amount: 'semifinishedAmount', days: 'semiDetailList' },
    { label: '入窑数', amount: 'encastageAmount', days: 'encastageDetailList' },
    { label: '成品数', amount: 'goodsAmount', days: 'goodsDetailList' },
    owing,
  ],
  semifinished: [ordered, done],
  encastage: [ordered, done],
  goods: [ordered, done, owing],
};

/**
 * Caps the rows drawn in the dialog: of 1200 days the first 1000 appear.
 */
const MOST_DAYS = 1000;

/** One brick type at one unit; a tap on a green figure shows its days. */
export function ProgressInfo({ info, category }: { info: OutSourcingProgressInfoDTO; category: Category }) {
  // Undefined means closed, which is why closing calls open without an argument. A null or empty
  // list still opens the dialog and shows the no-data text.
  const [opened, open] = useUntilNextPage<Figure['days']>();
  return (
    <View>
      <Line label="产品型号" value={info.brickTypeName} badge={<Badge text={info.outsourcingTenantName} />} />
      <View style={styles.figures}>
        {figures[category].map(({ label, amount, days }) => (
          <Text
            key={label}
            role={days && 'button'}
            style={[styles.figure, !!days && styles.link]}
            onPress={days && (() => open(days))}
          >
            {`${label}：${info[amount] ?? ''}`}
          </Text>
        ))}
      </View>
      {opened && (
        <Dialog title="进度详情" onClose={() => open()}>
          <TableRow cells={['生产日期', '完成数量']} isHeading />
          {info[opened]?.slice(0, MOST_DAYS).map(({ productionTime, completeAmount }) => (
            <TableRow key={productionTime} cells={[productionTime, completeAmount]} />
          ))}
          {!info[opened]?.length && <Text style={styles.none}>暂无数据</Text>}
        </Dialog>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  figures: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 16 },
  figure: { fontSize: 15, lineHeight: 28 },
  link: { color: '#2E9E6B' },
  none: { padding: 20, textAlign: 'center', color: '#A0A0A0', fontSize: 16 },
});
