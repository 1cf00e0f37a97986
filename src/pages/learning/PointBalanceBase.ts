import { constants, PagedListScreen } from '../../common';
import type { PortalStaffDTO } from '../organisation/records';

/** A list beside the user's points balance, which is asked for once. */
export abstract class PointBalanceBase<Row extends object> extends PagedListScreen<Row> {
  protected pointTotalValue = 0;

  override loadChoices() {
    super.loadChoices();
    if (!this.canLoad()) return;
    const { staffId } = constants.loginUser!;
    this.fetchData<PortalStaffDTO>('/biz/portal/staff/get', { staffId }, ({ pointTotalValue }) => {
      this.pointTotalValue = Number(pointTotalValue ?? 0);
      this.forceUpdate();
    });
  }
}
