/*
 * Shows a row of pictures over a black ground and turns touches into page turns, zooming, panning,
 * closing and a save menu. One PanResponder feeds every gesture: a move goes to pinch or drag,
 * which fix the kind of movement and follow the fingers, and the release either counts as a tap or
 * goes to settle, which brings the picture to rest. Animated values move the picture without a
 * render, while the state holds the page, the window size and the menu. The size is zero until the
 * first layout, which also places the row.
 */
import { Component } from 'react';
import {
  Animated,
  Image,
  PanResponder,
  Pressable,
  StyleSheet,
  Text,
  View,
  type LayoutChangeEvent,
  type NativeTouchEvent,
} from 'react-native';
import { keepDrags } from '../device/keepDrags';
import { saveImage } from '../device/pictureFiles';
import { safeArea } from '../device/safeArea';
import { openSheet } from './overlay';

export interface ViewerOptions {
  /** Whether holding a picture offers to save it. */
  canSave?: boolean;
  /** A swipe down doesn't close it. */
  byTapOnly?: boolean;
}

interface Props extends ViewerOptions {
  urls: string[];
  index: number;
  onClose: () => void;
}

interface State {
  index: number;
  width: number;
  height: number;
  isMenuOpen: boolean;
}

type Movement = 'sideways' | 'down' | 'around' | 'pinch';

const A_MOVE = 8;
const HOLD_TIME = 500;
const MAX_ZOOM = 5;

/**
 * Needs at least two touches and measures between the first two.
 */
const gapOf = ([one, other]: NativeTouchEvent[]) => Math.hypot(one.pageX - other.pageX, one.pageY - other.pageY);
const within = (value: number, most: number) => Math.max(-most, Math.min(most, value));

/** Shows pictures over the whole window: swipe sideways, pinch, tap or swipe down to close, hold to save. */
export function showPictures(urls: string[], index = 0, { canSave = true, byTapOnly }: ViewerOptions = {}) {
  const viewer = { urls, index, canSave, byTapOnly };
  // Both handlers wrap close in an arrow function because it has no value until openSheet has
  // returned.
  const close = openSheet(<PictureViewer {...viewer} onClose={() => close()} />, () => close());
}

class PictureViewer extends Component<Props, State> {
  override state: State = { index: this.props.index, width: 0, height: 0, isMenuOpen: false };

  /** How far the row of pictures is pushed sideways: picture n rests at -n widths. */
  private strip = new Animated.Value(0);
  private zoom = new Animated.Value(1);
  private shift = new Animated.ValueXY({ x: 0, y: 0 });
  /**
   * The same zoom and shift as plain numbers, since the next gesture has to calculate from them;
   * place writes both copies together.
   */
  private now = { zoom: 1, x: 0, y: 0 };

  private movement?: Movement;
  /** Where the movement began. */
  private start = { zoom: 1, x: 0, y: 0, gap: 1, dx: 0, dy: 0 };
  /**
   * Set only while the hold timer is pending, which is how a release tells a tap from a long
   * press.
   */
  private holding?: ReturnType<typeof setTimeout>;

