/*
 * Lists the people in a job with a search, and lets one be taken off it after a confirmation. The
 * job's id, name and amount arrive as params, fill the heading and are handed on to the screen
 * that adds people.
 */
import { Card, confirm, CornerButton, Line, SearchList, type Routes } from '../../common';
import { JobHeading } from './JobHeading';
import type { JobUserDTO } from './records';

/** Who holds a job. */
export class JobStaffMgrList extends SearchList<JobUserDTO, Routes['JobStaffMgrList']> {
  override title = '人员管理';
  override idKey = 'jobUserId' as const;
  override path = '/biz/job/user';
  override hint = '员工姓名或联系电话';
  override formRoute = 'JobStaffMgrAdd' as const;
  override parentKey = 'jobId' as const;

  /**
   * Takes no record, since rows here have no edit button; the params are the job's own.
   */
  override formParams() {
    const { jobId, jobName, jobAmount } = this.params;
    return { jobId, jobName, jobAmount };
  }

  override renderFilters() {
    return (
      <>
        <JobHeading {...this.params} />
        {super.renderFilters()}
      </>
    );
  }

  override renderRow(holder: JobUserDTO) {
    // The record deleted is the holder row, keyed by jobUserId, and nothing is sent until the
    // question is confirmed.
    const leave = () => confirm('确定该员工离岗吗？', () => this.deleteRecord(holder));
    return (
      <Card>
        <Line label="员工姓名" value={holder.staffName} />
        <Line label="联系电话" value={holder.staffAccNbr} empty="" />
        <Line label="更新时间" value={holder.gmtCreated} />
        <CornerButton name="离岗" icon={require('../../assets/icon/iconfont/out.png')} onPress={leave} />
      </Card>
    );
  }
}
