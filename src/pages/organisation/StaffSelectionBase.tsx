import type { ReactElement, ReactNode } from 'react';
import { Pressable } from 'react-native';
import { Card, Line, SearchBar, SelectionDiffSave } from '../../common';
import type { TenantStaffDTO } from './records';

interface Filters {
  searchKeyWord: string;
}

/** Chooses users of the tenant for one owner, from cards in pages with a search. */
export abstract class StaffSelectionBase<Params> extends SelectionDiffSave<TenantStaffDTO, Params, Filters> {
  override idKey = 'userId' as const;
  override nameKey = 'userName' as const;
  override path = '/biz/job/user';
  override idLists: readonly [string, string] = ['selStaffIdList', 'oldSelStaffIdList'];
  hint = '姓名或电话';
  /** What finds everyone who was held before. */
  heldFilters: object = { pageSize: 10000, searchKeyWord: null };

  override listPath() {
    return `${this.path}/tenant_staff`;
  }

  override initialFilters(): Filters {
    return { searchKeyWord: '' };
  }

  /** Finds who was held before, on pages not yet loaded too. */
  override loadChoices() {
    if (!this.canLoad()) return;
    const choose = (held: TenantStaffDTO[]) => this.takeHeld(held);
    this.loadOptions('held', this.listPath(), { ...this.owner(), ...this.heldFilters }, { choose });
  }

  override renderFilters(): ReactNode {
    return <SearchBar placeholder={this.hint} {...this.search('searchKeyWord')} />;
  }

  override renderRow(staff: TenantStaffDTO): ReactElement {
    const isChosen = this.isChosen(staff);
    return (
      <Pressable role="checkbox" aria-checked={isChosen} onPress={() => this.toggle(staff)}>
        <Card tint={isChosen ? 'rgba(203, 65, 57, 0.25)' : undefined}>
          <Line label="员工姓名" value={staff.userName} />
          <Line label="联系电话" value={staff.userNbr} />
        </Card>
      </Pressable>
    );
  }
}
