/*
 * Checks that the name each screen is listed under matches a function its loader yields, and that
 * a paged list's form route and parameters carry a row's id into the form.
 */
import { screens } from '../src/app/screens';
import { constants, PagedListScreen, RecordFormScreen, type LoginUser } from '../src/common';
import { construct } from './construct';

test.each(Object.entries(screens))('%s is the name of a screen', (name, load) => {
  expect(load()).toMatchObject({ [name]: expect.any(Function) });
});

// test.each needs its rows while the file loads, so loginUser is set here and not in a hook.
constants.loginUser = { tenantId: 2 } as LoginUser;
const parents = { departmentId: 5, tenantId: 2 };
const forms = Object.keys(screens).flatMap((name) => {
  const list = construct(name, parents);
  if (!(list instanceof PagedListScreen) || !list.formRoute) return [];
  const form = construct(list.formRoute, list.formParams({ [list.idKey]: 17 })!);
  return form instanceof RecordFormScreen && form.idKey ? [[name, list.formRoute, form.recordId] as const] : [];
});

test.each(forms)('a row of %s opens in %s as the record to edit', (_list, _form, recordId) => {
  expect(recordId).toBe(17);
});
