import { auditConfigs, auditNodes, paymentApplications, paymentClasses } from '../service/audits/tables';
import {
  contracts,
  contractTracks,
  customers,
  moneyActuals,
  moneyPlans,
  moneyPoints,
  suppliers,
} from '../service/contracts/tables';
import type { Table } from '../service/core/db';
import { dailies, harvests } from '../service/daily/tables';
import { courses, exams, lessons, pointRules, rewards } from '../service/learning/tables';
import { classifies, gasFlows, materialMovements, purchases } from '../service/materials/tables';
import { orders } from '../service/orders/tables';
import {
  departments,
  enterprises,
  jobs,
  orgs,
  roles,
  shifts,
  staff,
  tenants,
  workshops,
} from '../service/organisation/tables';
import { acceptances, returns } from '../service/outsourcing/tables';
import { checks } from '../service/production/tables';
import { locationAreas, locations, storageIns } from '../service/stock/tables';
import * as production from '../service/production/tables';
import * as masterdata from '../service/masterdata/tables';
import { constants, type RouteName } from '../src/common';
import { open, press, service, shown, signIn } from './harness';

const nulls = (row: object) => Object.values(row).filter((value) => value === null).length;

interface Case {
  user?: string;
  /** The form's param for the id, where it isn't called as in the record. */
  param?: string;
  isWanted?: (row: any) => boolean;
  /** What the form's contract puts in place of nothing. */
  filledIn?: object;
  /** What the list hands over beside the id. */
  handed?: (row: any) => object;
  /** The button that saves. */
  save?: string;
}

const keeper = 21;

/** Only items that no auditor has answered can be edited, by who submitted them. */
const isLatestOf = (table: Table<any>, userId: number, io?: string) => (row: any) =>
  row === service.db.rows(table).findLast((one) => (one.operatorId ?? one.applyUserId) === userId && one.io === io);

/** What the list tells the form of a record on a building site. */
const nameOf = ({ orderId }: { orderId: number }) => ({ orderId, customerName: '某厂', contractName: '某合同' });

const ofDay = { selectProductionTime: expect.any(Array), staffIds: '' };
// An empty list comes as null.
const noFiles = { compressFileList: null };
const colours = {
  mobileStyleHeadBackgroundColor: '#CB4139',
  mobileStyleBottomNavigateBackgroundColor: '#353B45',
  mobileStyleBodyBackgroundColor: '#FFFFFF',
};
const emptyTexts = Object.fromEntries(
  'customerConcat customerTel customerAddr tin bankAccountHolder bankOfDeposit bankAccount'
    .split(' ')
    .map((key) => [key, '']),
);

