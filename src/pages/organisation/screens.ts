/*
 * Maps the area's route names to their screens and to the params that each is opened with. Every
 * `require` sits inside an arrow function, so a screen's module is evaluated when its loader is
 * called and not when this table is imported. The type arguments travel the other way: the
 * declaration at the end merges them into the shared `Routes`, where screen classes look up their
 * own params by route name.
 */
import { screen, type FormParams } from '../../common/routes';

/** One tenant's records, picked among the tenants; without it the user's own. */
interface OfTenant {
  tenantId?: number;
  /**
   * Optional like `tenantId`, so empty params satisfy this type.
   */
  refresh?: () => void;
}

/**
 * All three are required, so a post's staff list can't be opened without naming the post. The form
 * for adding staff takes the same three and an optional `refresh`.
 */
interface OfJob {
  jobId: number;
  jobName: string;
  jobAmount: number;
}

/** The area's screens by their route names, each with the params that it is opened with. */
export const organisationScreens = {
  OrgMgrList: screen(() => require('./OrgMgrList')),
  OrgMgrAdd: screen<FormParams<'orgId'>>(() => require('./OrgMgrAdd')),
  TenantList: screen(() => require('./TenantList')),
  TenantAdd: screen<FormParams<'operateTenantId'>>(() => require('./TenantAdd')),
  OutsourcingTenantList: screen<OfTenant>(() => require('./OutsourcingTenantList')),
  TenantEnterpriseList: screen<OfTenant>(() => require('./TenantEnterpriseList')),
  TenantEnterpriseAdd: screen<FormParams<'enterpriseId' | 'operateTenantId'>>(() => require('./TenantEnterpriseAdd')),
  RoleList: screen(() => require('./RoleList')),
  RoleAdd: screen<FormParams<'roleId'>>(() => require('./RoleAdd')),
  RoleMenuList: screen<{ roleId: number; roleName: string; menuParentId: number }>(() => require('./RoleMenuList')),
  RoleMenuAdd: screen<{ roleId: number; menuParentId: number; refresh?: () => void }>(() => require('./RoleMenuAdd')),
  RoleUserList: screen<{ roleId: number; roleName: string }>(() => require('./RoleUserList')),
  RoleUserAdd: screen<FormParams<'userId' | 'roleId'>>(() => require('./RoleUserAdd')),
  PortalTenantParam: screen(() => require('./PortalTenantParam')),
  PortalTenantParamAdd: screen<{ paramCode?: string; refresh?: () => void }>(() => require('./PortalTenantParamAdd')),
  ProductionLineMgrList: screen<OfTenant>(() => require('./ProductionLineMgrList')),
  ProductionLineMgrAdd: screen<FormParams<'productionLineId' | 'operateTenantId'>>(() =>
    require('./ProductionLineMgrAdd'),
  ),
  WorkingShiftMgrList: screen(() => require('./WorkingShiftMgrList')),
  WorkingShiftMgrAdd: screen<FormParams<'shiftId' | 'productionLineId'> & { shiftType?: string }>(() =>
    require('./WorkingShiftMgrAdd'),
  ),
  WorkingShiftRelStaffMgr: screen<{ shiftId: number; refresh?: () => void }>(() =>
    require('./WorkingShiftRelStaffMgr'),
  ),
  PortalStaffMgrList: screen(() => require('./PortalStaffMgrList')),
  PortalStaffMgrAdd: screen<FormParams<'staffId'>>(() => require('./PortalStaffMgrAdd')),
  DepartmentList: screen(() => require('./DepartmentList')),
  DepartmentAdd: screen<FormParams<'departmentId'> & { parentDepartmentId?: number | null }>(() =>
    require('./DepartmentAdd'),
  ),
  JobMgrList: screen<{ departmentId: number }>(() => require('./JobMgrList')),
  JobMgrAdd: screen<FormParams<'jobId' | 'departmentId'>>(() => require('./JobMgrAdd')),
  JobStaffMgrList: screen<OfJob>(() => require('./JobStaffMgrList')),
  JobStaffMgrAdd: screen<OfJob & { refresh?: () => void }>(() => require('./JobStaffMgrAdd')),
};

/**
 * Merging adds these route names to the shared interface without that module having to import this
 * area. It is type information alone and leaves nothing at run time. The keys come from the table
 * itself, so a new entry there is typed everywhere at once, and a renamed one breaks each lookup
 * by its old name.
 */
declare module '../../common/routes' {
  interface Routes extends ParamsOf<typeof organisationScreens> {}
}
