import { useEffect, useState } from 'react';
import { ActivityIndicator, RefreshControl, StyleSheet, Text, View, type RefreshControlProps } from 'react-native';
import { platformos } from '../constants';
import { CommonStyles, grey, red } from './CommonStyles';

export const lastPageText = '已经是最后一页了，我们也是有底线的';

/** What a list without rows shows. */
export const EmptyListComponent = () => (
  <View style={[CommonStyles.contentViewStyle, CommonStyles.alignCenterStyle]}>
    <Text style={styles.empty}>暂无数据</Text>
  </View>
);

/** What a form shows in place of a choice without options. */
export const EmptyRowViewComponent = ({ title }: { title?: string }) => (
  <View style={[styles.emptyRow, CommonStyles.alignCenterStyle]}>
    <Text style={styles.empty}>{title || 'NO DATA'}</Text>
  </View>
);

/** The end of a paged list: a spinner while pages remain. */
export const LoadMoreFooter = ({ isloading }: { isloading: boolean }) =>
  isloading ? (
    <ActivityIndicator size="large" color="red" style={[styles.spinner, platformos === 'ios' && styles.iosSpinner]} />
  ) : (
    <Text style={styles.lastPage}>{lastPageText}</Text>
  );

/** Stands for what could not be loaded. */
export const LoadFailed = ({ onRetry }: { onRetry: () => void }) => (
  <Text role="button" style={[styles.failed, platformos === 'ios' && styles.iosSpinner]} onPress={onRetry}>
    加载失败，点击重试
  </Text>
);

/** Lies over rows that wait for those to take their place; an answer that comes at once doesn't let it flicker. */
export function Reloading({ isReloading }: { isReloading: boolean }) {
  const [takesLong, setTakesLong] = useState(false);
  useEffect(() => {
    if (!isReloading) return;
    const timer = setTimeout(() => setTakesLong(true), 200);
    return () => {
      clearTimeout(timer);
      setTakesLong(false);
    };
  }, [isReloading]);
  return (
    takesLong && (
      <View style={styles.reloading}>
        <ActivityIndicator size="large" color={red} />
      </View>
    )
  );
}

/** Lets a pull ask anew; where its spinner would push the list down it stays away from next pages. */
export const PullControl = ({ refreshing, ...control }: RefreshControlProps) => (
  <RefreshControl {...control} refreshing={refreshing && platformos === 'android'} />
);

const styles = StyleSheet.create({
  empty: { color: grey, fontSize: 25 },
  reloading: {
    ...StyleSheet.absoluteFill,
    paddingTop: 30,
    backgroundColor: 'rgba(255, 255, 255, 0.7)',
    pointerEvents: 'none',
  },
  emptyRow: { width: '100%', height: 60 },
  spinner: { margin: 10 },
  iosSpinner: { marginBottom: 30 },
  // As high as the spinner: a list that grows tells its end, which asks for the page again.
  failed: { height: 36, margin: 10, textAlign: 'center', color: red, fontSize: 16, lineHeight: 36 },
  lastPage: { margin: 10, textAlign: 'center' },
});
