/*
 * Shows one position and lets a logged-in student apply for it or withdraw. The foot's button
 * reads hasApplied for its text and colour, and apply sends the opposite of that value. The
 * server's answer is kept in application, which then overrides the loaded record, so the page
 * needn't load again after a change.
 */
import { StyleSheet, Text, View } from 'react-native';
import {
  blue,
  constants,
  Foot,
  FootButton,
  getSuccessToastOpts,
  httpPost,
  RecordScreen,
  showToast,
  type Routes,
} from '../../common';
import { BoldText } from '../campus/BoldText';
import type { CollectionPositionDTO, CrHiringPositionDTO } from '../campus/records';
import { EnterpriseLine, hiring } from './EnterpriseLine';
import { Tags } from './PositionCard';

/** One position, for which a student can apply. */
export class EnterprisecrHiringPositionDetail extends RecordScreen<
  CrHiringPositionDTO,
  Routes['EnterprisecrHiringPositionDetail']
> {
  override title = '岗位详情';
  override path = '/biz/hiring/position/get';
  override isWhite = true;

  /** What the student did here counts more than what was loaded. */
  private application?: CollectionPositionDTO;

  /**
   * Takes the latest answer if there is one, else the loaded record. While neither exists, the
   * result is false.
   */
  private get hasApplied() {
    return (this.application ?? this.state.record)?.applyPosition === 'Y';
  }

  /**
   * Gives null when the route brought no positionId.
   */
  override getBody() {
    const { positionId } = this.params;
    return positionId ? { positionId } : null;
  }

  private apply = () => {
    // Built when the button is pressed, so the flag is the reverse of what the student sees: 'Y'
    // applies, 'N' withdraws.
    const body = {
      staffId: constants.loginUser?.staffId,
      positionId: this.params.positionId,
      applyPosition: this.hasApplied ? 'N' : 'Y',
    };
    // Only a reply with code 200 and data changes the page. A 401 goes to showFailure, and other
    // replies leave this callback without touching the application.
    this.sendOnce<CollectionPositionDTO>(this, httpPost, '/biz/collection/position/add', body, (reply) => {
      if (reply.code === 401) return this.showFailure(reply);
      if (reply.code !== 200 || !reply.data) return;
      // Must come before the toast, because hasApplied then reads the new answer and picks the
      // matching message.
      this.application = reply.data;
      showToast(getSuccessToastOpts(this.hasApplied ? '申请面试成功' : '取消申请成功'));
      // application isn't part of the state, so the button wouldn't change without this.
      this.forceUpdate();
    });
  };

  override renderFoot() {
    // An application needs both ids, so without either of them there is no button.
    if (!constants.loginUser?.staffId || !this.params.positionId) return null;
    const [text, colour] = this.hasApplied ? ['取消申请', '#F5A623'] : ['申请面试', blue];
    return (
      <Foot>
        <FootButton text={text} colour={colour} isBusy={this.isSaving} onPress={this.apply} />
      </Foot>
    );
  }

  override renderRecord(position: CrHiringPositionDTO) {
    // The order here is the order on the page. A missing or empty text is shown as 暂无信息.
    const sections = [
      ['福利待遇', position.positionTreatment],
      ['岗位介绍', position.positionDescribe],
      ['任职要求', position.positionRequirements],
      ['工作地点', position.workingPlace],
    ] as const;
    return (
      <View style={styles.page}>
        <Text style={styles.name}>{position.positionName}</Text>
        <Tags position={position} />
        <View style={styles.enterprise}>
          <EnterpriseLine enterprise={position}>{hiring(position)}</EnterpriseLine>
        </View>
        {sections.map(([heading, text]) => (
          <BoldText key={heading} heading={heading} text={text || '暂无信息'} />
        ))}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  page: { padding: 15 },
  name: { marginBottom: 8, fontSize: 22 },
  enterprise: {
    marginVertical: 10,
    paddingVertical: 12,
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: '#EEEEEE',
  },
});
