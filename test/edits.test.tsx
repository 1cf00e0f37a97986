import { fireEvent, render, screen } from '@testing-library/react-native';
import { screens } from '../src/app/screens';
import { constants, PagedListScreen, RecordFormScreen, type LoginUser, type RouteName } from '../src/common';
import { construct } from './construct';
import { login, open, post, press, shown, signIn } from './harness';

/** Whose records the lists below others show. */
const parents: { [key: string]: unknown } = {
  tenantId: 2,
  roleId: 3,
  departmentId: 1,
  productionLineId: 1,
  equipmentId: 1,
  brickClassId: 1,
  seriesId: 1,
  contractId: 1,
  locationAreaId: 1,
  auditConfigId: 1,
  auditTypeCode: 'PAYMENT_AUDIT',
  trackType: 'PP',
  trackFkId: 4,
  enterpriseId: 4,
};
const ofExpenses = { ...parents, contractId: 101 };
const parentsOf = (list: string) => (list.startsWith('Expenditure') ? ofExpenses : parents);

const colours = {
  mobileStyleHeadBackgroundColor: '#CB4139',
  mobileStyleBottomNavigateBackgroundColor: '#353B45',
  mobileStyleBodyBackgroundColor: '#FFFFFF',
};
const payee = 'customerConcat customerTel customerAddr tin bankAccountHolder bankOfDeposit bankAccount'.split(' ');
const byEditor = { operator: '周建国' };

/** What a form saves in place of what was there, though nobody changed it. */
const filledIn: { [form in RouteName]?: object } = {
  TenantAdd: colours,
  TenantEnterpriseAdd: { enterpriseAbbreviation: expect.any(String) },
  CustomerAdd: Object.fromEntries(payee.map((key) => [key, ''])),
  SemiFinishedAdd: { selectProductionTime: expect.anything(), staffIds: '' },
  MaterialCheckoutAdd: byEditor,
  MaterialStorageAdd: byEditor,
  SortingCheckoutAdd: byEditor,
  SortingStorageAdd: byEditor,
  SpecCheckoutAdd: byEditor,
  SpecStorageAdd: byEditor,
};

/** Forms that are opened with a record to add to it, or with none. */
const adding = ['StorageOutAdd', 'HLStorageOutDAdd'];

/** What a form can edit though no list offers it: notes have no 编辑, and all planned orders are past the edit window. */
const unlisted: { [form in RouteName]?: object } = {
  ContractTrackingAdd: { trackId: 1, contractId: 1 },
  OrderScheduling: { orderId: 17, productionLineId: 1 },
};

/** Who edits by a form, where others could open it without its records. */
const editors: { [form in RouteName]?: string } = {
  PortalEnterpriseAdd: 'college',
  EnterpriseRecruiterAdd: 'college',
  EnterprisecrHiringPositionAdd: 'recruiter',
};

constants.loginUser = { tenantId: 2 } as LoginUser;
const all = Object.keys(screens).map((name) => ({ name: name as RouteName, made: construct(name, parentsOf(name)) }));

/** The forms that edit what a list shows, with the names of those lists. */
const forms = all.flatMap(({ name, made: form }): [form: RouteName, lists: string[]][] => {
  if (!(form instanceof RecordFormScreen) || !form.idKey || adding.includes(name)) return [];
  const lists = all.filter(
    (list) => list.made instanceof PagedListScreen && (list.made.formRoute === name || list.name === form.listRoute),
  );
  return lists.length ? [[name, lists.map((list) => list.name)]] : [];
});

const nulls = (row: object) => Object.values(row).filter((value) => value === null).length;

/** What a list opens the form with, for the row that holds least of those that the user may edit. */
async function paramsFrom(listName: string, form: RouteName): Promise<object | undefined> {
  const list = construct(listName, parentsOf(listName)) as PagedListScreen<object, typeof parents>;
  const parent = list.parentKey && { [list.parentKey]: list.params[list.parentKey] };
  const { data } = await post(list.listPath(), { ...parent, ...list.requestFilters() });
  const rows: object[] = (Array.isArray(data) ? data : data?.dataList) ?? [];
  const opened = jest.spyOn(list, 'open').mockReturnValue();
  for (const row of rows.sort((a, b) => nulls(b) - nulls(a))) {
    render(list.renderRow(row, 0));
    for (const button of screen.queryAllByText(/^(编辑|修改)$/)) fireEvent.press(button);
    screen.unmount();
    const call = opened.mock.calls.find(([route]) => route === form);
    // The list isn't on show, so nothing can reload it.
    if (call) return { ...call[1], refresh: undefined };
  }
  return undefined;
}

/** The first of the sample users who can edit something by the form, and what. */
async function findRecord(form: RouteName, lists: string[]) {
  const users = ['brick', 'college', 'hospital', 'admin', 'keeper', 'store', 'ward'];
  for (const user of editors[form] ? [editors[form]] : users) {
    constants.loginUser = (await login(user)).data;
    for (const list of lists) {
      const params = unlisted[form] ?? (await paramsFrom(list, form));
      if (params) return { user, params };
    }
  }
  throw new Error('Nobody can edit anything by this form');
}

test.each(forms)('%s saves a record that holds little as it was', async (name, lists) => {
  const { user, params } = await findRecord(name, lists);
  await signIn(user);
  const form = construct(name, params) as RecordFormScreen<object>;
  const stored = async () => (await post(form.getPath(), form.getBody())).data;
  const before = await stored();
  if (name === 'SuggestionFeedbackAdd') await press('个人中心', -1); // no other tab holds it
  await open(name, params as never);
  await press(form.saveText, -1);
  expect(shown(form.savedText)).toBe(true);
  const { gmtModified, ...after } = await stored();
  expect({ ...after, gmtModified: before.gmtModified }).toEqual({ ...before, ...filledIn[name] });
});
