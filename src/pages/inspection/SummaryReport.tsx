/*
 * Lays out the day's figures by workshop, from raw material in to goods sent out. A section takes
 * its retry and known state from part(), its bold totals from total(), and its detail lines from
 * Rows. Nothing is fetched here: a retry goes back to the parent with the part's name. The summary
 * may be incomplete at any time, so the helpers decide what stands in for a missing figure.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { changeTwoDecimal as figure, EmptyRowViewComponent, FormHeading, LoadFailed, numberOf } from '../../common';
import { summaryParts, type Summary, type SummaryPart } from './summaryParts';

/**
 * Takes a fraction, not a percentage: 0.5 becomes 50 before it is formatted. A missing rate counts
 * as 0.
 */
const percent = (rate?: number | null) => `${figure((numberOf(rate) ?? 0) * 100)}%`;

interface SectionProps {
  /** Missing where the workshop's heading stands above another section. */
  title?: string;
  /** Asks again for what failed. */
  onRetry?: () => void;
  /** Whether its figures have come, now or before. */
  isKnown: boolean;
  /**
   * Evaluated by the caller even when Section then hides it, so building the rows must cope with a
   * summary that has no figures yet.
   */
  children: ReactNode;
}

/**
 * The presence of onRetry is itself the sign of failure. A failed part with no figures shows just
 * the retry note; one that has earlier figures shows both. Without a failure the children are
 * drawn even before the answer comes, with totals at 0.
 */
const Section = ({ title, onRetry, isKnown, children }: SectionProps) => (
  <>
    {title && <FormHeading text={title} />}
    <View style={styles.figures}>
      {onRetry && <LoadFailed onRetry={onRetry} />}
      {(!onRetry || isKnown) && children}
    </View>
  </>
);

/**
 * The texts come complete with label and unit; isTotal merely makes them bold.
 */
interface PairProps {
  left: string;
  right: string;
  isTotal?: boolean;
}

/** Two figures side by side. */
const Pair = ({ left, right, isTotal }: PairProps) => (
  <View style={styles.pair}>
    {[left, right].map((text, side) => (
      <Text key={side} style={[styles.text, styles.half, isTotal && styles.total]}>
        {text}
      </Text>
    ))}
  </View>
);

/**
 * Row is inferred from rows, so nameOf and the child function are checked against the fields of
 * that list.
 */
interface RowsProps<Row> {
  rows?: readonly Row[] | null;
  /** Names a row; where a list asks for names, one without has no place. */
  nameOf?: (row: Row) => string | null;
  children: (row: Row, name: string) => ReactNode;
}

/**
 * A missing or empty list gives the placeholder. That is decided before names are looked at, so a
 * list whose rows all lack a needed name draws nothing at all.
 */
function Rows<Row>({ rows, nameOf, children }: RowsProps<Row>) {
  if (!rows?.length) return <EmptyRowViewComponent />;
  return rows.map((row, place) => {
    const name = nameOf?.(row) ?? '';
    // With nameOf, a row named null or '' is skipped: of the names 'A' and null one line remains.
    // Without nameOf each row is drawn and gets '' as its name.
    return name || !nameOf ? <View key={place}>{children(row, name)}</View> : null;
  });
}

/**
 * The parent owns all three: the summary and the failures are its state, and onRetry must load the
 * named part again.
 */
interface Props {
  summary: Summary;
  failed: { [part in SummaryPart]?: boolean };
  onRetry: (part: SummaryPart) => void;
}

