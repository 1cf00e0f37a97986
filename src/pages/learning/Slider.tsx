/*
 * Turns touches on a track into whole numbers and reports them. It keeps no value of its own: the
 * parent gets `onChange` and must pass the new `value` back for the knob to move. Once touched it
 * refuses to give up the gesture, so a scrolling parent cannot take over the drag.
 */
import { useRef } from 'react';
import { StyleSheet, View, type DimensionValue, type GestureResponderEvent } from 'react-native';

interface Props {
  value: number;
  maximum: number;
  /** Told each whole number that the knob passes. */
  onChange: (value: number) => void;
}

/** A knob on a track from 0 to a maximum, moved by touch, mouse or a screen reader. */
export function Slider({ value, maximum, onChange }: Props) {
  // Starts at 1 so that a touch before the first layout does not divide by zero.
  const width = useRef(1);
  const move = (next: number) => onChange(Math.round(Math.max(0, Math.min(maximum, next))));
  // On a track 200 wide with a maximum of 90, a touch at 50 gives 22.5, which `move` reports as
  // 23. A drag beyond either end is held to the range there.
  const follow = ({ nativeEvent }: GestureResponderEvent) => move((nativeEvent.locationX / width.current) * maximum);
  // With a maximum of 0 the `&&` yields 0, hence "0%" and not NaN.
  const place: DimensionValue = `${maximum && (value / maximum) * 100}%`;
  return (
    <View
      accessible
      role="slider"
      aria-valuemin={0}
      aria-valuemax={Math.round(maximum)}
      aria-valuenow={Math.round(value)}
      accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
      onAccessibilityAction={({ nativeEvent }) => move(value + (nativeEvent.actionName === 'increment' ? 5 : -5))}
      onLayout={({ nativeEvent }) => (width.current = nativeEvent.layout.width)}
      onStartShouldSetResponder={() => true}
      onResponderTerminationRequest={() => false}
      onResponderGrant={follow}
      onResponderMove={follow}
      style={styles.slider}
    >
      <View style={styles.track} />
      <View style={[styles.knob, { left: place }]} />
    </View>
  );
}

/**
 * Track and knob ignore touches so that `locationX` is measured from the slider itself. The margin
 * of -8, half the knob's width, centres it on its place.
 */
const styles = StyleSheet.create({
  slider: { flex: 1, height: 40, justifyContent: 'center' },
  track: { height: 3, borderRadius: 2, backgroundColor: '#ffffff', pointerEvents: 'none' },
  knob: {
    position: 'absolute',
    width: 16,
    height: 16,
    marginLeft: -8,
    borderRadius: 8,
    backgroundColor: '#ffffff',
    pointerEvents: 'none',
  },
});
