/*
 * Shows the student's own resume head with links to edit the resume, change the password and send
 * feedback, and a foot for logging out. OwnResumeBase supplies the record; renderRecord draws only
 * the part that depends on it, while renderContent adds the links that don't.
 */
import { Image, Pressable, StyleSheet, Text, type ImageSourcePropType } from 'react-native';
import { Foot, logout, red } from '../../common';
import type { CrStaffDTO } from '../campus/records';
import { OwnResumeBase } from './OwnResumeBase';
import { resumeView } from './resumeView';
import { StudentHead } from './StudentHead';

interface WayProps {
  text: string;
  icon: ImageSourcePropType;
  onPress: () => void;
}

/**
 * One row that leads to another page: the text stretches and so pushes the arrow to the right
 * edge.
 */
const Way = ({ text, icon, onPress }: WayProps) => (
  <Pressable role="link" style={styles.way} onPress={onPress}>
    <Image source={icon} style={styles.icon} />
    <Text style={styles.text}>{text}</Text>
    <Image source={nextIcon} style={styles.icon} />
  </Pressable>
);

/** The student's own page, with the way out. */
export class Myself extends OwnResumeBase {
  override title = '';
  protected override hasBar = false;

  /** The login screen's next login waits for the answer, so the user doesn't. */
  private leaveApp = () => {
    // Called without waiting for a result, so the login screen opens at once.
    logout();
    this.open('LoginView');
  };

  override renderRecord(resume: CrStaffDTO) {
    // resumeView prepares the record for the head. The edit link inside passes on getBody's
    // result, so the preview opens with the same params that this page asks with.
    return (
      <StudentHead student={resumeView(resume)}>
        <Pressable
          role="link"
          style={styles.change}
          onPress={() => this.open('StudentMyInterViewPreview', this.getBody())}
        >
          <Text>修改简历</Text>
          <Image source={nextIcon} style={styles.small} />
        </Pressable>
      </StudentHead>
    );
  }

  override renderContent() {
    // The links stand outside renderRecord, so they don't depend on a resume being there.
    return (
      <>
        {super.renderContent()}
        <Way text="修改密码" icon={passwordIcon} onPress={() => this.open('ChangePassword')} />
        <Way text="意见反馈" icon={feedbackIcon} onPress={() => this.open('Feedback')} />
      </>
    );
  }

  override renderFoot() {
    return (
      <Foot>
        <Text role="button" style={styles.out} onPress={this.leaveApp}>
          退出登录
        </Text>
      </Foot>
    );
  }
}

/**
 * Declared below the components that use them, which works because they are read when rendering,
 * after the module has run. Using them in a top-level expression further up would throw.
 */
const nextIcon = require('../../assets/icon/iconfont/next.png');
const passwordIcon = require('../../assets/icon/iconfont/password.png');
const feedbackIcon = require('../../assets/icon/iconfont/feedback.png');

const styles = StyleSheet.create({
  change: { flexDirection: 'row', alignItems: 'center' },
  small: { width: 16, height: 16 },
  way: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginHorizontal: 15,
    paddingVertical: 15,
    borderTopWidth: 1,
    borderTopColor: '#EEEEEE',
  },
  icon: { width: 22, height: 22 },
  text: { flex: 1, fontSize: 16 },
  out: { flex: 1, paddingVertical: 10, textAlign: 'center', color: red, fontSize: 18 },
});
