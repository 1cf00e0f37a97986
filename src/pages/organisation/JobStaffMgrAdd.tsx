/*
 * Screen for adding people to a job: the inherited staff selection does the choosing, and this
 * class names the job as parent and puts its heading above the filters.
 */
import { type Routes } from '../../common';
import { StaffSelectionBase } from './StaffSelectionBase';
import { JobHeading } from './JobHeading';

/** Chooses who holds a job. */
export class JobStaffMgrAdd extends StaffSelectionBase<Routes['JobStaffMgrAdd']> {
  override title = '新增人员';
  override flag = 'jobSelectedStaff' as const;
  override parentKey = 'jobId' as const;
  override savePath = '/biz/job/user/add';

  override renderFilters() {
    return (
      <>
        <JobHeading {...this.params} />
        {super.renderFilters()}
      </>
    );
  }
}
