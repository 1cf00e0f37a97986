/*
 * Draws a column of labels that slides behind a fixed band and settles with one label inside it.
 * Drags move the animated place directly, and a listener copies it to `place` and redraws the
 * labels once it has moved far enough. A release, mouse wheel, key or screen reader action goes
 * through `turnTo`, which starts the run to a whole row and reports a new one to the parent. The
 * parent hands that row back as a prop, which `componentDidUpdate` tells apart from a change of
 * its own.
 */
import { Component } from 'react';
import { Animated, Easing, PanResponder, StyleSheet, Text, View } from 'react-native';
import { keepDrags } from '../device/keepDrags';

const ROW_HEIGHT = 40;
/** Rows in sight above and below the middle one. */
const SIDE = 2;
/** Rows drawn beyond those in sight, so that a quick turn shows no gaps. */
const SPARE = 6;
const LONGEST_LABEL = 20;
/** How far a mouse wheel scrolls by one notch. */
const NOTCH = 100;

interface WheelProps {
  labels: string[];
  /** The row in the middle. */
  row: number;
  /** Told the row on which the wheel will come to rest, before it does. */
  onTurn: (row: number) => void;
}

const shorten = (label: string) => {
  // Spreading splits by code points, so the cut can't halve a surrogate pair.
  const characters = [...label];
  return characters.length > LONGEST_LABEL ? `${characters.slice(0, LONGEST_LABEL).join('')}…` : label;
};

/** A wheel of labels, turned by touch, mouse, arrow keys or a screen reader. */
export class Wheel extends Component<WheelProps, { middle: number }> {
  override state = { middle: this.props.row };
  /**
   * The row where the wheel rests or is heading; `place` lags behind it during a run.
   */
  private target = this.props.row;
  /** The place in the middle, counted in rows. */
  private place = this.props.row;
  private animatedPlace = new Animated.Value(this.props.row);
  private heldPlace = 0;
  private lastDrag = 0;
  private scrollRest = 0;

  private hand = PanResponder.create({
    onStartShouldSetPanResponder: () => true,
    onPanResponderTerminationRequest: () => false,
    onPanResponderGrant: () => {
      this.animatedPlace.stopAnimation();
      this.heldPlace = this.place;
    },
    onPanResponderMove: (_, { dy }) => {
      this.lastDrag = Date.now();
      // `dy` counts from the start of the drag, hence the held place as base: 60 points upwards
      // give 1.5 rows further.
      this.animatedPlace.setValue(this.within(this.heldPlace - dy / ROW_HEIGHT));
    },
    onPanResponderRelease: ({ nativeEvent }, { dx, dy, vy }) => {
      const isTap = Math.hypot(dx, dy) < 4;
      // A tap at height 130 hits row 3 from the top, one below the middle, so the wheel turns on
      // by one.
      if (isTap) this.turnTo(this.place + Math.floor(nativeEvent.locationY / ROW_HEIGHT) - SIDE);
      else this.turnTo(this.place - this.momentum(vy));
    },
    onPanResponderTerminate: () => this.turnTo(this.place),
  });

  override componentDidMount() {
    this.animatedPlace.addListener(({ value }) => {
      this.place = value;
      // Redrawing at more than 3 rows off still leaves spare labels on both sides, without a
      // render for each frame.
      if (Math.abs(value - this.state.middle) > SPARE / 2) this.setState({ middle: Math.round(value) });
    });
  }

  override componentDidUpdate(before: WheelProps) {
    const { row } = this.props;
    // A render for other reasons must not move the wheel, and the row just reported must not cut
    // its run short.
    if (row === before.row || row === this.target) return;
    this.target = row;
    this.animatedPlace.stopAnimation();
    this.animatedPlace.setValue(row);
  }

  override componentWillUnmount() {
    this.animatedPlace.stopAnimation();
    this.animatedPlace.removeAllListeners();
  }

  private within(place: number) {
    return Math.max(0, Math.min(this.props.labels.length - 1, place));
  }

  /** The rows that the wheel runs on after a drag that ended at this speed, in points a millisecond. */
  private momentum(speed: number) {
    const restedBeforeRelease = Date.now() - this.lastDrag > 60;
    // A speed of 1 runs on 500 points, or 12.5 rows.
    return restedBeforeRelease ? 0 : (speed * (200 + Math.abs(speed) * 300)) / ROW_HEIGHT;
  }

  private turnTo(place: number) {
    const row = Math.round(this.within(place));
    const duration = Math.min(1200, 120 + Math.abs(row - this.place) * 40);
    const easing = Easing.out(Easing.cubic);
    // Runs even to the same row, as a drag may have left the wheel between two.
    Animated.timing(this.animatedPlace, { toValue: row, duration, easing, useNativeDriver: false }).start();
    if (row === this.target) return;
    // Set before `onTurn`, so that the row coming back as a prop is recognised.
    this.target = row;
    this.props.onTurn(row);
  }

  private scroll = ({ deltaY }: { deltaY: number }) => {
    // Counts from the target, so quick notches add up during a run. The rest keeps what rounding
    // drops: two scrolls of 30 give 0.3, then 0.6, which turns one row and leaves -0.4.
    const place = this.target + this.scrollRest + deltaY / NOTCH;
    this.scrollRest = place - Math.round(place);
    this.turnTo(place);
  };

  private pressKey = ({ nativeEvent }: { nativeEvent: { key: string } }) => {
    if (nativeEvent.key === 'ArrowUp') this.turnTo(this.target - 1);
    if (nativeEvent.key === 'ArrowDown') this.turnTo(this.target + 1);
  };

  override render() {
    const { labels, row } = this.props;
    // Kept from going below 0, because `slice` would count a negative start from the end.
    const first = Math.max(0, this.state.middle - SIDE - SPARE);
    const drawn = labels.slice(first, this.state.middle + SIDE + SPARE + 1);
    // React Native's types don't know a browser's events.
    const browserEvents: object = { onWheel: this.scroll, onKeyDown: this.pressKey };
    return (
      <View
        ref={keepDrags}
        accessible
        role="slider"
        tabIndex={0}
        aria-valuetext={labels[row]}
        accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
        onAccessibilityAction={({ nativeEvent }) =>
          this.turnTo(this.target + (nativeEvent.actionName === 'increment' ? 1 : -1))
        }
        style={styles.wheel}
        {...this.hand.panHandlers}
        {...browserEvents}
      >
        <Animated.View
          style={[styles.rows, { transform: [{ translateY: Animated.multiply(this.animatedPlace, -ROW_HEIGHT) }] }]}
        >
          {drawn.map((label, i) => (
            <Text
              key={first + i}
              numberOfLines={1}
              allowFontScaling={false}
              style={[styles.label, { top: (first + i + SIDE) * ROW_HEIGHT }]}
            >
              {shorten(label)}
            </Text>
          ))}
        </Animated.View>
        <View style={styles.band} />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  wheel: { flex: 1, height: ROW_HEIGHT * (2 * SIDE + 1), overflow: 'hidden', userSelect: 'none' },
  rows: { pointerEvents: 'none' },
  label: {
    position: 'absolute',
    left: 4,
    right: 4,
    height: ROW_HEIGHT,
    lineHeight: ROW_HEIGHT,
    textAlign: 'center',
    fontSize: 16,
    color: '#000000',
  },
  band: {
    position: 'absolute',
    top: SIDE * ROW_HEIGHT,
    left: 0,
    right: 0,
    height: ROW_HEIGHT,
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: '#D9D9D9',
    pointerEvents: 'none',
  },
});
