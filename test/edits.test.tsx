import type { Table } from '../service/db';
import { contracts, customers } from '../service/contracts';
import * as masterdata from '../service/masterdata';
import { moneyActuals, moneyPlans, moneyPoints, suppliers } from '../service/money';
import { orders } from '../service/orders';
import { departments, jobs, orgs, shifts, staff, workshops } from '../service/organisation';
import { enterprises, tenants } from '../service/tenants';
import { roles } from '../service/roles';
import type { RouteName } from '../src/common';
import { open, press, service, shown, signIn } from './harness';

const nulls = (row: object) => Object.values(row).filter((value) => value === null).length;

interface Case {
  user?: string;
  /** The form's param for the id, where it isn't called as in the record. */
  param?: string;
  isWanted?: (row: any) => boolean;
  /** What the form's contract puts in place of nothing. */
  filledIn?: object;
}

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
])('%s saves a record that holds little as it was', async (form, table, options = {}) => {
  const { user = 'brick', param = table.id, isWanted = () => true, filledIn } = options;
  await signIn(user);
  const rows = service.db.rows(table).filter((row) => (user === 'admin' || row.tenantId === 2) && isWanted(row));
  const row = rows.reduce((barest, other) => (nulls(other) >= nulls(barest) ? other : barest));
  const before = { ...row };
  await open(form, { [param]: row[table.id] } as never);
  await press('保存');
  expect(shown('保存完成')).toBe(true);
  expect(row).toEqual({ ...before, gmtModified: expect.any(String), ...filledIn });
});
