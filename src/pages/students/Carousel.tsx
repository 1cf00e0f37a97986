/*
 * Shows pictures as pages of a horizontal scroll view, with a row of marks for the current one.
 * Timer and scrolling form a loop: the timer scrolls, onScroll rounds the offset to a page number,
 * and the new place restarts the timer. A swipe by hand takes the same path, so it also starts a
 * full wait. The urls serve as React keys and must therefore differ.
 */
import { useEffect, useRef, useState } from 'react';
import { Image, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { CommonStyles } from '../../common';

/**
 * In milliseconds, so 3.5 seconds.
 */
const STAY = 3500;

/** Pictures side by side, which turn by themselves; after the last comes the first. */
export function Carousel({ urls }: { urls: string[] }) {
  // Pages, pictures and the place calculation must share this width. At 375, an offset of 600
  // gives 1.6 and rounds to place 2.
  const width = Math.min(useWindowDimensions().width, CommonStyles.readableViewStyle.maxWidth);
  const [place, setPlace] = useState(0);
  const pages = useRef<ScrollView>(null);
  useEffect(() => {
    // One picture has nowhere to turn, and with none the remainder below would be NaN.
    if (urls.length < 2) return undefined;
    // Wraps round: with three pictures, place 2 leads to (2 + 1) % 3 = 0.
    const next = (place + 1) % urls.length;
    const timer = setInterval(() => pages.current?.scrollTo({ x: next * width }), STAY);
    // Clears the old timer before the effect runs again and on unmount; otherwise timers would
    // pile up and scroll to outdated places.
    return () => clearInterval(timer);
  }, [place, urls.length, width]);
  return (
    <>
      <ScrollView
        ref={pages}
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={100}
        onScroll={({ nativeEvent }) => setPlace(Math.round(nativeEvent.contentOffset.x / width))}
      >
        {urls.map((uri) => (
          <Image key={uri} source={{ uri }} style={{ width, height: '100%' }} />
        ))}
      </ScrollView>
      <View style={styles.marks}>
        {urls.map((uri, i) => (
          <View key={uri} style={[styles.mark, i === place && styles.lit]} />
        ))}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  marks: {
    position: 'absolute',
    bottom: 8,
    alignSelf: 'center',
    flexDirection: 'row',
    gap: 6,
    pointerEvents: 'none',
  },
  mark: { width: 7, height: 7, borderRadius: 4, backgroundColor: 'rgba(255, 255, 255, 0.5)' },
  lit: { backgroundColor: '#ffffff' },
});
