import { constants, PagedListScreen } from '../../common';
import type { PortalStaffDTO } from '../organisation/records';

/** A list beside the user's points balance, which is asked for once. */
export abstract class PointBalanceBase<Row extends object> extends PagedListScreen<Row> {
  /** 0 until it arrives, and for those who are no staff; absent once it has failed to load. */
  protected pointTotalValue?: number = 0;

  override loadChoices() {
    if (this.canLoad()) this.loadBalance();
  }

  protected loadBalance = () => {
    const { staffId } = constants.loginUser!;
    const show = (points?: number) => {
      this.pointTotalValue = points;
      this.forceUpdate();
    };
    this.fetchData<PortalStaffDTO>(
      '/biz/portal/staff/get',
      { staffId },
      ({ pointTotalValue }) => show(Number(pointTotalValue ?? 0)),
      (reply) => {
        if (!staffId) return;
        if (reply) this.showFailure(reply);
        show();
      },
    );
  };
}