/** The figures of one day; those that are still on their way are 0. */
export function SummaryReport({ summary, failed, onRetry }: Props) {
  // Tests for the key and not for its value: a figure not yet loaded has no key and reads 0, as in
  // "今日产量:0吨", while a loaded null goes to figure.
  const total = (label: string, key: keyof Summary, unit = '吨') => {
    const value = key in summary ? figure(summary[key] as number | null) : 0;
    return `${label}:${value}${unit}`;
  };
  // Gives Section its props for one part. Testing the part's first key is enough, since the parent
  // stores all keys of a part in one step, with null for those missing. onRetry stays undefined
  // unless the part has failed, because Section takes its presence as the failure.
  const part = (name: SummaryPart) => ({
    onRetry: failed[name] ? () => onRetry(name) : undefined,
    isKnown: summaryParts[name][0] in summary,
  });
  return (
    <>
      <Section title="原料车间" {...part('materialInList')}>
        <Pair
          isTotal
          left={total('今日入库', 'materialInTotalWeight')}
          right={total('本月入库', 'materialInMonthTotalWeight')}
        />
        <Rows rows={summary.materialInList}>
          {(row) => (
            <Text style={styles.text}>{`${row.parentClassifyName ?? ''}入库${figure(row.totalWeight)}吨`}</Text>
          )}
        </Rows>
      </Section>
      <Section {...part('materialOutList')}>
        <Pair
          isTotal
          left={total('今日出库', 'materialOutTotalWeight')}
          right={total('本月出库', 'materialOutMonthTotalWeight')}
        />
        <Rows rows={summary.materialOutList}>
          {(row) => (
            <Text style={styles.text}>{`${row.parentClassifyName ?? ''}出库${figure(row.totalWeight)}吨`}</Text>
          )}
        </Rows>
      </Section>
      <Section title="成型车间" {...part('semiFinishedList')}>
        <Pair isTotal left={total('今日产量', 'dayCompleteWeight')} right={total('本月产量', 'monthCompleteWeight')} />
        <Rows rows={summary.semiFinishedList} nameOf={(row) => row.productionLineName}>
          {(row, name) => <Text style={styles.text}>{`${name}日产量${figure(row.completeWeight)}吨`}</Text>}
        </Rows>
      </Section>
      <Section title="隧道窑车间" {...part('encastageList')}>
        <Pair
          isTotal
          left={total('今日装车', 'dayRecordAmount', '辆')}
          right={total('本月装车', 'monthEncastageWeight')}
        />
        <Rows rows={summary.spEncastageRecordList} nameOf={(row) => row.kilnRoadName}>
          {(row, name) => (
            <Text style={styles.text}>{`${name}装车${row.recordAmount ?? ''}辆${figure(row.recordWeight)}吨`}</Text>
          )}
        </Rows>
      </Section>
      <Section title="烧成车间" {...part('sinteringList')}>
        <Pair
          isTotal
          left={total('今日用气量', 'dayNaturalGasValue', '方')}
          right={total('本月用气量', 'monthNaturalGasValue', '方')}
        />
        <Pair
          isTotal
          left={total('今日吨耗', 'dayConsumption', '方/吨')}
          right={total('本月吨耗', 'monthConsumption', '方/吨')}
        />
        <Rows rows={summary.spSinteringRecordList} nameOf={(row) => row.kilnRoadName}>
          {(row, name) => (
            <>
              <Pair left={`${name}入窑:${row.inCarAmount || 0}辆`} right={`${name}出窑:${row.outCarAmount || 0}辆`} />
              <Pair
                left={`${name}今日总用气量${figure(row.naturalGasValue)}方`}
                right={`${name}窑速:${row.kilnSpeed || 0}辆/日`}
              />
              <Text style={styles.text}>{`当日吨耗:${figure(row.consumption)}方/吨`}</Text>
            </>
          )}
        </Rows>
      </Section>
      <Section title="成品车间" {...part('productCheckList')}>
        <Pair
          isTotal
          left={total('本月正品', 'monthQualifiedWeight')}
          right={`年合格率:${percent(summary.yearQualifiedRate)}`}
        />
        <Pair
          isTotal
          left={total('今日正品', 'dayQualifiedWeight')}
          right={`本月合格率:${percent(summary.monthQualifiedRate)}`}
        />
        <Rows rows={summary.spProductCheckList} nameOf={(row) => row.productionLineName}>
          {(row, name) => (
            <Pair
              left={`${name}正品吨数:${figure(row.productCheckTotalWeight)}`}
              right={`当日合格率:${percent(row.qualifiedRate)}`}
            />
          )}
        </Rows>
      </Section>
      <Section title="发运车间" {...part('storageOutList')}>
        <Pair
          isTotal
          left={total('今日发货', 'storageOutTotalWeight')}
          right={total('本月发货', 'storageOutMonthTotalWeight')}
        />
        <Rows rows={summary.storageOutDetailList} nameOf={(row) => row.customerName}>
          {(row, name) => <Text style={styles.text}>{`${name}合计发货${figure(row.totalWeight)}吨`}</Text>}
        </Rows>
      </Section>
    </>
  );
}

const styles = StyleSheet.create({
  // The round buttons lie beside the figures, not over them.
  figures: { paddingLeft: 10, paddingRight: 70 },
  pair: { flexDirection: 'row', gap: 8 },
  half: { flex: 1 },
  text: { paddingVertical: 5, fontSize: 14 },
  total: { fontWeight: 'bold' },
});
