import { Image, StyleSheet, Text, View } from 'react-native';
import { Line, LongLine } from '../../common';
import type { DailyDTO } from './records';

/** 0 is a score. */
export const isScored = ({ auditScore }: Partial<DailyDTO>) => auditScore !== null && auditScore !== undefined;

/** A score at the end of a row's first line. */
export const Score = ({ value }: { value?: number | string | null }) => (
  <View style={styles.score}>
    <Text style={styles.value}>{value}</Text>
    <Image source={require('../../assets/icon/iconfont/score.png')} style={styles.icon} />
  </View>
);

interface WorkProps {
  daily: Partial<DailyDTO>;
  /** What the first text is called. */
  finished?: string;
}

/** What a report tells of the work; what is left open or needs others only where there is something. */
export const WorkLines = ({ daily, finished = '完成的工作' }: WorkProps) => (
  <>
    <LongLine label={finished} value={daily.finishedWork} empty="" />
    <LongLine label="工作计划" value={daily.workPlan} empty="" />
    {!!daily.unfinishedWork && <LongLine label="未完成工作" value={daily.unfinishedWork} />}
    {!!daily.requiresCoordinationWork && <LongLine label="需协调工作" value={daily.requiresCoordinationWork} />}
  </>
);

/** An opinion that was given; 无 stands for none. */
export const Opinion = ({ value }: { value?: string | null }) =>
  !!value && value !== '无' && <Line label="审核意见" value={value} />;

/** What the reviewer of a scored report said. */
export const ReviewLines = ({ daily }: { daily: Partial<DailyDTO> }) => (
  <>
    <Line label="审核得分" value={daily.auditScore} />
    <Opinion value={daily.auditOpinion} />
    <Line label="审核人" value={daily.auditOperator} />
    <Line label="审核时间" value={daily.auditTime} />
  </>
);

const styles = StyleSheet.create({
  score: { alignItems: 'center' },
  value: { color: 'red', fontSize: 18, fontWeight: 'bold' },
  icon: { width: 24, height: 24, marginTop: -8 },
});
