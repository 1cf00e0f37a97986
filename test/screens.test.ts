import { screens } from '../src/app/screens';
import { constants, PagedListScreen, RecordFormScreen, type LoginUser, type ScreenProps } from '../src/common';

test.each(Object.entries(screens))('%s is the name of a screen', (name, load) => {
  expect(load()).toMatchObject({ [name]: expect.any(Function) });
});

function make(name: string, params: object) {
  const { [name]: Made } = screens[name as keyof typeof screens]!() as Record<string, new (props: object) => object>;
  const props: Partial<ScreenProps> = { route: { key: name, name, params } };
  return new Made(props);
}

constants.loginUser = { tenantId: 2 } as LoginUser;
const parents = { departmentId: 5, tenantId: 2 };
const forms = Object.keys(screens).flatMap((name) => {
  const list = make(name, parents);
  if (!(list instanceof PagedListScreen) || !list.formRoute) return [];
  const form = make(list.formRoute, list.formParams({ [list.idKey]: 17 })!);
  return form instanceof RecordFormScreen && form.idKey ? [[name, list.formRoute, form.recordId] as const] : [];
});

test.each(forms)('a row of %s opens in %s as the record to edit', (_list, _form, recordId) => {
  expect(recordId).toBe(17);
});
