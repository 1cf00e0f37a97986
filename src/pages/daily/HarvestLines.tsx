import { Image, StyleSheet } from 'react-native';
import { Badge, Line, LongLine } from '../../common';
import type { HarvestDTO } from './records';

/** Marks an excellent post. */
export const GoodMark = ({ harvest }: { harvest: HarvestDTO }) =>
  !!harvest.score && <Image alt="优秀" source={require('../../assets/icon/iconfont/good.png')} style={styles.good} />;

/** Says that only its author sees a post. */
export const PrivateMark = ({ harvest }: { harvest: HarvestDTO }) => harvest.visible !== 'Y' && <Badge text="私密" />;

/** What the reviewer of a post said, where there was one. */
export const HarvestReview = ({ harvest }: { harvest: HarvestDTO }) =>
  !!harvest.auditScore && (
    <>
      <Line label="审核得分" value={harvest.auditScore} />
      <Line label="审核意见" value={harvest.auditOpinion} />
      <Line label="审核人" value={harvest.auditOperator} />
      <Line label="审核时间" value={harvest.auditTime} />
    </>
  );

/** A post as everyone sees it. */
export const HarvestLines = ({ harvest }: { harvest: HarvestDTO }) => (
  <>
    <Line label="标题" value={harvest.harvestTitle} badge={<GoodMark harvest={harvest} />} />
    <LongLine label="内容" value={harvest.harvestContent} />
    <Line label="提交人" value={harvest.userName} />
    <Line label="提交时间" value={harvest.gmtCreated} />
  </>
);

const styles = StyleSheet.create({ good: { width: 28, height: 28 } });
