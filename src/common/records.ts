// What every area and the local service share: the reply envelope, paging and the session's records.

/** The envelope of every reply. `code` 200 is success, 401 means that the session is gone. */
export interface ApiResponse<T = unknown> {
  code: number;
  message: string;
  data?: T | null;
}

export interface PageResult<T> {
  dataList: T[];
  currentPage: number;
  totalPage: number;
  totalRecord: number;
}

/** The rows of a reply: a few paths answer with the bare list, and a server may have null for an empty one. */
export const rowsOf = <Row>(data?: { dataList?: Row[] | null } | Row[] | null): Row[] =>
  (Array.isArray(data) ? data : data?.dataList) ?? [];

/** One node of a role's menu tree: a tab, a section of the workbench or a tile. */
export interface MenuDTO {
  menuId: number;
  menuParentId: number;
  menuName: string;
  menuCode: string;
  menuIcon?: string;
  /** The route that a tile opens. */
  menuUrl?: string | null;
  selected?: 'Y' | 'N' | null;
  menuDTOList?: MenuDTO[] | null;
}

export interface RoleDTO {
  roleId: number;
  roleName: string;
  roleSort?: number | null;
  /** Null for the group company. */
  enterpriseId?: number | null;
  enterpriseName?: string | null;
  enterpriseAbbreviation?: string | null;
  welcomePage?: string | null;
  welcomePageName?: string | null;
  menuDTOList?: MenuDTO[] | null;
}

/** The login reply's record, kept until the next login. */
export interface LoginUser {
  userId: number;
  userName: string;
  userCode: string;
  userNbr: string;
  userPhoto?: string | null;
  tenantId: number;
  tenantName: string;
  roleId: number;
  roleEnterpriseId?: number | null;
  enterpriseId?: number | null;
  staffId?: number | null;
  welcomePage?: string | null;
  editDeleteTimeLimit?: number;
  lastLoginTime: string;
  loginTimes: number;
  todayLoginTimes: number;
  equipmentMgr?: boolean;
  mobileStyleHeadBackgroundColor?: string | null;
  mobileStyleBottomNavigateBackgroundColor?: string | null;
  spUserExtDTO?: { userId: number; productionLineId: number | null } | null;
  portalDepartmentDTOList?: { departmentId: number; departmentName: string }[] | null;
  portalJobDTOList?: { jobId: number; jobName: string }[] | null;
  tenantExtAttrJSON?: TenantExtAttr;
}

export interface TenantExtAttr {
  /** "Y" offers 继续出库 on the rows of the storage-out list. */
  continue_storage_out_btn_flag?: string;
}

/** One stored picture; its address is the image server's, "/" and this name. */
export interface CompressFileDTO {
  compressFile: string;
}
