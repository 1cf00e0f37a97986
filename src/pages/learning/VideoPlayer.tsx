/*
 * Plays a film behind controls of its own instead of the native ones. The player is the source of
 * truth: a timer copies its time and length into state, and the clocks and the slider are drawn
 * from there. In the other direction the play button and the slider act on the player directly.
 * The poster covers the picture until the first start.
 */
import { useVideoPlayer, VideoView } from 'expo-video';
import { useEffect, useState } from 'react';
import { Image, Pressable, StyleSheet, Text, View } from 'react-native';
import { IconButton } from '../../common';
import { Slider } from './Slider';

/**
 * Rounds down, so 65.9 seconds make 1 and 5 and read "01:05", while 3725 seconds read "62:05".
 */
const twoDigits = (part: number) => String(Math.floor(part)).padStart(2, '0');

/** Minutes and seconds; an hour counts as 60 minutes. */
const clock = (seconds: number) => `${twoDigits(seconds / 60)}:${twoDigits(seconds % 60)}`;

/** A film that plays to its end once it was started; a tap shows how far it is, and lets the user wind it. */
export function VideoPlayer({ address, poster }: { address: string; poster?: string }) {
  // The callback sets up the player when it is made, before anything can be played.
  const player = useVideoPlayer(address, (made) => {
    made.allowsExternalPlayback = false;
  });
  const [position, setPosition] = useState(0);
  const [duration, setDuration] = useState(0);
  // Is never set back, so the poster and the play button don't return once the film has begun.
  const [isStarted, setStarted] = useState(false);
  const [isBarShown, showBar] = useState(false);

  // Looks at the player four times a second. The length is not known until the film has loaded,
  // and `|| 0` turns a NaN into 0, which clock and slider can both show. The timer has to be
  // cleared, or it would go on reading a player no longer in use.
  useEffect(() => {
    const look = () => {
      setPosition(player.currentTime);
      setDuration(player.duration || 0);
    };
    const timer = setInterval(look, 250);
    return () => clearInterval(timer);
  }, [player]);

  const toggleBar = (isShown: boolean) => {
    showBar(isShown);
    setTimeout(() => showBar(false), 3000);
  };
  const play = () => {
    player.play();
    setStarted(true);
    toggleBar(true);
  };
  // `seekBy` wants a distance and not a target: from second 40 to second 100 it gets 60. The
  // position is set at once so that the knob follows the finger without waiting for the next look.
  // Winding before the start leaves the film standing.
  const wind = (seconds: number) => {
    player.seekBy(seconds - player.currentTime);
    setPosition(seconds);
    // It stands still once it has reached its end.
    if (isStarted && seconds < duration) player.play();
  };

  // Later children lie on top. The surface that catches taps must therefore come after picture and
  // poster, but before the play button and the bar, whose touches it would otherwise swallow.
  return (
    <View style={styles.film}>
      <VideoView player={player} nativeControls={false} contentFit="cover" style={styles.picture} />
      {!isStarted && <Image source={{ uri: poster }} style={styles.picture} />}
      <Pressable role="button" aria-label="进度" style={styles.picture} onPress={() => toggleBar(!isBarShown)} />
      {!isStarted && (
        <View style={styles.play}>
          <IconButton name="播放" icon={require('../../assets/icon/iconfont/play.png')} onPress={play} />
        </View>
      )}
      {isBarShown && (
        <View style={styles.bar}>
          <Text style={styles.time}>{clock(position)}</Text>
          <Slider value={position} maximum={duration} onChange={wind} />
          <Text style={styles.time}>{clock(duration)}</Text>
        </View>
      )}
    </View>
  );
}

/**
 * `picture` stretches film, poster and tap surface over the same area. Digits of equal width keep
 * the clocks from changing size and shifting the slider as they count.
 */
const styles = StyleSheet.create({
  film: { height: 226, alignItems: 'center', justifyContent: 'center', backgroundColor: '#000000' },
  picture: { position: 'absolute', width: '100%', height: '100%' },
  play: {
    width: 50,
    height: 50,
    borderRadius: 25,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.5)',
  },
  bar: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 12,
    backgroundColor: 'rgba(0, 0, 0, 0.5)',
  },
  time: { color: '#ffffff', fontVariant: ['tabular-nums'] },
});
