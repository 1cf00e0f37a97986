/*
 * Builds the starting departments, jobs and job holders from short lists. Ids are positions: a
 * department's is its place in `departments`, a job's its place once the job names of all rows are
 * laid end to end. `held` names jobs by those numbers, so a row or job put in anywhere but at the
 * end gives users other jobs.
 */
import type { PortalDepartmentDTO, PortalJobDTO } from '../../../src/pages/organisation/records';
import type { Sample } from '../../core/db';
import type { Link } from '../../core/links';
import { sampleStudents } from './staff';
import { brickPlant, college, hospital } from './tenants';

const departments: [tenantId: number, name: string, ...jobs: string[]][] = [
  [brickPlant, '生产部', '厂长', '成型班长', '烧成班长'],
  [brickPlant, '质检部', '质检主管', '检验员'],
  [brickPlant, '销售部', '销售经理', '业务员'],
  [brickPlant, '设备部', '设备主管', '维修工'],
  [college, '教务处', '教务主任', '班主任'],
  [hospital, '后勤部', '后勤主管', '库管员'],
  [college, '机电一体化2401班', '班主任', '班长', '学生'],
  [college, '电子商务2402班', '班主任', '学生'],
];

export const sampleDepartments = (): Sample<PortalDepartmentDTO>[] =>
  departments.map(([tenantId, departmentName], i) => ({
    departmentId: i + 1,
    tenantId,
    departmentName,
    departmentSort: (i + 1) * 10,
    parentDepartmentId: null,
  }));

/**
 * Power falls by place within a department: '10', '7', '4'. Ids are given after flattening, so
 * they run on across departments: 学生 in the seventh row is job 16. Ten students hold it, so its
 * amount is 10 and not 1 + 15 % 4 = 4.
 */
export const sampleJobs = (): Sample<PortalJobDTO>[] =>
  departments
    .flatMap(([tenantId, , ...jobs], i) =>
      jobs.map((jobName, place) => ({
        tenantId,
        departmentId: i + 1,
        jobName,
        powerLevel: String(10 - place * 3),
      })),
    )
    .map((job, i) => ({ jobId: i + 1, ...job, jobAmount: amountOf(i) }));

/** A job has room for all who hold it. */
const amountOf = (i: number) => Math.max(1 + (i % 4), held.filter(([jobId]) => jobId === i + 1).length);

/** Who holds which job. */
const held: [jobId: number, userId: number, tenantId: number][] = [
  [1, 2, brickPlant],
  [4, 2, brickPlant],
  [3, 7, brickPlant],
  [6, 6, brickPlant],
  [10, 4, college],
  [12, 5, hospital],
  [14, 4, college],
  ...sampleStudents().map(({ userId }, i): [number, number, number] => [i === 1 ? 15 : 16, userId, college]),
];

export const sampleHolders = (): Sample<Link>[] =>
  held.map(([ownerId, memberId, tenantId], i) => ({ linkId: i + 1, tenantId, ownerId, memberId }));
