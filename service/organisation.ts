/*
 * Sets up organisations and staff as two kinds of records by giving the records helper their
 * options, then merges the routes of both into one table.
 */
import type { OrgDTO, PortalStaffDTO } from '../src/pages/organisation/records';
import { ensure, type Routes } from './call';
import { records, unique } from './records';
import { sampleOrgs } from './samples/orgs';
import { sampleStaff } from './samples/staff';
import { tenants } from './tenants';

export const orgs = records<OrgDTO>('/biz/org', {
  id: 'orgId',
  noun: '组织',
  numbers: ['orgSort'],
  sort: 'orgSort',
  byName: ['getOrgByName', 'orgName'],
  beforeSave: unique('orgName', '该组织名称已存在'),
  // Tenants point to their organisation by orgId, so one that is still in use has to stay or they
  // would name a record that is gone.
  beforeDelete: ({ orgId }, { db }) =>
    ensure(!db.rows(tenants).some((tenant) => tenant.orgId === orgId), '该组织下还有租户，不能删除'),
  sample: sampleOrgs,
});

export const staff = records<PortalStaffDTO>('/biz/portal/staff', {
  id: 'staffId',
  noun: '员工',
  numbers: ['pointTotalValue'],
  search: ['staffName', 'staffTel'],
  byName: ['getPortalStaffByName', 'staffName'],
  sample: sampleStaff,
});

export const organisationRoutes: Routes = { ...orgs.routes, ...staff.routes };
