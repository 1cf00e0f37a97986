/*
 * Shows the logged-in user's account and lets them replace the photo or delete the account. The
 * rows of text come from `constants`, while the photo's file name is fetched into the state, the
 * one thing kept there. A new photo runs from `useReplacePicture` through `keepPhoto` into the
 * state and on to the server. Deletion runs from a confirmation through the request to the logout.
 * Rendering needs `constants.loginUser` to be set.
 */
import type { ReactNode } from 'react';
import { ActivityIndicator, Image, Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import {
  CommonStyles,
  confirm,
  constants,
  getSuccessToastOpts,
  grey,
  httpDelete,
  httpPost,
  pictureUrl,
  red,
  Screen,
  showToast,
  useReplacePicture,
} from '../../common';

interface FactProps {
  label: string;
  values?: (string | number | undefined)[];
  children?: ReactNode;
}

/**
 * The values stand one under another, so a user with two departments gets one label with two
 * lines. The index is the key because two values may be equal.
 */
const Fact = ({ label, values = [], children }: FactProps) => (
  <View style={styles.fact}>
    <Text style={styles.label}>{label}</Text>
    <View style={styles.values}>
      {values.map((value, line) => (
        <Text key={line} style={styles.value}>
          {value}
        </Text>
      ))}
      {children}
    </View>
  </View>
);

interface PhotoProps {
  /** Empty until it is known that there is one. */
  file: string;
  url: string;
  onChange: (compressFile: string) => void;
}

/** The user's photo; a tap uploads another in its place. */
function Photo({ file, url, onChange }: PhotoProps) {
  // While a replacement runs, the button is disabled and a spinner stands in for the picture, so a
  // second tap can't start another one.
  const [isReplacing, replace] = useReplacePicture(url, onChange);
  return (
    <Pressable role="button" aria-label="添加图片" disabled={isReplacing} onPress={replace}>
      {isReplacing ? (
        <ActivityIndicator color={red} style={styles.photo} />
      ) : (
        <Image source={file ? { uri: url } : addPictureIcon} style={[styles.photo, !!file && styles.round]} />
      )}
    </Pressable>
  );
}

const userPath = '/biz/portal/user/get';

/** The login user's own account. */
export class Profile extends Screen<undefined, { userPhoto: string }> {
  override state = { userPhoto: '' };

  /**
   * The photo in the state wins over the one from the login. `Photo` draws this address only when
   * its `file` is filled, so the login's photo serves just `useReplacePicture` until the state has
   * one.
   */
  private get userPhotoUrl() {
    const photo = this.state.userPhoto || constants.loginUser?.userPhoto;
    return photo ? pictureUrl(photo) : '';
  }

  /**
   * A null or missing photo becomes an empty string, which `Photo` shows as the icon for adding a
   * picture.
   */
  override loadChoices() {
    const { userId } = constants.loginUser!;
    this.fetchData<{ userPhoto?: string | null }>(userPath, { userId }, ({ userPhoto }) =>
      this.setState({ userPhoto: userPhoto ?? '' }),
    );
  }

  /**
   * The state changes before the request goes out, so the new photo shows without waiting for the
   * reply. A code other than 200 brings a toast and leaves the state as it is. The forgotten path
   * is the one that `loadChoices` fetches from.
   */
  private keepPhoto = (userPhoto: string) => {
    this.forget(userPath);
    this.setState({ userPhoto });
    httpPost('/biz/portal/user/modify_user_photo', { userId: constants.loginUser!.userId, userPhoto }, (reply) => {
      if (reply.code !== 200) showToast(reply.message);
    });
  };

  private askToDelete = () =>
    confirm('您确定要注销吗？注销过后账号将被彻底清除，不可找回，请谨慎操作', this.deleteAccount, '点击了确定注销');

  /**
   * The logout comes only after code 200; a refused deletion shows the server's message and the
   * user stays logged in.
   */
  private deleteAccount = () =>
    httpDelete('/biz/role/role_user_delete', { userId: constants.loginUser!.userId }, ({ code, message }) => {
      if (code !== 200) return showToast(message);
      showToast(getSuccessToastOpts('账号已注销，退出系统'));
      this.logout();
    });

  override render() {
    const user = constants.loginUser!;
    // Either list may be missing, and then its row is left out. An empty list still gives a row,
    // with the label alone.
    const { portalDepartmentDTOList: departments, portalJobDTOList: jobs } = user;
    return this.renderPage(
      '个人信息',
      <ScrollView contentContainerStyle={CommonStyles.readableViewStyle}>
        <Fact label="头像">
          <Photo file={this.state.userPhoto} url={this.userPhotoUrl} onChange={this.keepPhoto} />
        </Fact>
        <Fact label="员工姓名" values={[user.userName]} />
        <Fact label="联系电话" values={[user.userNbr]} />
        <Fact label="管理权限" values={[constants.roleInfo?.roleName]} />
        <Fact label="登录账号" values={[user.userCode]} />
        <Fact label="登录时间" values={[user.lastLoginTime]} />
        <Fact label="今日登录(次)" values={[user.todayLoginTimes]} />
        <Fact label="登录总数(次)" values={[user.loginTimes]} />
        {departments && <Fact label="任职部门" values={departments.map(({ departmentName }) => departmentName)} />}
        {jobs && <Fact label="职务" values={jobs.map(({ jobName }) => jobName)} />}
        <Fact label="所属公司" values={[user.tenantName]} />
        <Pressable role="button" style={styles.delete} onPress={this.askToDelete}>
          <Text style={styles.deleteText}>注销</Text>
        </Pressable>
      </ScrollView>,
    );
  }
}

/**
 * Stands below its use in `Photo`, which is fine because the component reads it on rendering,
 * after the whole module has run.
 */
const addPictureIcon = require('../../assets/icon/iconfont/add_picture.png');

const styles = StyleSheet.create({
  fact: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 50,
    paddingHorizontal: 15,
    paddingVertical: 8,
    borderBottomWidth: 1,
    borderBottomColor: '#F1F1F1',
  },
  label: { fontSize: 16 },
  values: { flexShrink: 1, alignItems: 'flex-end', gap: 4 },
  value: { color: grey, fontSize: 16 },
  photo: { width: 80, height: 80 },
  round: { borderRadius: 40 },
  delete: {
    margin: 15,
    height: 45,
    borderRadius: 6,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: red,
  },
  deleteText: { color: '#ffffff', fontSize: 18 },
});
