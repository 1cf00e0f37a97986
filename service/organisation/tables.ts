/*
 * Declares the tables and links of the organisation area. Each table names its id field and the
 * function that supplies its sample rows; the functions are handed over uncalled. The links join
 * an owner to a member by id: tenant to producer, role to menu, shift to staff, job to user.
 */
import type { RoleDTO } from '../../src/common/records';
import type {
  EnterpriseDTO,
  OrgDTO,
  PortalDepartmentDTO,
  PortalJobDTO,
  PortalStaffDTO,
  ProductionLineDTO,
  TenantConfigDTO,
  TenantDTO,
  WorkingShiftDTO,
} from '../../src/pages/organisation/records';
import type { Table } from '../core/db';
import { links } from '../core/links';
import { sampleDepartments, sampleHolders, sampleJobs } from './samples/departments';
import { sampleEnterprises } from './samples/enterprises';
import { sampleOrgs } from './samples/orgs';
import { sampleGrants, sampleRoles } from './samples/roles';
import { sampleSettings } from './samples/settings';
import { sampleCrews, sampleStaff } from './samples/staff';
import { sampleProducers, sampleTenants } from './samples/tenants';
import { sampleShifts, sampleWorkshops } from './samples/workshops';

/**
 * Leaves out what is worked out on reading: the organisation's name, the administrator's login and
 * the `selected` mark. The tenant samples import this type back, which makes no cycle at run time
 * because type imports vanish.
 */
export type Tenant = Omit<TenantDTO, 'orgName' | 'userCode' | 'userPwd' | 'selected'>;

export const tenants: Table<Tenant> = { id: 'tenantId', sample: sampleTenants };

/** The tenants that produce for each tenant. */
export const producers = links(sampleProducers);

export const enterprises: Table<EnterpriseDTO> = { id: 'enterpriseId', sample: sampleEnterprises };
export const orgs: Table<OrgDTO> = { id: 'orgId', sample: sampleOrgs };

/**
 * The readable name is left out because it comes from the list of kinds; the id is added as a
 * required field.
 */
export type TenantSetting = Omit<TenantConfigDTO, 'paramCodeName'> & { configId: number };

export const tenantSettings: Table<TenantSetting> = { id: 'configId', sample: sampleSettings };
export const roles: Table<RoleDTO> = { id: 'roleId', sample: sampleRoles };

/** The menus granted to each role. */
export const grants = links(sampleGrants);

export const workshops: Table<ProductionLineDTO> = { id: 'productionLineId', sample: sampleWorkshops };
export const shifts: Table<WorkingShiftDTO> = { id: 'shiftId', sample: sampleShifts };
/**
 * A `staffId` is also what crews hold as `memberId`, what accounts refer to and what résumés are
 * found by.
 */
export const staff: Table<PortalStaffDTO> = { id: 'staffId', sample: sampleStaff };

/** The staff of each shift. */
export const crews = links(sampleCrews);

export const departments: Table<PortalDepartmentDTO> = { id: 'departmentId', sample: sampleDepartments };
export const jobs: Table<PortalJobDTO> = { id: 'jobId', sample: sampleJobs };

/** The users who hold each job. */
export const holders = links(sampleHolders);
