/*
 * Lists the sample organisations and files them all under the platform tenant. Their ids are
 * written out because the sample tenants refer to 1, 2 and 3 in `orgId`.
 */
import type { OrgDTO } from '../../../src/pages/organisation/records';
import type { Sample } from '../../core/db';
import { platform } from './tenants';

const orgs: Omit<Sample<OrgDTO>, 'tenantId'>[] = [
  { orgId: 1, orgName: '青岭工业集团', orgAbbreviation: '青岭集团', orgSort: 10 },
  { orgId: 2, orgName: '云溪教育联盟', orgAbbreviation: '云溪教育', orgSort: 20 },
  { orgId: 3, orgName: '松湖医疗集团', orgSort: 30 },
  { orgId: 4, orgName: '北辰建材协会', orgAbbreviation: '北辰建材', orgSort: 5 },
  { orgId: 5, orgName: '江右商贸联合会', orgAbbreviation: '', orgSort: 40 },
];

export const sampleOrgs = (): Sample<OrgDTO>[] => orgs.map((org) => ({ ...org, tenantId: platform }));
