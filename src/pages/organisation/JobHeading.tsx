import type { Routes } from '../../common';
import { Heading } from './Heading';

/** Which job a list of people is about. */
export const JobHeading = ({ jobName, jobAmount }: Partial<Routes['JobStaffMgrList']>) => (
  <Heading text={`职位名称：${jobName || ''}    职位个数：${jobAmount || 0}`} />
);
