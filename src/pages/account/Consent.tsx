/*
 * Draws the two places where the login screen deals with consent: a bar with a tick, and a dialog
 * with notes and two answers. Neither keeps any state; taps go out through onTick, onAgree and
 * onRefuse, and the caller decides what is drawn next. Both pass the same two policy openers on to
 * Links and give it only a colour of their own.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { Image, Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { constants } from '../../common';
import { safeArea } from '../../common/device/safeArea';

interface Policies {
  openAgreement: () => void;
  openPrivacy: () => void;
}

/**
 * Must be placed inside a Text, as both callers do: the bare 与 between the links is a string, and
 * React Native throws on a string outside a Text.
 */
const Links = ({ openAgreement, openPrivacy, style }: Policies & { style: object }) => (
  <>
    <Text role="link" style={style} onPress={openAgreement}>
      《用户协议》
    </Text>
    与
    <Text role="link" style={style} onPress={openPrivacy}>
      《隐私政策》
    </Text>
  </>
);

/** The line at the login screen's foot; the tick tells whether consent is given. */
export const ConsentBar = ({ isTicked, onTick, ...policies }: Policies & { isTicked: boolean; onTick: () => void }) => (
  <View style={styles.bar}>
    <Pressable role="checkbox" aria-checked={isTicked} aria-label="我已阅读并同意" hitSlop={12} onPress={onTick}>
      <Image source={isTicked ? tickOnIcon : tickOffIcon} style={styles.tick} />
    </Pressable>
    <Text style={styles.barText}>
      我已阅读并同意
      <Links {...policies} style={styles.barLink} />
    </Text>
  </View>
);

/**
 * Built once when the module loads, with the appName that constants holds at that moment. The
 * dialog uses the texts as keys, so no two may be equal.
 */
const notes = [
  '1.为保障系统运行，我们会申请您的手机号码、设备信息、连接网络权限等',
  `2.您在使用${constants.appName}服务时，我们会收集并汇总您记录的操作信息`,
  '3.应用目前集成了Expo、React Native、微信开放平台等SDK',
  '4.请您谨慎并留意个人敏感信息，您同意您的个人敏感信息我们可以按本《用户协议》与《隐私政策》所述的目的和方式来处理。',
];

/** Asks for consent before the first login. */
export const ConsentDialog = ({
  onAgree,
  onRefuse,
  ...policies
}: Policies & { onAgree: () => void; onRefuse: () => void }) => (
  <View style={styles.middle}>
    <View role="dialog" aria-label="温馨提示" style={styles.box}>
      <Text style={styles.heading}>温馨提示</Text>
      <ScrollView style={styles.notes}>
        <Text style={styles.text}>
          请充分阅读并理解
          <Links {...policies} style={styles.redLink} />
        </Text>
        {notes.map((note) => (
          <Text key={note} style={styles.text}>
            {note}
          </Text>
        ))}
      </ScrollView>
      <Pressable role="button" onPress={onAgree}>
        <LinearGradient
          colors={['#9b63cd', '#e0708c']}
          start={{ x: 0, y: 0 }}
          end={{ x: 1, y: 0 }}
          style={styles.agree}
        >
          <Text style={styles.agreeText}>同意并继续</Text>
        </LinearGradient>
      </Pressable>
      <Text role="button" style={styles.refuse} onPress={onRefuse}>
        不同意
      </Text>
    </View>
  </View>
);

/**
 * Declared below the components that use them, which works because they are read only at a render,
 * after the whole module has run.
 */
const tickOnIcon = require('../../assets/icon/iconfont/tick_on.png');
const tickOffIcon = require('../../assets/icon/iconfont/tick_off.png');

/**
 * Built once, with the bottom inset known at load: an inset of 34 gives the bar 49 below and 15 on
 * its other sides. The layer named middle fills its parent, but box-none lets touches beside the
 * box through to what lies beneath.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    padding: 15,
    paddingBottom: 15 + safeArea.bottom,
  },
  tick: { width: 18, height: 18 },
  barText: { color: '#ffffff', fontSize: 13 },
  barLink: { color: '#8fc1ff' },
  middle: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', pointerEvents: 'box-none' },
  box: { width: '90%', maxWidth: 460, maxHeight: '96%', borderRadius: 10, padding: 20, backgroundColor: '#ffffff' },
  heading: { marginBottom: 10, textAlign: 'center', fontSize: 20, fontWeight: 'bold' },
  // With large text they scroll, and the buttons stay in reach.
  notes: { flexGrow: 0 },
  text: { marginBottom: 6, fontSize: 15, lineHeight: 23 },
  redLink: { color: 'red' },
  agree: { height: 45, marginTop: 10, borderRadius: 23, alignItems: 'center', justifyContent: 'center' },
  agreeText: { color: '#ffffff', fontSize: 17 },
  refuse: { marginTop: 5, padding: 10, textAlign: 'center', color: '#808080', fontSize: 15 },
});
