import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { Badge, CommonStyles, Line, Overlay, useUntilNextPage } from '../../common';
import type { OutSourcingProgressInfoDTO } from './records';
import { TableRow } from './TableRow';

export type Category = 'all' | 'semifinished' | 'encastage' | 'goods';

interface Figure {
  label: string;
  amount: keyof OutSourcingProgressInfoDTO;
  /** The days behind the figure, which a tap shows. */
  days?: 'detailList' | 'semiDetailList' | 'encastageDetailList' | 'goodsDetailList';
}

const ordered: Figure = { label: '合同数', amount: 'contractAmount' };
const done: Figure = { label: '完成', amount: 'completeAmount', days: 'detailList' };
const owing: Figure = { label: '下欠', amount: 'owingAmount' };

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

const MOST_DAYS = 1000;

/** One brick type at one unit; a tap on a green figure shows its days. */
export function ProgressInfo({ info, category }: { info: OutSourcingProgressInfoDTO; category: Category }) {
  const [opened, open] = useUntilNextPage<Figure['days']>();
  const close = () => open();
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
        <Overlay onBack={close}>
          <View style={[CommonStyles.fullScreenKeepOut, styles.shade]}>
            <View style={styles.panel}>
              <Text style={styles.title}>进度详情</Text>
              <TableRow cells={['生产日期', '完成数量']} isHeading />
              <ScrollView style={styles.days}>
                {info[opened]?.slice(0, MOST_DAYS).map(({ productionTime, completeAmount }) => (
                  <TableRow key={productionTime} cells={[productionTime, completeAmount]} />
                ))}
                {!info[opened]?.length && <Text style={styles.none}>暂无数据</Text>}
              </ScrollView>
              <Pressable role="button" style={styles.back} onPress={close}>
                <Text style={styles.backText}>{'返       回'}</Text>
              </Pressable>
            </View>
          </View>
        </Overlay>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  figures: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 16 },
  figure: { fontSize: 15, lineHeight: 28 },
  link: { color: '#2E9E6B' },
  shade: { width: '100%', height: '100%' },
  panel: { width: '88%', maxWidth: 500, maxHeight: '70%', borderRadius: 6, padding: 12, backgroundColor: '#ffffff' },
  title: { padding: 8, textAlign: 'center', fontSize: 17, fontWeight: 'bold', backgroundColor: '#F6F9FA' },
  days: { flexGrow: 0 },
  none: { padding: 20, textAlign: 'center', color: '#A0A0A0', fontSize: 16 },
  back: { marginTop: 12, padding: 10, borderRadius: 6, alignItems: 'center', backgroundColor: '#CB4139' },
  backText: { color: '#ffffff', fontSize: 17 },
});
