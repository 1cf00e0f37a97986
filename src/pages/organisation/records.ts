export const sexes = [
  { value: 'M', label: '男' },
  { value: 'L', label: '女' },
] as const;

/** An organisation, the grouping above tenants. */
export interface OrgDTO {
  orgId: number;
  orgName: string;
  orgAbbreviation: string | null;
  orgSort: number;
}

/** A company that uses the service, with its administrator's account. */
export interface TenantDTO {
  tenantId: number;
  tenantName: string;
  tenantAbbreviation: string | null;
  orgId?: number | null;
  orgName?: string | null;
  tenantContact: string;
  tenantTel: string;
  /** The administrator's account. */
  userId: number;
  userCode?: string;
  /** Asterisks in replies, which a save takes as unchanged. */
  userPwd?: string;
  /** Hours in which lists let their records be edited or deleted. */
  editDeleteTimeLimit: number;
  tenantLogo: string | null;
  tenantLoginBackground: string | null;
  tenantStyleTitle: string | null;
  mobileStyleHeadBackgroundColor: string | null;
  mobileStyleBottomNavigateBackgroundColor: string | null;
  mobileStyleBodyBackgroundColor: string | null;
  /** Days that a password is good for; none without a limit. */
  passwordEffectDuration: number | null;
  continueStorageOutFlag: string | null;
  /** In percent. */
  adjustFactor: number | string | null;
  /** Codes joined by ",". */
  menuTypes: string;
  /** "Y" for an outsourcing unit of the tenant that the list was asked for. */
  selected?: 'Y' | 'N' | null;
}

/** Another tenant that produces for the user's. */
export interface OutsourcingTenantDTO {
  outsourcingTenantId: number;
  outsourcingName: string;
  outsourcingAbbreviation: string | null;
}

/** A company inside a tenant. */
export interface EnterpriseDTO {
  enterpriseId: number;
  enterpriseName: string;
  enterpriseAbbreviation: string | null;
  enterpriseSort: number;
  /** The role of its recruiters. */
  roleId?: number | null;
  roleName?: string | null;
  enterpriseLogo?: string | null;
  enterpriseIntroduction?: string | null;
  /** Names of regions, joined by "-". */
  enterpriseArea?: string | null;
}

/** A screen that a role can begin with. */
export interface WelcomePageDTO {
  pageId: number;
  pageName: string;
  pageComponentName: string;
}

/** A login account as its role's administrator sees it. */
export interface RoleUserDTO {
  userId: number;
  userName: string;
  /** The phone number, with which the user logs in. */
  userCode: string;
  roleId: number;
  enterpriseId?: number | null;
}

/** A login user of the tenant, as every choice of people lists them. */
export interface TenantStaffDTO {
  userId: number;
  userName: string;
  userNbr: string;
  staffId?: number | null;
  jobSelectedStaff?: 'Y' | 'N' | null;
  ccConfigSelectedUser?: 'Y' | 'N' | null;
  departmentSelectedStaff?: 'Y' | 'N' | null;
}

/** One setting of a tenant. */
export interface TenantConfigDTO {
  paramCode: string;
  paramCodeName: string;
  /** The text, or the stored name of a picture. */
  paramValue: string;
  valueType: 'text' | 'image';
}

/** A worker of the tenant, apart from the login accounts. */
export interface PortalStaffDTO {
  staffId: number;
  staffName: string;
  /** Null while a student hasn't told it. */
  staffSex: 'M' | 'L' | null;
  staffTel: string | null;
  /** The points balance: what the member's ledger sums up to. */
  pointTotalValue?: number;
  /** "Y" when the member belongs to the shift that the list was asked for. */
  selected?: 'Y' | 'N' | null;
}

/** A workshop of a tenant. */
export interface ProductionLineDTO {
  productionLineId: number;
  productionLineName: string;
  /** Empty for a workshop without a kiln. */
  kilnRoadName?: string | null;
  tenantId?: number;
}

/** A crew of one workshop. */
export interface WorkingShiftDTO {
  shiftId: number;
  shiftName: string;
  productionLineId: number;
  productionLineName?: string;
  shiftType: string;
  shiftTypeName?: string;
  shiftSort: number;
}

export interface WorkingShiftTypeDTO {
  shiftType: string;
  shiftTypeName: string;
}

export interface PortalDepartmentDTO {
  departmentId: number;
  departmentName: string;
  departmentSort: number;
  /** Null for a department at the top. */
  parentDepartmentId: number | null;
  departmentUserDTOList?: JobUserDTO[] | null;
}

/** A post within a department. */
export interface PortalJobDTO {
  jobId: number;
  departmentId: number;
  jobName: string;
  /** How many hold it. */
  jobAmount: number;
  /** "1" to "10". */
  powerLevel: string;
  gmtCreated?: string;
  gmtModified?: string;
}

/** That a user holds a job. */
export interface JobUserDTO {
  jobUserId: number;
  userId: number;
  staffName: string;
  staffAccNbr: string;
  gmtCreated?: string;
}
