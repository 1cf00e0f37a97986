/** What a form takes: the record's id when it edits, and what to call after a save. */
export type FormParams<IdKey extends string> = { [K in IdKey]?: number } & { refresh?: () => void };

/** Every screen's route name, as the server's menus spell it, with the params that it is opened with. */
export interface Routes {
  // account
  LoginView: undefined;
  Privacy: undefined;
  UserAgreement: undefined;
  Register: undefined;
  ModifyPwd: { userId: number; userNbr: string; tenantId: number };
  Home: undefined;
  SettingHome: undefined;
  Profile: undefined;
  ResetPwd: undefined;
  BelongsProductionLineSetting: undefined;
  SuggestionFeedbackList: undefined;
  SuggestionFeedbackAdd: FormParams<'feedbackId'>;
  HelpCenterList: undefined;

  // daily
  MessageRemind: { refresh?: () => void };

  // organisation
  OrgMgrList: undefined;
  OrgMgrAdd: FormParams<'orgId'>;
  TenantList: undefined;
  TenantAdd: FormParams<'operateTenantId'>;
  OutsourcingTenantList: OfTenant;
  TenantEnterpriseList: OfTenant;
  TenantEnterpriseAdd: FormParams<'enterpriseId' | 'operateTenantId'>;
  RoleList: undefined;
  RoleAdd: FormParams<'roleId'>;
  RoleMenuList: { roleId: number; roleName: string; menuParentId: number };
  RoleMenuAdd: { roleId: number; menuParentId: number; refresh?: () => void };
  RoleUserList: { roleId: number; roleName: string };
  RoleUserAdd: FormParams<'userId' | 'roleId'>;
  PortalTenantParam: undefined;
  PortalTenantParamAdd: { paramCode?: string; refresh?: () => void };
  ProductionLineMgrList: OfTenant;
  ProductionLineMgrAdd: FormParams<'productionLineId' | 'operateTenantId'>;
  WorkingShiftMgrList: undefined;
  WorkingShiftMgrAdd: FormParams<'shiftId' | 'productionLineId'> & { shiftType?: string };
  WorkingShiftRelStaffMgr: { shiftId: number; refresh?: () => void };
  PortalStaffMgrList: undefined;
  PortalStaffMgrAdd: FormParams<'staffId'>;
  DepartmentList: undefined;
  DepartmentAdd: FormParams<'departmentId'> & { parentDepartmentId?: number | null };
  JobMgrList: { departmentId: number };
  JobMgrAdd: FormParams<'jobId' | 'departmentId'>;
  JobStaffMgrList: OfJob;
  JobStaffMgrAdd: OfJob & { refresh?: () => void };

  // masterdata
  KilnCarMgrList: OfWorkshop;
  KilnCarMgrAdd: FormParams<'kilnCarId'> & OfWorkshop;
  MachineMgrList: OfWorkshop;
  MachineMgrAdd: FormParams<'machineId'> & OfWorkshop;
  BrickClassifyMgrList: undefined;
  BrickClassifyMgrAdd: FormParams<'brickClassId'>;
  BrickClassifySeriesMgrList: { brickClassId: number; refresh?: () => void };
  BrickClassifySeriesMgrAdd: FormParams<'seriesId' | 'brickClassId'>;
  BrickTypeMgrList: { seriesId: number; refresh?: () => void };
  BrickTypeMgrAdd: FormParams<'brickTypeId' | 'seriesId'>;
  UngradedCauseMgrList: undefined;
  UngradedCauseMgrAdd: FormParams<'causeId'>;
  OrderPositionMgrList: undefined;
  OrderPositionMgrAdd: FormParams<'positionId'>;
  EquipmentMgrList: { departmentId?: number; refresh?: () => void };
  EquipmentMgrAdd: FormParams<'equipmentId' | 'departmentId'>;
  EquipmentStateMgrList: OfEquipment;
  EquipmentStateMgrAdd: FormParams<'recordId'> & Partial<OfEquipment>;
  CheckDepartmentList: undefined;
  CheckEquipmentList: { departmentId?: number };
  CheckEquipmentStateList: OfEquipment;

  // orders
  OrderList: undefined;
  OrderAdd: FormParams<'orderId'>;
  OrderOperateList: undefined;
  OrderStateTracking: { orderId: number; _orderItem: object; refresh?: () => void };
  OrderSchedulingList: undefined;
  OrderScheduling: FormParams<'orderId'> & { productionLineId?: number | null; contractName?: string };
  OutsourcingProcess: undefined;
  ExpenditureContractReport: undefined;

  // contracts
  CustomerList: undefined;
  CustomerAdd: FormParams<'customerId'>;
  ContractList: undefined;
  ContractAdd: FormParams<'contractId'>;
}

/** One tenant's records, picked among the tenants; without it the user's own. */
interface OfTenant {
  tenantId?: number;
  refresh?: () => void;
}

interface OfJob {
  jobId: number;
  jobName: string;
  jobAmount: number;
}

interface OfWorkshop {
  productionLineId?: number | null;
  operateTenantId?: number | null;
  refresh?: () => void;
}

interface OfEquipment {
  equipmentId: number;
  equipmentName: string;
  equipmentStateName?: string;
  refresh?: () => void;
}

export type RouteName = keyof Routes;
