/*
 * Form that awards points to one person. The person is found by a search on the server, and
 * picking one fills three fields at once; amount and reason are typed in.
 */
import { isEmpty, RecordFormScreen, SearchField, TextField, type Check, type Routes } from '../../common';
import type { TenantStaffDTO } from '../organisation/records';

/**
 * `staffId` can be null or undefined because it is copied from the picked user as it comes.
 * `userId` is what tells whether someone was picked.
 */
interface RewardFields {
  userId: number | '';
  staffId: number | '' | null | undefined;
  staffName: string;
  rewardPointValue: number | string;
  rwardPointDesc: string;
}

export class PointRewardAdd extends RecordFormScreen<
  RewardFields,
  Routes['PointRewardAdd'],
  { users: TenantStaffDTO }
> {
  override noun = '积分奖励';
  override idKey = 'rewardId' as const;
  override path = '/biz/point/reward';
  override listRoute = 'PointReward' as const;
  override listTitle = '积分奖励';

  override loadChoices() {
    this.loadUserList('');
  }

  /**
   * An arrow function, since the search field gets it as a bare callback and `this` must still be
   * the form. It also makes the first load, with an empty keyword.
   */
  private loadUserList = (searchKeyWord: string) =>
    this.loadOptions('users', '/biz/job/user/tenant_staff', { searchKeyWord });

  override initialRecord(): RewardFields {
    return { userId: '', staffId: '', staffName: '', rewardPointValue: '', rwardPointDesc: '' };
  }

  override checks(reward: RewardFields): Check[] {
    return [
      [!reward.userId, '请选择员工'],
      [isEmpty(reward.rewardPointValue), '请输入奖励积分'],
      [!reward.rwardPointDesc, '请输入积分描述'],
    ];
  }

  /**
   * The name is only there to be shown; the ids say who is rewarded.
   */
  override saveBody({ staffName, ...reward }: RewardFields) {
    return reward;
  }

  /**
   * Both ids and the name change in one call, so the form never holds the name of one person with
   * the id of another.
   */
  private pickUser = ({ userId, userName, staffId }: TenantStaffDTO) =>
    this.changeFields({ userId, staffId, staffName: userName });

  override renderFields() {
    // The person can be picked only while the reward is new; `fixed` locks the field for an
    // existing one.
    const { userId, staffName } = this.state.fields;
    return (
      <>
        <SearchField
          label="员工姓名"
          required
          placeholder="选择员工"
          rows={this.options.users}
          idKey="userId"
          labelKey="userName"
          noun="员工"
          value={userId}
          name={staffName}
          fixed={!this.isNew}
          onPick={this.pickUser}
          onSearch={this.loadUserList}
        />
        <TextField label="奖励积分" required numeric {...this.field('rewardPointValue')} />
        <TextField label="积分描述" required multiline {...this.field('rwardPointDesc')} />
      </>
    );
  }
}
