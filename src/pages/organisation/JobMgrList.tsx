/*
 * Lists posts and leads from a post to the people who hold it. The parent key names the department
 * id among the route params.
 */
import { Card, Line, PagedListScreen, RowButton, type Routes } from '../../common';
import type { PortalJobDTO } from './records';

/** The posts of one department. */
export class JobMgrList extends PagedListScreen<PortalJobDTO, Routes['JobMgrList']> {
  override title = '职位管理';
  override noun = '职位';
  override idKey = 'jobId' as const;
  override path = '/biz/job';
  override formRoute = 'JobMgrAdd' as const;
  override parentKey = 'departmentId' as const;

  override renderRow(job: PortalJobDTO) {
    const { jobId, jobName, jobAmount } = job;
    // The name and amount travel with the id because the next screen shows them in its heading
    // straight from its params.
    const openHolders = () => this.open('JobStaffMgrList', { jobId, jobName, jobAmount });
    const buttons = (
      <>
        <RowButton text="人员" look="detail" icon={staffIcon} onPress={openHolders} />
        {this.rowButtons(job)}
      </>
    );
    // A post with no modification time shows its creation time.
    return (
      <Card buttons={buttons}>
        <Line label="职位名称" value={jobName} />
        <Line label="职位个数" value={jobAmount} />
        <Line label="职位权重" value={job.powerLevel} />
        <Line label="更新时间" value={job.gmtModified || job.gmtCreated} />
      </Card>
    );
  }
}

const staffIcon = require('../../assets/icon/iconfont/staff.png');
