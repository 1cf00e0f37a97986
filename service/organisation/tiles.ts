/** A section of a business line is granted to the tenants of that line; `all` to everyone. */
export type Line = 'platform' | 'digital' | 'refractory' | 'college' | 'hospital' | 'all';

/** A tab's code, name and first screen. */
type Tab = [code: string, name: string, line: Line, route?: string];

/** A tile's code, name, picture with its colour, and screen; a line narrows it to tenants of that business. */
type Tile = [code: string, name: string, icon: string, colour: Colour, route?: string, line?: Line];

type Colour = 'blue' | 'green' | 'orange' | 'red' | 'violet';

/** The sections of the workbench in their order. */
export const sections = {
  tenantMenuDataSource: ['租户管理', 'platform'],
  digitalEmployeesMenuDataSource: ['数字化管理', 'digital'],
  courseSchedulingSettingDataSource: ['排课设置', 'college'],
  examManageDataSource: ['考试管理', 'digital'],
  pointManageDataSource: ['积分管理', 'digital'],
  saleManageMenuDataSource: ['销售管理', 'refractory'],
  collegeRecruitingMenuDataSource: ['就业实习平台', 'college'],
  hlSuppliesMgrDataSource: ['物资管理', 'hospital'],
  hlMedicineDataSource: ['药品管理', 'hospital'],
  hlSickPersonDataSource: ['病患管理', 'hospital'],
  hospitalLogisticsDataSource: ['平台设置', 'hospital'],
  customerMenuDataSource: ['客户管理', 'refractory'],
  contractMenuDataSource: ['收入管理', 'refractory'],
  contractOutMenuDataSource: ['外协管理', 'refractory'],
  paymentMgrMenuDataSource: ['付款管理', 'refractory'],
  orderMenuDataSource: ['订单管理', 'refractory'],
  materialMenuDataSource: ['原料管理', 'refractory'],
  auditMgrMenuDataSource: ['审核管理', 'refractory'],
  simeFinishedMenuDataSource: ['半成品管理', 'refractory'],
  dryKoleDataSource: ['干燥洞管理', 'refractory'],
  encastagedMenuDataSource: ['装窑管理', 'refractory'],
  temperatureMenuDataSource: ['隧道窑高温区管理', 'refractory'],
  sinteringDataSource: ['烧结管理', 'refractory'],
  unloadedMenuDataSource: ['卸窑管理', 'refractory'],
  checkInMenuDataSource: ['砖料出入库', 'refractory'],
  verifyInternalMenuDataSource: ['自检管理', 'refractory'],
  verifyExternalMenuDataSource: ['质检管理', 'refractory'],
  productCheckDataSource: ['成品检选', 'refractory'],
  storageMenuDataSource: ['库存管理', 'refractory'],
  reportDataSource: ['报表', 'refractory'],
  equipmentInspectionMenuDataSource: ['设备巡检', 'refractory'],
  systemSettingMenuDataSource: ['系统设置', 'all'],
  settingMenuDataSource: ['个人设置', 'all'],
} satisfies Record<string, [name: string, line: Line]>;

interface AreaMenus {
  tabs?: Tab[];
  /** The area's tiles by their sections. */
  tiles?: { [Section in keyof typeof sections]?: Tile[] };
}