test.each<[form: RouteName, table: Table<any>, Case?]>([
  ['OrgMgrAdd', orgs, { user: 'admin' }],
  ['TenantAdd', tenants, { user: 'admin', param: 'operateTenantId', filledIn: colours }],
  ['RoleAdd', roles],
  ['TenantEnterpriseAdd', enterprises, { filledIn: { enterpriseAbbreviation: expect.any(String) } }],
  ['ProductionLineMgrAdd', workshops],
  ['WorkingShiftMgrAdd', shifts],
  ['PortalStaffMgrAdd', staff],
  ['DepartmentAdd', departments],
  ['JobMgrAdd', jobs],
  ['KilnCarMgrAdd', masterdata.kilnCars],
  ['MachineMgrAdd', masterdata.machines],
  ['BrickClassifyMgrAdd', masterdata.brickClasses],
  ['BrickClassifySeriesMgrAdd', masterdata.brickSeries],
  ['BrickTypeMgrAdd', masterdata.brickTypes],
  ['UngradedCauseMgrAdd', masterdata.causes, { isWanted: (cause) => cause.causeType === 'P' }],
  ['OrderPositionMgrAdd', masterdata.positions],
  ['EquipmentMgrAdd', masterdata.equipment],
  ['EquipmentStateMgrAdd', masterdata.inspections],
  ['CustomerAdd', customers, { filledIn: emptyTexts }],
  ['ContractAdd', contracts],
  ['SupplierMgrAdd', suppliers],
  ['CollectMoneyPointAdd', moneyPoints, { isWanted: (point) => point.pointType !== 'E' }],
  ['ExpenditureMoneyPointAdd', moneyPoints, { isWanted: (point) => point.pointType === 'E' }],
  ['CollectMoneyPlanAdd', moneyPlans, { isWanted: (plan) => plan.pointId < 7 }],
  ['CollectMoneyActualAdd', moneyActuals, { isWanted: (receipt) => receipt.pointId < 7 }],
  ['OrderAdd', orders],
  ['ExpenditureContractAdd', contracts, { isWanted: (contract) => contract.contractType === 'E', filledIn: noFiles }],
  ['ExpenditureMoneyPlanAdd', moneyPlans, { isWanted: (plan) => plan.pointId >= 7 }],
  ['ExpenditureMoneyActualAdd', moneyActuals, { isWanted: (payment) => payment.pointId >= 7 }],
  ['ContractTrackingAdd', contractTracks, { handed: ({ contractId }) => ({ contractId }) }],
  ['SemiFinishedAdd', checks, { handed: ({ productionLineId }) => ({ productionLineId }), filledIn: ofDay }],
  ['DryKoleMgrAdd', production.tunnels],
  ['LocationAreaAdd', locationAreas],
  ['StorageLocationAdd', locations, { handed: ({ locationAreaId }) => ({ locationAreaId }) }],
  ['StorageInAdd', storageIns, { isWanted: ({ orderId }) => orderId }],
  ['InventoryStorageAdd', storageIns, { isWanted: ({ orderId }) => !orderId }],
  ['EngineeringAcceptanceMgrAdd', acceptances, { handed: nameOf }],
  ['EngineeringBackMgrAdd', returns, { handed: nameOf }],
  ['AuditConfigMgrAdd', auditConfigs],
  ['AuditPointAdd', auditNodes, { handed: ({ auditConfigId }) => ({ auditConfigId, auditTypeCode: 'PAYMENT_AUDIT' }) }],
  ['PaymentObjectAdd', customers, { isWanted: (payee) => payee.customerType === 'P' }],
  ['PaymentClassAdd', paymentClasses],
  ['PaymentApplyAdd', paymentApplications, { isWanted: isLatestOf(paymentApplications, keeper), user: 'keeper' }],
  ['MaterialClassifyAdd', classifies, { isWanted: (one) => !one.classifyType }],
  ['MaterialSpecAdd', classifies, { isWanted: (one) => one.classifyType === 'G' }],
  ['MaterialPurchaseAdd', purchases, { isWanted: isLatestOf(purchases, keeper), user: 'keeper' }],
  [
    'MaterialInventoryInAdd',
    materialMovements,
    { isWanted: isLatestOf(materialMovements, keeper, 'I'), user: 'keeper' },
  ],
  [
    'MaterialInventoryOutAdd',
    materialMovements,
    { isWanted: isLatestOf(materialMovements, keeper, 'O'), user: 'keeper' },
  ],
  ['NaturalGasFlowMgrAdd', gasFlows, { isWanted: (one) => one.flowType !== 'I' }],
  ['NaturalGasPurchaseAdd', gasFlows, { isWanted: (one) => one.flowType === 'I' }],
  ['DailyAdd', dailies, { isWanted: (one) => one.userId === 2, save: '提交' }],
  ['HarvestMgrAdd', harvests, { isWanted: (one) => one.userId === 2 }],
  ['CourseMgrAdd', courses, { user: 'college' }],
  ['CourseSchedulingAdd', lessons, { user: 'college' }],
  ['ExamConfigAdd', exams, { user: 'college' }],
  ['PointConfigAdd', pointRules],
  ['PointRewardAdd', rewards],
])('%s saves a record that holds little as it was', async (form, table, options = {}) => {
  const { user = 'brick', param = table.id, isWanted = () => true, filledIn, handed, save = '保存' } = options;
  await signIn(user);
  const { tenantId } = constants.loginUser!;
  const rows = service.db.rows(table).filter((row) => (user === 'admin' || row.tenantId === tenantId) && isWanted(row));
  const row = rows.reduce((barest, other) => (nulls(other) >= nulls(barest) ? other : barest));
  const before = { ...row };
  await open(form, { [param]: row[table.id], ...handed?.(row) } as never);
  await press(save, -1);
  expect(shown('保存完成')).toBe(true);
  expect(row).toEqual({ ...before, gmtModified: expect.any(String), ...filledIn });
});
