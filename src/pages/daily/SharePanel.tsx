/*
 * Offers two ways to hand a report's page to WeChat and books the share for points. A tap starts
 * the hand-over and the booking side by side, and neither waits for the other. Booking first looks
 * for an earlier record of the same share and adds record and points only if there is none. The
 * map outside the component keeps two bookings of one share from running at once, even when the
 * panel is closed and opened again.
 */
import { Image, Pressable, StyleSheet, Text, View } from 'react-native';
import {
  constants,
  httpPost,
  Overlay,
  shareWebpage,
  showToast,
  tell,
  type LoginUser,
  type PageResult,
  type Screen,
} from '../../common';
import type { DailyDTO } from './records';

/**
 * The scene goes to shareWebpage as a number and to the server as a string.
 */
const ways = [
  { scene: 1, name: '微信朋友圈', icon: require('../../assets/icon/iconfont/timeline.png') },
  { scene: 0, name: '微信好友', icon: require('../../assets/icon/iconfont/friend.png') },
] as const;

interface Props {
  screen: Pick<Screen, 'showFailure'>;
  daily: DailyDTO;
  onClose: () => void;
}

/** The shares being booked, each with its login. They outlive the panel: booked twice, a share earns points twice. */
const booking = new Map<string, LoginUser | undefined>();

/** Hands the page of a report to WeChat; the first share in each way earns points, whatever becomes of it there. */
export function SharePanel({ screen, daily, onClose }: Props) {
  const { dailyId, dailyDate } = daily;
  // The fallback keeps the destructuring from throwing when nobody is logged in; both values are
  // then undefined.
  const { userId, userName } = constants.loginUser ?? {};
  const webpageUrl = `${constants.sharePageAddr}/html/share/dailyShare.html?dailyId=${dailyId}`;

  const book = (scene: number) => {
    // One key for each report and way: report 7 gives 7/1 for 微信朋友圈 and 7/0 for 微信好友, so the two
    // never block each other.
    const key = `${dailyId}/${scene}`;
    // A booking that hung while its user logged out is never answered.
    if (booking.get(key) === constants.loginUser) return;
    // The login object itself is stored and compared by identity, so a later login with a new
    // object gets past the check above. With nobody logged in, both sides of that check are
    // undefined and nothing is booked.
    booking.set(key, constants.loginUser);
    const end = () => void booking.delete(key);
    // Serves as the search and as the record to add, so a later search asks for just what was
    // stored.
    const share = { shareAddr: webpageUrl, userId, shareScen: String(scene) };
    const send = (path: string, body: object, then?: () => void) =>
      httpPost(
        path,
        body,
        (reply) => {
          // Runs whatever the reply's code, so a failed add frees the key and another tap can try
          // again.
          then?.();
          if (reply.code !== 200 || !reply.data) screen.showFailure(reply);
        },
        then,
      );
    httpPost<PageResult<unknown>>(
      '/biz/portal/share/record/list',
      share,
      (reply) => {
        if (reply.code === 401) screen.showFailure(reply);
        // A failed search books nothing, since it cannot tell whether the share is new. An empty
        // or missing dataList counts as new.
        if (reply.code !== 200 || !reply.data || reply.data.dataList?.length) return end();
        // The key is held until this add is answered. Freed earlier, a second tap could search
        // before the record exists and book the share again.
        send('/biz/portal/share/record/add', share, end);
        // Sent without waiting for the record, and without end, as the key depends on the add
        // alone.
        send('/biz/daily/addDailySharePoint', { dailyId, scen: String(scene) });
      },
      end,
    );
  };

  const hand = (scene: 0 | 1) => {
    // The date goes in without its dashes; a missing one adds nothing.
    const title = `学习总结和计划${userName}${(dailyDate ?? '').replaceAll('-', '')}`;
    shareWebpage({ title, description: title, thumbImageUrl: constants.shareImageUrl, webpageUrl, scene }).then(
      (answer) => scene === 0 && showToast(`respJSON${JSON.stringify(answer)}`),
      ({ message }: Error) => tell(message),
    );
    // Stands outside the promise, so the booking starts even if the hand-over fails or is never
    // answered.
    book(scene);
  };

  return (
    <Overlay onBack={stayOpen}>
      <View style={styles.shade}>
        <View style={styles.panel}>
          <Text role="heading" style={styles.title}>
            选择分享方式
          </Text>
          <View style={styles.ways}>
            {ways.map(({ scene, name, icon }) => (
              <Pressable key={scene} role="button" style={styles.way} onPress={() => hand(scene)}>
                <Image source={icon} style={styles.icon} />
                <Text style={styles.text}>{name}</Text>
              </Pressable>
            ))}
          </View>
          <Text role="button" style={styles.cancel} onPress={onClose}>
            取消
          </Text>
        </View>
      </View>
    </Overlay>
  );
}

// Only 取消 closes the panel.
const stayOpen = () => {};

const styles = StyleSheet.create({
  shade: { flex: 1, justifyContent: 'flex-end', backgroundColor: 'rgba(0, 0, 0, 0.3)' },
  panel: { padding: 15, borderTopLeftRadius: 12, borderTopRightRadius: 12, backgroundColor: '#ffffff' },
  title: { textAlign: 'center', fontSize: 16 },
  ways: { flexDirection: 'row', justifyContent: 'space-evenly', paddingVertical: 20 },
  way: { alignItems: 'center', gap: 8 },
  icon: { width: 48, height: 48 },
  text: { fontSize: 14 },
  cancel: { padding: 10, borderTopWidth: 1, borderTopColor: '#E0E0E0', textAlign: 'center', fontSize: 17 },
});