/** What each area brings to the menus: only screens that exist. */
export const areaMenus: Record<string, AreaMenus> = {
  organisation: {
    tabs: [
      ['TenantStackScreen', '租户管理', 'platform', 'TenantList'],
      ['RoleListStackScreen', '角色管理', 'all', 'RoleList'],
    ],
    tiles: {
      tenantMenuDataSource: [
        ['org_mgr', '组织管理', 'network', 'blue', 'OrgMgrList'],
        ['tenant_mgr', '租户管理', 'building', 'blue', 'TenantList'],
      ],
      systemSettingMenuDataSource: [
        ['role_mgr', '角色管理', 'user-cog', 'violet', 'RoleList'],
        ['department_mgr', '部门管理', 'list-tree', 'blue', 'DepartmentList'],
        ['staff_mgr', '员工管理', 'users-round', 'blue', 'PortalStaffMgrList'],
        ['enterprise_mgr', '企业管理', 'store', 'blue', 'TenantEnterpriseList'],
        ['tenant_param', '系统配置', 'sliders-horizontal', 'violet', 'PortalTenantParam'],
        ['line_mgr', '车间管理', 'factory', 'orange', 'ProductionLineMgrList', 'refractory'],
        ['shift_mgr', '班次管理', 'clock', 'orange', 'WorkingShiftMgrList', 'refractory'],
      ],
    },
  },

  masterdata: {
    tabs: [
      ['KilnCarMgrListStackScreen', '窑车管理', 'refractory', 'KilnCarMgrList'],
      ['MachineMgrListStackScreen', '机台管理', 'refractory', 'MachineMgrList'],
      ['BrickClassifyMgrListStackScreen', '产品管理', 'refractory', 'BrickClassifyMgrList'],
    ],
    tiles: {
      equipmentInspectionMenuDataSource: [
        ['equipment', '设备巡检', 'clipboard-check', 'orange', 'EquipmentMgrList'],
        ['equipment_check', '设备运况', 'monitor', 'orange', 'CheckDepartmentList'],
      ],
      systemSettingMenuDataSource: [
        ['kiln_car_mgr', '窑车管理', 'truck', 'orange', 'KilnCarMgrList', 'refractory'],
        ['machine_mgr', '机台管理', 'cog', 'orange', 'MachineMgrList', 'refractory'],
        ['brick_mgr', '产品管理', 'brick-wall', 'red', 'BrickClassifyMgrList', 'refractory'],
        ['cause_mgr', '废品原因', 'ban', 'red', 'UngradedCauseMgrList', 'refractory'],
        ['position_mgr', '部位管理', 'map-pin', 'red', 'OrderPositionMgrList', 'refractory'],
      ],
    },
  },

  contracts: {
    tabs: [
      ['CustomerListStackScreen', '客户管理', 'refractory', 'CustomerList'],
      ['ContractStackScreen', '合同管理', 'refractory', 'ContractList'],
    ],
    tiles: {
      customerMenuDataSource: [['customer_mgr', '客户管理', 'handshake', 'green', 'CustomerList']],
      contractMenuDataSource: [
        ['contract_mgr', '合同管理', 'file-text', 'green', 'ContractList'],
        ['contract_money', '合同回款', 'hand-coins', 'green', 'ContractAcceptMoneyMgr'],
        ['collect_point', '收款节点', 'milestone', 'green', 'CollectMoneyPointList'],
        ['contract_progress', '合同进度', 'chart-gantt', 'green', 'ContractProgressQuery'],
        ['contract_tracking', '合同跟踪', 'footprints', 'green', 'ContractTracking'],
      ],
      contractOutMenuDataSource: [
        ['supplier_mgr', '供应商', 'boxes', 'orange', 'SupplierMgrList'],
        ['expenditure_contract', '外协合同', 'file-pen-line', 'orange', 'ExpenditureContractList'],
        ['pay_point', '支出节点', 'milestone', 'orange', 'ExpenditureMoneyPointList'],
      ],
    },
  },

  orders: {
    tabs: [
      ['OrderListStackScreen', '订单管理', 'refractory', 'OrderList'],
      ['OrderSchedulingListStackScreen', '排产管理', 'refractory', 'OrderSchedulingList'],
    ],
    tiles: {
      orderMenuDataSource: [
        ['order_mgr', '订单管理', 'clipboard-list', 'blue', 'OrderList'],
        ['order_scheduling', '排产管理', 'calendar-days', 'blue', 'OrderSchedulingList'],
        ['order_operate', '订单状态', 'eye', 'blue', 'OrderOperateList'],
      ],
      contractOutMenuDataSource: [
        ['outsourcing_process', '外协进度', 'chart-line', 'green', 'OutsourcingProcess'],
        ['outsourcing_report', '外协报表', 'list', 'green', 'ExpenditureContractReport'],
      ],
    },
  },

  production: {
    tabs: [
      ['SemiFinishedStackScreen', '半成品管理', 'refractory', 'SemiFinishedList'],
      ['EncastageStackScreen', '装窑管理', 'refractory', 'EncastageList'],
      ['WarmManageStackScreen', '温度管理', 'refractory', 'WarmRecordList'],
      ['SinteringListStackScreen', '烧结管理', 'refractory', 'SinteringList'],
    ],
    tiles: {
      simeFinishedMenuDataSource: [['semi_finished', '半成品点验', 'blocks', 'orange', 'SemiFinishedList']],
      dryKoleDataSource: [
        ['dry_hole', '干燥洞', 'fan', 'orange', 'DryKoleMgrList'],
        ['dry_hole_in', '进干燥洞', 'log-in', 'orange', 'DryKoleInMgrList'],
        ['dry_hole_out', '出干燥洞', 'log-out', 'orange', 'DryKoleOutMgrList'],
        ['dry_hole_cause', '干燥废品原因', 'ban', 'red', 'DryKoleWasteCauseMgrList'],
      ],
      encastagedMenuDataSource: [['encastage', '窑车装窑', 'truck', 'red', 'EncastageList']],
      temperatureMenuDataSource: [
        ['warm_record', '温度记录', 'thermometer', 'red', 'WarmRecordList'],
        ['fire_record', '烧制记录', 'flame', 'red', 'FireRecord'],
      ],
      sinteringDataSource: [['sintering', '窑车烧结', 'flame-kindling', 'red', 'SinteringList']],
      unloadedMenuDataSource: [['unloaded', '窑车卸窑', 'package-open', 'red', 'UnLoadedKilnList']],
      productCheckDataSource: [['product_check', '检选记录', 'list-checks', 'green', 'ProductCheckMgrList']],
    },
  },

  stock: {
    tabs: [
      ['StorageInListStackScreen', '入库管理', 'refractory', 'StorageInList'],
      ['StorageOutListStackScreen', '出库管理', 'refractory', 'StorageOutList'],
    ],
    tiles: {
      checkInMenuDataSource: [
        ['check_in', '入库记录', 'package-plus', 'green', 'CheckInList'],
        ['check_out', '领料出库', 'package-minus', 'green', 'CheckOutList'],
      ],
      storageMenuDataSource: [
        ['location_area', '库区管理', 'warehouse', 'blue', 'LocationAreaList'],
        ['storage_in', '成品入库', 'package-plus', 'blue', 'StorageInList'],
        ['storage_out', '成品出库', 'truck', 'blue', 'StorageOutList'],
        ['inventory_query', '库存查询', 'search', 'green', 'InventoryQuery'],
        ['inventory_brick_type', '库存清单', 'list', 'green', 'InventoryBrickTypeQuery'],
        ['inventory_location', '清点库存', 'clipboard-check', 'green', 'InventoryLocationQuery'],
        ['inventory_detail', '库存明细', 'scroll-text', 'green', 'InventoryDetailBrickClassifyList'],
        ['inventory_adjust', '库存调整', 'sliders-horizontal', 'violet', 'InventoryAdjust'],
      ],
      reportDataSource: [['yield', '成品率查询', 'percent', 'violet', 'YieldQuery']],
    },
  },

  audits: {
    tiles: {
      paymentMgrMenuDataSource: [
        ['payment_object', '支付对象', 'landmark', 'green', 'PaymentObjectList'],
        ['payment_class', '支付类别', 'tags', 'green', 'PaymentClassList'],
        ['payment_apply', '付款申请', 'receipt', 'blue', 'PaymentApplyList'],
        ['payment_audit', '付款审核', 'stamp', 'orange', 'PaymentAuditList'],
      ],
      auditMgrMenuDataSource: [
        ['audit_config', '审核配置', 'workflow', 'violet', 'AuditConfigMgrList'],
        ['audit_backlog', '我的待办', 'inbox', 'orange', 'MaterialAuditBacklogList'],
        ['audit_done', '我的已办', 'check-check', 'green', 'MaterialAuditDoneList'],
      ],
    },
  },

  materials: {
    tiles: {
      materialMenuDataSource: [
        ['material_purchase', '原料采购', 'shopping-cart', 'blue', 'CheckClassifyMaterialPurchaseList'],
        ['material_in', '原料入库', 'package-plus', 'blue', 'CheckClassifyMaterialStorageList'],
        ['material_out', '原料出库', 'package-minus', 'blue', 'CheckClassifyMaterialCheckoutList'],
        ['material_stock', '原料库存', 'scale', 'green', 'CheckClassifyMaterialInventoryList'],
        ['material_classify', '原料类别', 'list-tree', 'violet', 'MaterialClassifyList'],
        ['material_small', '原料小类', 'tags', 'violet', 'MaterialSmallClassifyList'],
        ['material_spec', '原料规格', 'ruler', 'violet', 'MaterialSpecList'],
        ['plain_storage', '大类入库', 'log-in', 'orange', 'MaterialStorageList'],
        ['plain_checkout', '大类出库', 'log-out', 'orange', 'MaterialCheckoutList'],
        ['sorting_storage', '分选入库', 'log-in', 'orange', 'SortingStorageList'],
        ['sorting_checkout', '分选出库', 'log-out', 'orange', 'SortingCheckoutList'],
        ['spec_storage', '规格入库', 'log-in', 'orange', 'SpecStorageList'],
        ['spec_checkout', '规格出库', 'log-out', 'orange', 'SpecCheckoutList'],
        ['gas_flow', '天燃气流量', 'gauge', 'red', 'NaturalGasFlowMgrList'],
        ['gas_purchase', '天燃气购进', 'fuel', 'red', 'NaturalGasPurchaseList'],
      ],
    },
  },

  inspection: {},

  outsourcing: {},

  daily: {
    tabs: [
      ['QueryDailyStackScreen', '日报查询', 'digital', 'QueryDaily'],
      ['HarvestCircleStackScreen', '成果圈', 'digital', 'HarvestCircleList'],
      ['GoodHarvestStackScreen', '优秀成果', 'digital', 'GoodHarvestList'],
      ['MessageRemindStackScreen', '消息提醒', 'digital', 'MessageRemind'],
    ],
    tiles: {
      digitalEmployeesMenuDataSource: [
        ['daily_add', '写日报', 'notebook-pen', 'blue', 'DailyAdd'],
        ['daily_list', '我的日报', 'notebook-text', 'blue', 'DailyList'],
        ['daily_backlog', '日报待办', 'inbox', 'orange', 'MyBacklogDailyList'],
        ['daily_done', '日报已办', 'check-check', 'orange', 'MyDoneDailyList'],
        ['daily_query', '日报查询', 'search', 'green', 'QueryDaily'],
        ['harvest_add', '发布成果', 'sprout', 'blue', 'HarvestMgrAdd'],
        ['harvest_list', '我的成果', 'wheat', 'blue', 'HarvestMgrList'],
        ['harvest_circle', '成果圈', 'aperture', 'green', 'HarvestCircleList'],
        ['harvest_good', '优秀成果', 'trophy', 'red', 'GoodHarvestList'],
        ['harvest_good_mgr', '成果评优', 'thumbs-up', 'red', 'HarvestGoodMgrList'],
        ['harvest_query', '成果查询', 'search-check', 'green', 'QueryHarvest'],
      ],
    },
  },

  learning: {
    tabs: [['DocumentLibraryStackScreen', '文档库', 'college', 'DocumentLibraryMgrList']],
    tiles: {
      courseSchedulingSettingDataSource: [
        ['course_mgr', '课程管理', 'graduation-cap', 'blue', 'CourseMgrList'],
        ['course_scheduling', '排课管理', 'calendar-cog', 'blue', 'CourseScheduling'],
        ['course_scheduling_add', '新增排课', 'calendar-plus', 'blue', 'CourseSchedulingAdd'],
        ['course_table', '排课表', 'calendar-days', 'green', 'CourseSchedulingTable'],
        ['my_document', '我的文档', 'file-user', 'orange', 'MyDocumentMgrList'],
        ['document_library', '文档库', 'folder-open', 'orange', 'DocumentLibraryMgrList'],
        ['video_library', '视频库', 'clapperboard', 'red', 'VideoLibraryMgrList'],
        ['score_mgr', '成绩管理', 'clipboard-pen', 'violet', 'ScoreMgrCourseList'],
        ['my_score', '我的成绩', 'medal', 'violet', 'QueryMyScore'],
      ],
      digitalEmployeesMenuDataSource: [
        ['form_collection', '表单收集', 'inbox', 'green', 'FormCollection', 'platform'],
        ['contact_us', '联系我们', 'headset', 'blue', 'ZQContactUs'],
      ],
      examManageDataSource: [
        ['exam_config', '考试设置', 'calendar-cog', 'violet', 'ExamConfig'],
        ['exam_apply_add', '考试报名', 'file-pen', 'blue', 'ExamApplyAdd'],
        ['exam_apply', '我的报名', 'files', 'blue', 'ExamApply'],
        ['exam_apply_audit', '报名审核', 'stamp', 'orange', 'ExamApplyAudit'],
      ],
      pointManageDataSource: [
        ['point_record', '我的积分', 'coins', 'orange', 'PointRecord'],
        ['point_mall', '积分商城', 'shopping-bag', 'red', 'ZQPointMall'],
        ['point_reward', '积分奖励', 'award', 'orange', 'PointReward'],
        ['point_config', '积分设置', 'sliders-horizontal', 'violet', 'PointConfig'],
        ['point_exchange', '积分兑换', 'gift', 'red', 'PointExchange'],
      ],
    },
  },

  sales: {},

  campus: {},

  hospital: {},

  account: {
    tabs: [['PersonalCenterStackScreen', '个人中心', 'all']],
    tiles: {
      settingMenuDataSource: [
        ['user_info', '个人信息', 'id-card', 'blue', 'Profile'],
        ['pwd_reset', '修改密码', 'key-round', 'orange', 'ResetPwd'],
        ['own_line', '所属车间', 'warehouse', 'orange', 'BelongsProductionLineSetting', 'refractory'],
        ['logout', '登出', 'log-out', 'red'],
      ],
    },
  },
};
