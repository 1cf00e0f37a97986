import { constants, RowButton, SearchBar } from '../../common';
import type { Application, CollectionPositionDTO } from './records';
import { StudentCard } from './StudentCard';
import { SwitchListBase } from './SwitchListBase';

interface Filters {
  searchKeyWordCollectionPosition: string;
}

/** The two answers to an application, each of which can be taken back. */
const answers = {
  Y: {
    text: '接受',
    other: 'N',
    look: 'edit',
    icon: require('../../assets/icon/iconfont/accept.png'),
    backIcon: require('../../assets/icon/iconfont/restart.png'),
  },
  N: {
    text: '拒绝',
    other: 'Y',
    look: 'breakdown',
    icon: require('../../assets/icon/iconfont/refuse.png'),
    backIcon: require('../../assets/icon/iconfont/restart_dark.png'),
  },
} as const;

/** The students who have applied for the positions of the user's enterprise. */
export class EnterpriseInvitedApply extends SwitchListBase<Application, Filters> {
  override title = '面试申请';
  override idKey = 'collectionId' as const;
  override path = '/biz/collection/position';

  override initialFilters(): Filters {
    return { searchKeyWordCollectionPosition: '' };
  }

  /**
   * `applyPosition` limits the request to positions that were applied for, and the id to the
   * user's own enterprise.
   */
  override requestFilters() {
    return { ...this.state.filters, enterpriseId: constants.loginUser?.enterpriseId, applyPosition: 'Y' };
  }

  override renderFilters() {
    return <SearchBar placeholder="搜索姓名/班级/专业/岗位" {...this.search('searchKeyWordCollectionPosition')} />;
  }

  /**
   * Once Y is given, the accept button turns into 取消 and the refuse button is locked. Going from Y
   * to N thus takes two steps, by way of I.
   */
  private answerButton(application: Application, answer: 'Y' | 'N') {
    const { collectionId, positionAttitude } = application;
    const { text, other, look, icon, backIcon } = answers[answer];
    const isGiven = positionAttitude === answer;
    // The message follows the attitude that came back and not the one that was sent, so it agrees
    // with what the row then shows.
    const take = (now: CollectionPositionDTO) => {
      // Until the list has come anew, the other answer would still be open.
      this.changeRow(collectionId, { positionAttitude: now.positionAttitude });
      return now.positionAttitude === answer ? `${text}申请成功` : `取消${text}成功`;
    };
    // Pressing an answer that already stands sends I, which takes it back.
    const change = { collectionId, positionAttitude: isGiven ? 'I' : answer };
    const send = () => this.switchRow(application, `${this.path}/modify`, change, take);
    return (
      <RowButton
        text={isGiven ? '取消' : text}
        look={look}
        icon={isGiven ? backIcon : icon}
        locked={positionAttitude === other}
        onPress={send}
      />
    );
  }

  override renderRow(application: Application) {
    const buttons = (
      <>
        {this.answerButton(application, 'Y')}
        {this.answerButton(application, 'N')}
      </>
    );
    return <StudentCard student={application} list={this} position={application.positionName} buttons={buttons} />;
  }
}
