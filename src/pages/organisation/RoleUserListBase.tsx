/*
 * Lists accounts with a search, using fixed paths for listing and deleting. Subclasses supply the
 * rest, such as the label for the name.
 */
import { Card, Line, SearchList } from '../../common';
import type { RoleUserDTO } from './records';

/** Accounts that log in with their phone numbers. */
export abstract class RoleUserListBase<Params> extends SearchList<RoleUserDTO, Params> {
  /**
   * Being abstract, it forces each concrete list to say what userName is called on its cards.
   */
  abstract nameLabel: string;
  override idKey = 'userId' as const;
  override path = '/biz/role';

  override listPath() {
    return '/biz/role/role_user_list';
  }

  override deletePath() {
    return '/biz/role/role_user_delete';
  }

  override confirmedText({ userId }: RoleUserDTO) {
    return `点击了确定${userId}`;
  }

  override initialFilters() {
    return { searchKeyWord: null };
  }

  /**
   * The phone line reads userCode, because the login code of these accounts is the phone number.
   */
  override renderRow(user: RoleUserDTO) {
    return (
      <Card buttons={this.rowButtons(user)}>
        <Line label={this.nameLabel} value={user.userName} />
        <Line label="联系电话" value={user.userCode} />
      </Card>
    );
  }
}
