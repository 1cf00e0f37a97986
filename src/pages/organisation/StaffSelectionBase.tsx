import type { ReactElement, ReactNode } from 'react';
import { Pressable } from 'react-native';
import { Card, httpPost, Line, SearchBar, SelectionDiffSave, type PageResult } from '../../common';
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

  /** Taps count once it is known who was held before, on pages not yet loaded too. */
  private isReady = false;

  override listPath() {
    return `${this.path}/tenant_staff`;
  }

  override initialFilters(): Filters {
    return { searchKeyWord: '' };
  }

  override componentDidMount() {
    if (this.canLoad()) this.loadHeld();
    super.componentDidMount();
  }

  private loadHeld() {
    const all = { currentPage: 1, ...this.owner(), ...this.heldFilters };
    const allowTaps = () => {
      this.isReady = true;
    };
    httpPost<PageResult<TenantStaffDTO>>(
      this.listPath(),
      all,
      ({ data }) => {
        this.takeHeld(data?.dataList ?? []);
        allowTaps();
        this.forceUpdate();
      },
      allowTaps,
    );
  }

  override toggle(staff: TenantStaffDTO) {
    if (this.isReady) super.toggle(staff);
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