  private fit = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    // A new width, as after a rotation, moves every resting place: picture 2 rests at -800 in a
    // window 400 wide.
    this.strip.setValue(-this.state.index * layout.width);
    this.setState({ width: layout.width, height: layout.height });
  };

  private place(zoom: number, x: number, y: number) {
    this.now = { zoom, x, y };
    this.zoom.setValue(zoom);
    this.shift.setValue({ x, y });
  }

  /** Keeps an enlarged picture from leaving the window. */
  private placeWithin(zoom: number, x: number, y: number) {
    const { width, height } = this.state;
    // A picture enlarged about its centre overhangs by half its growth on each side: 400 wide at
    // zoom 2, it may shift by 200 either way. At zoom 1 the limit is 0, which centres it.
    this.place(zoom, within(x, (width * (zoom - 1)) / 2), within(y, (height * (zoom - 1)) / 2));
  }

  private turnTo(wanted: number) {
    const { index, width } = this.state;
    const next = Math.max(0, Math.min(this.props.urls.length - 1, wanted));
    const move = { toValue: -next * width, duration: 200, useNativeDriver: false };
    // It ends early when the next swipe begins.
    Animated.timing(this.strip, move).start(() => {
      // Only a change of picture resets the zoom and shift; otherwise the next picture would take
      // them over, since render applies them to whichever is current.
      if (next !== index) this.place(1, 0, 0);
      this.setState({ index: next });
      this.strip.setValue(-next * width);
    });
  }

  private hold = () => {
    this.holding = undefined;
    if (this.props.canSave) this.setState({ isMenuOpen: true });
  };

  private stopHolding() {
    clearTimeout(this.holding);
    this.holding = undefined;
  }

  private touches = PanResponder.create({
    onStartShouldSetPanResponder: () => true,
    onMoveShouldSetPanResponder: () => true,
    onPanResponderTerminationRequest: () => false,
    onPanResponderGrant: () => {
      this.movement = undefined;
      // Stopping a running turn fires its end callback, which puts the strip at its resting place
      // before this gesture moves it.
      this.strip.stopAnimation();
      this.holding = setTimeout(this.hold, HOLD_TIME);
    },
    onPanResponderMove: ({ nativeEvent: { touches } }, { dx, dy }) => {
      const hasMoved = Math.abs(dx) + Math.abs(dy) > A_MOVE;
      if (hasMoved || touches.length > 1) this.stopHolding();
      // Once a movement is set, drag keeps following even if the finger returns to within A_MOVE
      // of its start.
      if (touches.length > 1) this.pinch(gapOf(touches));
      else if (hasMoved || this.movement) this.drag(dx, dy);
    },
    onPanResponderRelease: (_, { dx, dy, vx }) => {
      // Has to be read before stopHolding clears the timer. After HOLD_TIME the timer is gone, so
      // a long press never closes the viewer, even without canSave.
      const wasTapped = !this.movement && this.holding;
      this.stopHolding();
      if (wasTapped) this.props.onClose();
      else this.settle(dx, dy, vx);
    },
    onPanResponderTerminate: () => {
      this.stopHolding();
      this.turnTo(this.state.index);
    },
  });

  private pinch(gap: number) {
    if (this.movement !== 'pinch') {
      this.movement = 'pinch';
      this.start = { ...this.now, gap, dx: 0, dy: 0 };
    }
    // Fingers that go from 100 to 250 apart take zoom 1 to 2.5. Values down to 0.6 are let through
    // during the pinch, and settle brings them back to 1.
    const zoom = Math.max(0.6, Math.min(MAX_ZOOM, (this.start.zoom * gap) / this.start.gap));
    const growth = zoom / this.start.zoom;
    // The shift grows with the zoom, so the point of the picture at the window's centre stays
    // there. The limits of placeWithin apply only on release.
    this.place(zoom, this.start.x * growth, this.start.y * growth);
  }

  private drag(dx: number, dy: number) {
    // The kind is chosen once for each gesture. After a pinch it stays 'pinch', so a finger left
    // on the screen moves nothing.
    if (!this.movement) {
      const direction = Math.abs(dx) > Math.abs(dy) ? 'sideways' : 'down';
      this.movement = this.now.zoom > 1 ? 'around' : direction;
      // Distances count from here, not from the first touch, so the picture doesn't jump by the
      // stretch that it took to recognise the move.
      this.start = { ...this.now, gap: 1, dx, dy };
    }
    const { index, width } = this.state;
    const moved = { x: dx - this.start.dx, y: dy - this.start.dy };
    if (this.movement === 'around') this.placeWithin(this.now.zoom, this.start.x + moved.x, this.start.y + moved.y);
    if (this.movement === 'sideways') this.strip.setValue(moved.x - index * width);
    // An upward move is 'down' as well, but the picture stays in place for it.
    if (this.movement === 'down' && !this.props.byTapOnly) this.place(1, 0, Math.max(0, moved.y));
  }

  private settle(dx: number, dy: number, speed: number) {
    const { index, width } = this.state;
    if (this.movement === 'sideways') {
      // In a window 400 wide, a drag of more than 100 or a quick flick turns the page. A drag to
      // the left has a negative dx and so leads to index + 1; turnTo stops at both ends.
      const turns = Math.abs(dx) > width / 4 || Math.abs(speed) > 0.4;
      this.turnTo(turns ? index - Math.sign(dx) : index);
    }
    if (this.movement === 'down' && !this.props.byTapOnly) {
      if (dy > 100) this.props.onClose();
      else this.place(1, 0, 0);
    }
    if (this.movement === 'pinch') this.placeWithin(Math.max(1, this.now.zoom), this.now.x, this.now.y);
  }

  override componentWillUnmount() {
    // Without this the hold timer could still fire after the viewer is gone.
    this.stopHolding();
  }

  private save = () => {
    this.closeMenu();
    void saveImage(this.props.urls[this.state.index]);
  };

  private closeMenu = () => this.setState({ isMenuOpen: false });

  override render() {
    const { urls, onClose } = this.props;
    const { index, width, isMenuOpen } = this.state;
    // Only the current picture and its neighbours are mounted, and places beyond either end drop
    // out: index 0 of three pictures gives 0 and 1.
    const near = [index - 1, index, index + 1].filter((place) => urls[place]);
    // The shift comes before the scale, so it is measured in window units and not multiplied by
    // the zoom.
    const enlarged = { transform: [...this.shift.getTranslateTransform(), { scale: this.zoom }] };
    return (
      <View style={styles.ground}>
        <View
          ref={keepDrags}
          role="button"
          aria-label="关闭图片"
          style={styles.fill}
          onLayout={this.fit}
          onAccessibilityTap={onClose}
          {...this.touches.panHandlers}
        >
          {near.map((place) => {
            // With width 400 and the strip at -400, places 0, 1 and 2 lie at -400, 0 and 400.
            const translateX = Animated.add(this.strip, place * width);
            return (
              <Animated.View key={place} style={[styles.picture, { transform: [{ translateX }] }]}>
                <Animated.View style={[styles.fill, place === index && enlarged]}>
                  <Image source={{ uri: urls[place] }} resizeMode="contain" style={styles.fill} />
                </Animated.View>
              </Animated.View>
            );
          })}
        </View>
        {urls.length > 1 && <Text style={styles.count}>{`${index + 1}/${urls.length}`}</Text>}
        {isMenuOpen && (
          <View style={styles.menu}>
            <Pressable role="button" style={styles.menuItem} onPress={this.save}>
              <Text style={styles.menuText}>保存到本地</Text>
            </Pressable>
            <Pressable role="button" style={styles.menuItem} onPress={this.closeMenu}>
              <Text style={styles.menuText}>取消</Text>
            </Pressable>
          </View>
        )}
      </View>
    );
  }
}

/**
 * The pictures take no pointer events, so touches reach the view around them that carries the pan
 * handlers.
 */
const styles = StyleSheet.create({
  ground: { flex: 1, overflow: 'hidden', backgroundColor: '#000000', userSelect: 'none' },
  fill: { flex: 1 },
  picture: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  count: { position: 'absolute', top: safeArea.top + 15, alignSelf: 'center', color: '#ffffff', fontSize: 15 },
  menu: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    paddingBottom: safeArea.bottom,
    backgroundColor: '#ffffff',
  },
  menuItem: { padding: 16, alignItems: 'center', borderTopWidth: 1, borderTopColor: '#E0E0E0' },
  menuText: { fontSize: 17 },
});
