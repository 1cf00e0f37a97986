/** @jest-environment node */
import { spawn } from 'node:child_process';
import { mkdtempSync, writeFileSync } from 'node:fs';
import { request } from 'node:http';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { setTimeout } from 'node:timers/promises';
import { inflateSync } from 'node:zlib';
import { samplePassword } from '../service/account/samples/accounts';
import { smsCodes } from '../service/account/tables';
import { routes } from '../service/areas';
import { contractKind } from '../service/contracts/contracts';
import type { Routes } from '../service/core/call';
import type { Table } from '../service/core/db';
import { membersOf } from '../service/core/links';
import { facts, pdf, table } from '../service/core/pdf';
import { allRows, records } from '../service/core/records';
import { inspectionKind } from '../service/masterdata/equipment';
import { brickTypes, kilnCars, positions } from '../service/masterdata/tables';
import { menusOf } from '../service/menus';
import { bricksOf, madeFor, stages } from '../service/orders/stages';
import { orders } from '../service/orders/tables';
import { enterprises, grants, orgs, roles, staff } from '../service/organisation/tables';
import { createService } from '../service/server';
import type { ApiResponse, MenuDTO } from '../src/common/records';

/**
 * Shared by the helpers and tests below. send both reads and replaces cookie, so whichever login
 * came last decides who the next request comes from; a test that needs two sessions has to keep
 * the cookies itself.
 */
let service: ReturnType<typeof createService>;
let address: string;
let cookie: string;

// Counts such as 38 staff hold only on a service that no earlier test has changed, hence a new one
// for each test. The address is known only once it listens, and an empty cookie means that nobody
// is logged in.
beforeEach(async () => {
  service = createService();
  address = await service.listen();
  cookie = '';
});
afterEach(() => service.close());

async function send(method: string, path: string, body?: object) {
  // A form goes to fetch as it is, because fetch then writes the multipart header with the
  // boundary that divides the parts. Turned into JSON, it would lose its files. A missing body
  // stays undefined, which GET requires.
  const content = body instanceof FormData || !body ? body : JSON.stringify(body);
  const response = await fetch(address + path, { method, body: content as BodyInit, headers: { cookie } });
  // Keeps what a browser would send back: 'SESSION=abc; Path=/' becomes 'SESSION=abc'. A reply
  // that sets no cookie leaves the present one in place, so the session lasts from one call to the
  // next.
  cookie = response.headers.getSetCookie()[0]?.split(';')[0] ?? cookie;
  return response;
}
/**
 * Parses whatever comes back, so it rejects for a reply that is not JSON. Pages and pictures have
 * to be fetched with send.
 */
const call = async (method: string, path: string, body?: object): Promise<ApiResponse<any>> =>
  (await send(method, path, body)).json();
const post = (path: string, body: object = {}) => call('POST', path, body);
/**
 * Leaves the session in cookie, by way of send. The device is the same for each user, which the
 * test of the latest login record counts on.
 */
const login = (userCode: string, userPwd = samplePassword) =>
  post('/biz/user/login', { userCode, userPwd, deviceId: 'phone-1' });

/** Answers more paths, as one more area would. */
function bind(area: Routes) {
  // The routes belong to the imported module and not to one service, so what is bound here also
  // stays for the tests that follow. Keys hold method and path, as in 'POST
  // /biz/generate/pdf/daily'; binding the same key again replaces its route.
  for (const [path, route] of Object.entries(area)) routes.set(path, route);
}

/**
 * A refusal has code 400 and a message with at least one Chinese character, so an English error
 * text from the runtime does not pass for one. A lost session answers 401 and does not match
 * either.
 */
const refused = { code: 400, message: expect.stringMatching(/[一-龥]/) };

describe('sessions', () => {
  test('a login opens the service and its end closes it', async () => {
    expect(await post('/biz/org/list')).toEqual({ code: 401, message: '登录已失效，请重新登录', data: null });
    const reply = await send('POST', '/biz/user/login', { userCode: 'admin', userPwd: samplePassword });
    expect(reply.headers.getSetCookie()).toEqual([
      expect.stringMatching(/^SESSION=.+; Path=\/; HttpOnly; SameSite=Lax$/),
    ]);
    // Logging out may change the cookie held here. Sending the old one afterwards shows that the
    // session has ended in the service and was not merely forgotten by the client.
    const old = cookie;
    expect(await post('/biz/org/list')).toMatchObject({ code: 200 });
    await call('GET', '/biz/user/logout?a=123&b=234');
    cookie = old;
    expect(await post('/biz/org/list')).toMatchObject({ code: 401 });
  });

  // The second login is sent with the first one's cookie, and that is what ends the first session.
  // With the cookie cleared in between, as in the test of the changed password, sessions live side
  // by side even though the device is the same.
  test('another login takes the place of the one before it on the phone', async () => {
    await login('brick');
    const old = cookie;
    await login('worker');
    expect(await post('/biz/portal/staff/list')).toMatchObject({ code: 200 });
    cookie = old;
    expect(await post('/biz/portal/staff/list')).toMatchObject({ code: 401 });
  });

  test('a wrong name and a wrong password look the same', async () => {
    const wrong = await login('brick', 'wrong');
    expect(wrong).toMatchObject(refused);
    // Compares the whole reply and not just its code, so that neither message nor data tells
    // whether the account exists.
    expect(await login('nobody')).toEqual(wrong);
  });

  test('logins are counted and remembered by device, and passwords stay inside', async () => {
    await login('college');
    await login('brick');
    const reply = await login('brick');
    // The login of another user on the same device is not counted here: two logins of this account
    // give 2, not 3. The device's latest record, in turn, is the one of whoever came last.
    expect(reply.data).toMatchObject({ userName: '周建国', loginTimes: 2, todayLoginTimes: 2, tenantId: 2 });
    const latest = await post('/biz/user/get_latest_login_record', { deviceId: 'phone-1' });
    expect(latest.data).toMatchObject({ userCode: 'brick', tenantAbbreviation: '青岭耐材' });
    expect((await post('/biz/user/get_latest_login_record', { deviceId: 'phone-2' })).data).toBeNull();
    const user = await post('/biz/portal/user/get', { userId: reply.data.userId });
    expect(JSON.stringify([reply, latest, user])).not.toMatch(/password|userPwd/i);
  });

  test('a changed password ends the logins elsewhere', async () => {
    // The comma runs the login first and then yields the cookie that it left behind. Clearing
    // cookie before the next login keeps that login from ending this session.
    const colleague = (await login('sales'), cookie);
    cookie = '';
    const lost = (await login('worker'), cookie);
    cookie = '';
    await login('worker');
    const change = { oldUserPwd: samplePassword, userPwd: 'secret-2' };
    expect(await post('/biz/user/account/change/pwd', change)).toMatchObject({ code: 200 });
    const codes = [];
    // The loop assigns the shared cookie itself, so each post goes out in another session. The
    // list is built before the first assignment, so its first entry is still the session that
    // changed the password. It stays open, the account's other login is closed, and the
    // colleague's is untouched.
    for (cookie of [cookie, lost, colleague]) codes.push((await post('/biz/portal/staff/list')).code);
    expect(codes).toEqual([200, 401, 200]);
  });

  test('only the own account can be deleted, and is gone then', async () => {
    const { userId } = (await login('worker')).data;
    // The id before the own one stands for someone else's account. It has to be tried first, since
    // the deletion that follows ends the session.
    expect(await call('DELETE', '/biz/role/role_user_delete', { userId: userId - 1 })).toMatchObject(refused);
    const old = cookie;
    expect(await call('DELETE', '/biz/role/role_user_delete', { userId })).toMatchObject({ code: 200, data: true });
    cookie = old;
    expect(await post('/biz/portal/staff/list')).toMatchObject({ code: 401 });
    expect(await login('worker')).toMatchObject(refused);
  });
});

describe('plain records', () => {
  const names = (reply: ApiResponse<any>, key = 'staffName') => reply.data.dataList.map((row: any) => row[key]);

  test('come in pages, the newest first', async () => {
    await login('brick');
    await post('/biz/portal/staff/add', { staffId: '', staffName: '新员工', staffSex: 'M', staffTel: '' });
    const pages = [];
    for (const currentPage of [1, 2, 3])
      pages.push(await post('/biz/portal/staff/list', { currentPage, pageSize: 15 }));
    // The samples hold 38 people, and the one added makes 39: two pages of 15 and a last one of 9.
    // The set of ids below shows that no row comes twice and none is missing between the pages.
    expect(pages.map((page) => page.data.dataList.length)).toEqual([15, 15, 9]);
    expect(pages[2].data).toMatchObject({ currentPage: 3, totalPage: 3, totalRecord: 39 });
    expect(names(pages[0])[0]).toBe('新员工');
    expect(new Set(pages.flatMap((page) => page.data.dataList.map((row: any) => row.staffId))).size).toBe(39);
  });

  // Paging takes effect only when both figures are given. A page number alone, or an empty size,
  // brings all 38 rows, and the reply then calls itself page 1 of 1 even where page 2 was asked
  // for.
  test.each([{}, { currentPage: 2 }, { pageSize: '' }])('come whole for %j', async (body) => {
    await login('brick');
    const { data } = await post('/biz/portal/staff/list', body);
    expect([data.dataList.length, data.currentPage, data.totalPage]).toEqual([38, 1, 1]);
  });

  // Empty and null filters count as not given. Values match whether sent as text or as a number:
  // '0' finds the 2 unread and 1 the single read one, which add up to the 3 without a filter.
  // Asking for another user's id gives an empty list, not a refusal.
  test.each([
    ['no filter', {}, 3],
    ['an empty filter', { messageFlag: '' }, 3],
    ['a filter of null', { messageFlag: null }, 3],
    ['unread', { messageFlag: '0' }, 2],
    ['read, as a number', { messageFlag: 1 }, 1],
    ['one’s own', { messageToUserId: 2 }, 3],
    ['another user’s', { messageToUserId: 3 }, 0],
  ])('reminders with %s', async (_, filter, count) => {
    await login('brick');
    expect((await post('/biz/portal/message/remind/list', filter)).data.totalRecord).toBe(count);
  });

  test('are found by a word in their texts', async () => {
    await login('brick');
    expect(names(await post('/biz/portal/staff/list', { searchKeyWord: '秀兰' }))).toEqual(['李秀兰']);
    // 'M' is a value of staffSex, yet the search finds nobody by it: a search word is looked for
    // in texts and not in codes.
    expect(names(await post('/biz/portal/staff/list', { searchKeyWord: 'M' }))).toEqual([]);
  });

  test('keep what a change leaves out, and what is not the sender’s to change', async () => {
    await login('brick');
    // A copy, so that the expected values cannot change along with the stored row when it is
    // modified.
    const before = { ...service.db.rows(staff)[2] };
    // Only staffTel may be changed here. The id is sent as text and must still find row 3, while
    // the points, the tenant and the creation time are ignored without a refusal. '007' must also
    // keep its zeros, so a phone number is not to be read as a figure.
    const given = { staffId: '3', staffTel: '007', pointTotalValue: '12', tenantId: 3, gmtCreated: 'never' };
    expect(await post('/biz/portal/staff/modify', given)).toMatchObject({ code: 200 });
    const stamp = expect.stringMatching(/^\d{4}-\d\d-\d\d \d\d:\d\d:\d\d$/);
    expect((await post('/biz/portal/staff/get', { staffId: 3 })).data).toEqual({
      ...before,
      staffTel: '007',
      pointTotalValue: 0,
      selected: null,
      gmtModified: stamp,
    });
  });

  test('keep figures as numbers, and refuse what is none', async () => {
    await login('brick');
    // The reply of a refused change may carry no data, hence the optional access. '12' is stored
    // as the number 12 and '' stays an empty text instead of becoming 0, while '1o' is refused
    // outright.
    const sortAfter = async (departmentSort: string) =>
      (await post('/biz/department/modify', { departmentId: 1, departmentSort })).data?.departmentSort;
    expect(await sortAfter('12')).toBe(12);
    expect(await sortAfter('')).toBe('');
    expect(await post('/biz/department/modify', { departmentId: 1, departmentSort: '1o' })).toMatchObject(refused);
  });

  test('keep texts and lists as such, and refuse what no list could show', async () => {
    await login('brick');
    const rename = (enterpriseName: unknown) => post('/biz/enterprise/modify', { enterpriseId: 1, enterpriseName });
    for (const name of [{}, ['甲'], [null]]) expect(await rename(name)).toMatchObject(refused);
    // A number sent for a text is turned into text, not refused. The search on the next line
    // depends on it, since it looks for '5' within the name.
    expect((await rename(5)).data.enterpriseName).toBe('5');
    expect((await post('/biz/enterprise/list', { searchEnterprise: '5' })).data.totalRecord).toBe(1);
    // A list of lines has to be an array of objects: a text, a plain object and an array holding
    // null each fail. Reading such a record later would break whatever walks through its lines.
    for (const spProductCheckWasteDetailDTOList of ['text', {}, [null]]) {
      const check = { checkId: 1, spProductCheckWasteDetailDTOList };
      expect(await post('/biz/product/check/modify', check)).toMatchObject(refused);
    }
    const more = { storageOutId: 12, spStorageOutDetailDTOList: [null] };
    expect(await post('/biz/storage/out/add', more)).toMatchObject(refused);

    await login('admin');
    const tenant = (await post('/biz/tenant/get', { operateTenantId: 5 })).data;
    // Starts from the tenant as it was read, so that only the given field differs. The given
    // values are spread last and win over those read; operateTenantId says which tenant is meant.
    const change = (given: object) => post('/biz/tenant/modify', { ...tenant, operateTenantId: 5, ...given });
    expect(await change({ menuTypes: {} })).toMatchObject(refused);
    expect(await change({ tenantName: 5 })).toMatchObject({ code: 200 });
    expect(names(await post('/biz/tenant/list'), 'tenantName')).toContain('5');
  });

  test.each<[who: string, path: string, id: object]>([
    ['admin', '/biz/org', { orgId: 3 }],
    ['admin', '/biz/tenant', { operateTenantId: 6 }],
    ['brick', '/biz/enterprise', { enterpriseId: 3 }],
    ['brick', '/biz/production/line', { productionLineId: 3 }],
    ['brick', '/biz/portal/staff', { staffId: 37 }],
    ['brick', '/biz/brick/series/type', { brickTypeId: 12 }],
    ['brick', '/biz/ungraded/cause', { causeId: 6 }],
    ['brick', '/biz/equipment/record', { recordId: 51 }],
    ['brick', '/biz/tenant/customer', { customerId: 16 }],
    ['brick', '/biz/contract', { contractId: 19 }],
    ['brick', '/biz/order', { orderId: 21 }],
  ])(
    'with nothing but what a form asks for are null elsewhere, and can be saved so: %s %s %j',
    async (who, path, id) => {
      await login(who);
      const record = (await post(`${path}/get`, id)).data;
      // Makes sure that the record chosen really has an empty field. Without one, saving it back
      // would prove nothing about nulls.
      expect(Object.values(record)).toContain(null);
      // Sends back what was read, nulls included, as a form does. The id is added once more
      // because a tenant is addressed by operateTenantId, whatever its record holds. Afterwards
      // nothing but the time of change may differ.
      expect(await post(`${path}/modify`, { ...record, ...id })).toMatchObject({ code: 200 });
      expect((await post(`${path}/get`, id)).data).toEqual({ ...record, gmtModified: expect.any(String) });
    },
  );

  test('have the same keys, whatever was entered', async () => {
    await login('brick');
    await post('/biz/portal/staff/add', { staffName: '新员工', staffSex: 'M', staffNote: '试用' });
    // The new row is taken from the front, which relies on the newest coming first. Its unsent
    // fields must be there as null and not be left out, so that it has the same keys as the
    // samples.
    const [added, ...others] = (await post('/biz/portal/staff/list')).data.dataList;
    expect(added).toMatchObject({ staffNote: '试用', staffTel: null, selected: null });
    for (const row of others) expect(Object.keys(row).sort()).toEqual(Object.keys(added).sort());
  });

  test('can change others when they are saved, and are found by the day of a time', async () => {
    interface Load {
      loadId: number;
      kilnCarId: number;
      gmtCreated?: string;
    }
    const loads: Table<Load> = { id: 'loadId' };
    // A kind of record made up for this test, with what the plain ones do not show: a hook that
    // changes other records on saving. Naming kilnCarId as a number turns the text '1' into 1
    // before the hook looks for the car.
    const loadKind = records('/biz/load', loads, {
      noun: '装窑记录',
      numbers: ['kilnCarId'],
      filters: ['gmtCreated'],
      afterSave: (load, { db }, replaced) => {
        // On adding, nothing is replaced and this step falls away. On a change the old car is set
        // to F before the new one is set to R; the other way round, a load that keeps its car
        // would leave it at F.
        if (replaced) db.change(kilnCars, db.find(kilnCars, replaced.kilnCarId)!, { kilnCarState: 'F' });
        db.change(kilnCars, db.find(kilnCars, load.kilnCarId)!, { kilnCarState: 'R' });
      },
    });
    bind(loadKind.routes);
    await login('brick');
    const states = () =>
      service.db
        .rows(kilnCars)
        .slice(0, 2)
        .map((car) => car.kilnCarState);
    const { loadId, gmtCreated } = (await post('/biz/load/add', { loadId: '', kilnCarId: '1' })).data;
    expect(states()).toEqual(['R', 'F']);
    // Moves the load from car 1 to car 2, so the hook frees the first and takes the second: the
    // states go from R, F to F, R.
    await post('/biz/load/modify', { loadId, kilnCarId: '2' });
    expect(states()).toEqual(['F', 'R']);

    // A filter by day has to match a time that also holds hours, minutes and seconds. The first
    // ten characters of the creation time are its date.
    const found = async (day: string) => (await post('/biz/load/list', { gmtCreated: day })).data.totalRecord;
    expect([await found(gmtCreated.slice(0, 10)), await found('2020-01-01')]).toEqual([1, 0]);
  });

  test('never get the id of a deleted one', async () => {
    await login('brick');
    const add = async () => (await post('/biz/portal/staff/add', { staffName: '周建国', staffSex: 'M' })).data.staffId;
    const staffId = await add();
    expect(await call('DELETE', '/biz/portal/staff/delete', { staffId })).toMatchObject({ code: 200, data: true });
    expect(await call('DELETE', '/biz/portal/staff/delete', { staffId })).toMatchObject(refused);
    // The next id must not come from the highest one still stored: after the newest row is deleted
    // that would give the same id again, and old references would point to a new person.
    expect(await add()).toBeGreaterThan(staffId);
  });

  test('are seen by their own tenant, and by the platform’s operator on request', async () => {
    await login('college');
    const mine = await post('/biz/portal/staff/list');
    expect(mine.data.totalRecord).toBe(26);
    // A single record of another tenant is refused when asked for by its id, and so is naming
    // another tenant in a list. Only the operator may do so, and then sees exactly what that
    // tenant sees. An unknown tenant is refused too and does not look like an empty one.
    expect(await post('/biz/portal/staff/get', { staffId: 1 })).toMatchObject(refused);
    expect(await post('/biz/portal/staff/list', { operateTenantId: 2 })).toMatchObject(refused);
    await login('admin');
    expect((await post('/biz/portal/staff/list', { operateTenantId: 3 })).data).toEqual(mine.data);
    expect(await post('/biz/portal/staff/list', { operateTenantId: 99 })).toMatchObject(refused);
  });

  test('of one user stay that user’s, whatever a change says, and are closed to the operator', async () => {
    const { userId } = (await login('brick')).data;
    const { feedbackId } = (await post('/biz/suggest/feedback/add', { feedbackContent: '很好用' })).data;
    // The change names user 3 as the owner and is accepted, but the owner stays. Reading is a
    // function because it is done twice, under two different logins.
    const change = { feedbackId, feedbackContent: '好用', userId: 3 };
    expect(await post('/biz/suggest/feedback/modify', change)).toMatchObject({ code: 200 });
    const read = () => post('/biz/suggest/feedback/get', { feedbackId });
    expect(await read()).toMatchObject({ data: { feedbackContent: '好用', userId } });
    await login('admin');
    expect(await read()).toMatchObject(refused);
  });

  test('keep their names apart in their own tenant, though the operator changes them', async () => {
    // Both are of tenant 2, while the one who renames belongs to the platform and names no tenant.
    // The check for equal names therefore has to look at the tenant of the record, not of the
    // sender.
    const [first, second] = service.db.rows(enterprises).filter(({ tenantId }) => tenantId === 2);
    await login('admin');
    const rename = (enterpriseName: string) =>
      post('/biz/enterprise/modify', { enterpriseId: second.enterpriseId, enterpriseName });
    expect(await rename(first.enterpriseName)).toMatchObject(refused);
    expect(await rename('青岭新厂')).toMatchObject({ code: 200 });
  });

  test('organisations go by their sort number and keep their rules', async () => {
    await login('admin');
    const [first, second] = (await post('/biz/org/list')).data.dataList;
    expect([first.orgSort, second.orgSort]).toEqual([5, 10]);
    // A name already in use is refused on adding as well as on changing. Sending the first one
    // back with its own name is accepted, so a record does not clash with itself. With the sort
    // number 50 in place of 5 it then moves to the end of the list.
    expect(await post('/biz/org/add', { orgId: '', orgName: first.orgName, orgSort: 0 })).toMatchObject(refused);
    expect(await post('/biz/org/modify', { orgId: second.orgId, orgName: first.orgName })).toMatchObject(refused);
    expect(await post('/biz/org/modify', { ...first, orgSort: '50' })).toMatchObject({ code: 200 });
    expect(names(await post('/biz/org/list'), 'orgName').at(-1)).toBe(first.orgName);
    expect((await post('/biz/org/getOrgByName', { orgName: second.orgName })).data.orgId).toBe(second.orgId);
    expect(await post('/biz/org/getOrgByName', { orgName: '没有' })).toMatchObject(refused);
    expect(await call('DELETE', '/biz/org/delete', { orgId: second.orgId })).toMatchObject(refused);
    expect(await call('DELETE', '/biz/org/delete', { orgId: first.orgId })).toMatchObject({ code: 200 });
    expect(service.db.rows(orgs)).toHaveLength(4);
  });
});

describe('rights', () => {
  // Takes the last menu with this url, as the same url may stand in more than one place. The menus
  // are those of the platform and of a plant.
  const menu = (menuUrl: string) => menusOf(['platform', 'refractory']).findLast((one) => one.menuUrl === menuUrl)!;
  // The bodies are filled in because refused accepts code 400 for whatever reason. If a required
  // field were left out, a row of the table below would pass even though the right itself was not
  // checked.
  const user = { userId: 6, userName: '钱桂芳', userCode: '13900000203' };
  const contract = { contractId: '', contractName: '试', partyB: 1 };
  const shift = { shiftId: '', shiftName: '试', shiftType: 'A' };
  const order = { orderId: '', orderName: '试', brickTypeId: 1 };

  test.each<[who: string, what: string, path: string, body: object]>([
    ['worker', 'see the accounts', '/biz/role/role_user_list', { roleId: 2 }],
    ['worker', 'add an account', '/biz/role/role_user_add', { ...user, userId: '', roleId: 3 }],
    ['worker', 'read a role of others', '/biz/role/get', { roleId: 2 }],
    ['worker', 'grant menus', '/biz/role/role_add_menu', { roleId: 6, menuIdList: [1], oldMenuIdList: [] }],
    ['brick', 'grant menus to the own role', '/biz/role/role_add_menu', { roleId: 2, menuIdList: [2] }],
    ['brick', 'change the own role', '/biz/role/modify', { roleId: 2, roleName: '老板' }],
    ['brick', 'bring someone into the own role', '/biz/role/role_user_modify', { ...user, roleId: 2 }],
    ['brick', 'change a role of another tenant', '/biz/role/modify', { roleId: 4, roleName: '老板' }],
    ['brick', 'see the tenants', '/biz/tenant/list', {}],
    ['brick', 'read another tenant', '/biz/tenant/get', { operateTenantId: 3 }],
    ['brick', 'change the own tenant', '/biz/tenant/modify', { tenantName: '新' }],
    ['brick', 'see a producer’s machines', '/biz/machine/list', { operateTenantId: 5 }],
    ['partner', 'see a customer’s workshops', '/biz/production/line/list', { operateTenantId: 2 }],
    ['college', 'name another tenant’s workshop', '/biz/working/shift/add', { ...shift, productionLineId: 1 }],
    ['college', 'name another tenant’s customer', '/biz/contract/add', { ...contract, partyA: 1 }],
    ['college', 'name another tenant’s contract', '/biz/order/add', { ...order, contractId: 1 }],
    [
      'partner',
      'hide an order that it only produces',
      '/biz/order/update_order_display',
      { orderId: 16, display: 'N' },
    ],
    ['partner', 'change an order that it only produces', '/biz/order/modify', { orderId: 16, orderName: '新' }],
  ])('%s may not %s', async (who, _, path, body) => {
    await login(who);
    expect(await post(path, body)).toMatchObject(refused);
  });

  test('who registered by themselves reaches what the personal centre needs, and nothing else', async () => {
    // Keeps what is logged during the registration out of the test output.
    jest.spyOn(console, 'log').mockImplementation();
    const person = {
      userCode: 'visitor',
      userPwd: 'secret-1',
      userName: '江小满',
      userNbr: '13955550000',
      tenantId: 4,
    };
    await post('/biz/user/send_verification_sms_by_module_code', {
      ...person,
      moduleCode: 'R',
      accNbr: person.userNbr,
    });
    // The code is read from the table where the service keeps it, as the test receives no message.
    // In a new service it is the first row there.
    const verificationCode = service.db.rows(smsCodes)[0].code;
    expect(await post('/biz/user/register', { ...person, verificationCode })).toMatchObject({ code: 200 });
    const { userId, roleId } = (await login('visitor', 'secret-1')).data;

    const picture = new FormData();
    // The first bytes of a PNG are enough for the upload to accept it. As latin1 each character
    // becomes one byte; in UTF-8 \x89 would become two, and the picture would no longer be known
    // as one.
    picture.append('file', new Blob([Buffer.from('\x89PNG\r\n', 'latin1')]), 'a.png');
    const userPhoto = (await post('/biz/upload/image/single_image_upLoad', picture)).data.compressFile;
    const others = { '/biz/hl/sick/person/list': {}, '/biz/portal/user/get': { userId: 5 }, '/biz/role/list': {} };
    for (const [path, body] of Object.entries(others)) expect(await post(path, body)).toMatchObject(refused);
    // These run in the order written and in one session. The password change comes last among
    // them, and the session goes on after it, which the deletion below needs. Deleting has to be
    // the final step, as it takes the account away.
    const own = {
      '/biz/role/get': { roleId, menuClass: 'C' },
      '/biz/portal/user/get': { userId },
      '/biz/portal/user/modify_user_photo': { userId, userPhoto },
      '/biz/portal/message/remind/list': { messageToUserId: userId },
      '/biz/suggest/feedback/add': { feedbackContent: '试' },
      '/biz/suggest/feedback/list': { userId },
      '/biz/user/account/change/pwd': { oldUserPwd: 'secret-1', userPwd: 'secret-2' },
    };
    for (const [path, body] of Object.entries(own)) expect(await post(path, body)).toMatchObject({ code: 200 });
    expect(await call('DELETE', '/biz/role/role_user_delete', { userId })).toMatchObject({ code: 200 });
  });

  test('an order tells no other tenant’s position, and a producer not what its customer has in store', async () => {
    await login('brick');
    // Put into tenant 3 directly, so that there is a position which exists but is not the
    // sender's. The refusal is then not just that of an unknown id.
    const theirs = service.db.add(positions, 3, { positionName: '别家部位' });
    const change = { orderId: 16, positionId: theirs.positionId };
    expect(await post('/biz/order/modify', change)).toMatchObject(refused);
    const stockOf = async () => {
      const { data } = await post('/biz/order/get', { orderId: 16, brickTypeInventory: 'YES' });
      return data.brickTypeStaticSum;
    };
    // The customer's figure above zero comes first: it shows that there is stock, so that the
    // producer's 0 for the same order means withheld and not empty.
    expect(await stockOf()).toBeGreaterThan(0);
    await login('partner');
    expect(await stockOf()).toBe(0);
  });

  test('who belongs to the platform acts for others only by a role that keeps the tenants', async () => {
    const { roleId } = (await login('admin')).data;
    // More than one tile may lead to the same screen, and each would give the right. All of them
    // are taken from the role after the login, so the right must be looked up at each request and
    // not kept from the login.
    const tiles = menusOf(['platform']).filter(({ menuUrl }) => menuUrl === 'TenantList');
    for (const { menuId } of tiles) {
      service.db.removeWhere(grants, ({ ownerId, memberId }) => ownerId === roleId && memberId === menuId);
    }
    expect(await post('/biz/portal/staff/list', { operateTenantId: 3 })).toMatchObject(refused);
    expect(await post('/biz/portal/staff/list')).toMatchObject({ code: 200 });
  });

  test('a role is granted only what its tenant uses', async () => {
    await login('brick');
    const menuIdList = [menu('TenantList').menuId, menu('KilnCarMgrList').menuId];
    // A menu that the tenant does not use is left out in silence and the rest is granted, so the
    // test looks at the stored grants and not at the reply.
    await post('/biz/role/role_add_menu', { roleId: 3, menuIdList, oldMenuIdList: [] });
    expect(menuIdList.map((id) => membersOf(service.db, grants, 3).includes(id))).toEqual([false, true]);
  });

  test('a plant sees the workshops of those who produce for it', async () => {
    await login('brick');
    // Only workshops are open in this way: the table of what may not be done has the same plant
    // refused the machines of the same producer.
    expect((await post('/biz/production/line/list', { operateTenantId: 5 })).data.totalRecord).toBe(2);
  });

  test('a plant finds those by the names that choices show, and no other tenant', async () => {
    await login('brick');
    const find = (tenantName: string) => post('/biz/tenant/getTenantByName', { tenantName });
    const unit = { tenantId: 5, tenantName: '北辰窑业加工厂', tenantAbbreviation: '北辰窑业' };
    // toEqual allows these three fields and no more, so nothing else about another tenant is told.
    // The word searched for here is the short name, not the full one.
    expect((await find('北辰窑业')).data).toEqual(unit);
    expect((await find('江右高温材料加工厂')).data.tenantId).toBe(6);
    expect(await find('云溪学院')).toMatchObject(refused);
  });
});

describe('samples', () => {
  // A date without a time is read as UTC, and toISOString writes UTC, so the time zone of the
  // machine cannot shift the day: '2027-01-01' gives '2026-12-31'.
  const dayBefore = (day: string) => new Date(Date.parse(day) - 24 * 3_600_000).toISOString().slice(0, 10);
  afterEach(() => jest.useRealTimers());

  const part = async (name: string, productSummartTime: string) =>
    (await post(`/biz/production/summary/${name}`, { productSummartTime })).data.dataList[0];

  // Moments around the turn of the year, when day, month and year change at once: a week before,
  // the last minute, the first seconds, and a day later. Without a zone they are local times, so
  // the first ten characters are the local date.
  describe.each(['2026-12-24T10:00:00', '2026-12-31T23:59:00', '2027-01-01T00:00:05', '2027-01-02T00:00:05'])(
    'at %s',
    (now) => {
      const day = now.slice(0, 10);

      beforeEach(async () => {
        const doNotFake = ['setTimeout', 'setInterval', 'setImmediate', 'nextTick', 'queueMicrotask'] as const;
        // The clock is moved, but the timers and queues listed stay real, since the exchange over
        // HTTP would wait forever on timers that nobody advances. The outer hook has already
        // created the service in real time; the login is the first request at the moved time.
        jest.useFakeTimers({ now: new Date(now), doNotFake: [...doNotFake] });
        await login('brick');
      });

      test('tell the same of a day on every screen', async () => {
        const output = (await post('/biz/output/get', { qryStartDate: day, qryEndDate: day })).data;
        // With one digit the two may differ by less than 0.05, which leaves room for sums that
        // were rounded differently.
        expect(output.semiFinishedTotalWeight).toBeCloseTo((await part('semiFinishedList', day)).dayCompleteWeight, 1);
        expect(output.goodsTotalWeight).toBeCloseTo((await part('productCheckList', day)).dayQualifiedWeight, 1);

        const loads = (await post('/biz/encastage/record/list', { encastageTime: day })).data.dataList;
        expect((await part('encastageList', day)).dayRecordAmount).toBe(loads.length);
        // Keeps the comparison above from being met by two empty lists.
        expect(loads.length).toBeGreaterThan(15);
      });

      test('let each stage go on with most of what the one before made', async () => {
        // The day before belongs to another month when the clock stands at the first of January,
        // so the figures of a month that is over are checked as well.
        for (const asked of [day, dayBefore(day)]) {
          const formed = await part('semiFinishedList', asked);
          const loaded = await part('encastageList', asked);
          const fired = await part('sinteringList', asked);
          const sorted = await part('productCheckList', asked);
          const sent = await part('storageOutList', asked);
          // Tonnes per stage, in the order in which bricks pass through. Firing reports gas and
          // not weight, so its tonnes are the month's gas divided by the gas used per tonne: 30000
          // at 100 per tonne makes 300.
          const ofMonth = [
            formed.monthCompleteWeight,
            loaded.monthEncastageWeight,
            fired.monthNaturalGasValue / fired.monthConsumption,
            sorted.monthQualifiedWeight,
            sent.storageOutMonthTotalWeight,
          ];
          // slice drops the first stage, so index i points to the stage before the one at hand. If
          // 400 tonnes were formed, more than 300 and at most 400 must have been loaded.
          for (const [i, tonnes] of ofMonth.slice(1).entries()) {
            expect(tonnes).toBeLessThanOrEqual(ofMonth[i]);
            expect(tonnes).toBeGreaterThan(ofMonth[i] * 0.75);
          }
          expect(formed.semiFinishedList).toHaveLength(2);
          expect(sorted.spProductCheckList).toHaveLength(2);
          expect(sorted.monthQualifiedRate).toBeGreaterThan(0.9);
          expect(fired.spSinteringRecordList).toHaveLength(2);
          for (const { consumption } of fired.spSinteringRecordList) {
            expect(consumption).toBeGreaterThan(80);
            expect(consumption).toBeLessThan(150);
          }
        }
      });
    },
  );

  test('have no more bricks of an order at a stage than at the one before, nor of a type than came in', async () => {
    await login('brick');
    const { db } = service;
    for (const order of db.rows(orders)) {
      const made = stages.map((stage) => bricksOf(madeFor(db, order, stage)));
      // The amounts must already stand in falling order, as in [900, 850, 850]. toSorted makes a
      // copy; sort would reorder made itself and the comparison would then hold for whatever came.
      // The order's id is compared along with them so that a failure names the order.
      expect([order.orderId, made]).toEqual([order.orderId, made.toSorted((a, b) => b - a)]);
    }
    for (const { brickTypeId } of db.rows(brickTypes)) {
      const { dataList } = (await post('/biz/inventory/detail', { brickTypeId })).data;
      // Looks at the stock after each movement and not just at the end: more going out than had
      // come in until then would show as a negative amount in between.
      for (const row of dataList) expect(row.afterInventoryAmount).toBeGreaterThanOrEqual(0);
    }
  });
});

describe('workshops', () => {
  // The answer holds extra lists only as asked. One request for sintering brings two of them, the
  // cars in state R and those in state W, so it stands here twice with its two keys.
  test.each([
    [{ qryIncludeContent: 'machine' }, 'machineDTOList', 3],
    [{ qryIncludeContent: 'kilnCar', kilnCarState: 'F' }, 'kilnCarDTOList', 3],
    [{ qryIncludeContent: 'sintering' }, 'stateRKilnCarDTOList', 5],
    [{ qryIncludeContent: 'sintering' }, 'stateWKilnCarDTOList', 2],
  ])('come with what %j asks for: %s', async (asked, key, count) => {
    await login('brick');
    const [first] = (await post('/biz/production/line/list', asked)).data.dataList;
    expect(first[key]).toHaveLength(count);
  });

  test('come whole where their kiln roads are asked for: a plant can do without', async () => {
    await login('brick');
    // Asking for the roads adds to the workshops and does not filter them: all 3 come.
    expect((await post('/biz/production/line/list', { qryRoad: 'Y' })).data.totalRecord).toBe(3);
  });
});

test('a workshop stays for what it made, though its machine is gone', async () => {
  await login('brick');
  const { productionLineId } = (await post('/biz/production/line/add', { productionLineName: '三车间' })).data;
  const { machineId } = (await post('/biz/machine/add', { machineName: '1', productionLineId })).data;
  // Names the machine but not the workshop, so the tie between the two runs through the machine.
  // Once that is deleted, the service must still know that the workshop has made something and
  // refuse to delete it.
  const count = { orderId: 11, machineId, brickAmount: 5, productionTime: '2026-01-05' };
  expect(await post('/biz/semi/finished/check/add', count)).toMatchObject({ code: 200 });
  expect(await call('DELETE', '/biz/machine/delete', { machineId })).toMatchObject({ code: 200 });
  expect(await call('DELETE', '/biz/production/line/delete', { productionLineId })).toMatchObject(refused);
});

describe('menus', () => {
  const outline = (menus: MenuDTO[]): unknown[] =>
    menus.map((menu) => (menu.menuDTOList?.length ? [menu.menuCode, outline(menu.menuDTOList)] : menu.menuCode));
  // Gives the menu itself first and then what lies beneath it, at any depth, so the tabs are among
  // the results too and not only the ends of the tree.
  const leaves = (menu: MenuDTO): MenuDTO[] => [menu, ...(menu.menuDTOList ?? []).flatMap(leaves)];

  test.each([
    ['admin', ['OrgMgrList', 'PortalStaffMgrList', 'Profile'], ['HomeStackScreen', 'PersonalCenterStackScreen']],
    ['brick', ['PortalStaffMgrList', 'Profile'], ['HomeStackScreen', 'PersonalCenterStackScreen']],
    [
      'worker',
      [],
      [
        'SemiFinishedStackScreen',
        'EncastageStackScreen',
        'WarmManageStackScreen',
        'SinteringListStackScreen',
        'PersonalCenterStackScreen',
      ],
    ],
  ])('%s sees what the role grants, with icons', async (userCode, routes, tabs) => {
    const { roleId } = (await login(userCode)).data;
    const menus: MenuDTO[] = (await post('/biz/role/get', { roleId, menuClass: 'C' })).data.menuDTOList;
    expect(menus.map((menu) => menu.menuCode)).toEqual(tabs);
    const all = menus.flatMap(leaves);
    // Menus without a url drop out. arrayContaining asks only that the named routes are there,
    // whereas the tabs above must match exactly and in order.
    expect(all.flatMap((menu) => menu.menuUrl ?? [])).toEqual(expect.arrayContaining(routes));
    for (const { menuIcon } of all.filter((menu) => menu.menuIcon)) {
      // Menus name their icons as the app's sources see them; '../../assets/icon/a.png' is served
      // as '/icon/a.png'. The name is part of the comparison so that a failure tells which icon is
      // missing.
      const icon = await send('GET', menuIcon!.replace('../../assets/icon', '/icon'));
      expect([menuIcon, icon.status, icon.headers.get('content-type')]).toEqual([menuIcon, 200, 'image/png']);
    }
    expect(await post('/biz/role/get', { roleId: 4, menuClass: 'C' })).toMatchObject(refused);
  });

  test('lead to the role’s first screen once there are some', async () => {
    const { roleId } = (await login('worker')).data;
    // Written straight to the stored row. The screen set for the role is given at login only while
    // the role has grants; without them it falls back to 'Home'.
    service.db.find(roles, roleId)!.welcomePage = 'SemiFinishedList';
    expect((await login('worker')).data.welcomePage).toBe('SemiFinishedList');
    service.db.removeWhere(grants, ({ ownerId }) => ownerId === roleId);
    expect((await login('worker')).data.welcomePage).toBe('Home');
  });
});

describe('pictures', () => {
  // Each text begins with the marks by which its format is known, followed by filler. In WebP the
  // four characters after RIFF stand where the length goes, so WEBP has to begin at the ninth
  // byte.
  const bytes = { png: '\x89PNG\r\n\x1a\n...', jpg: '\xff\xd8\xff...', gif: 'GIF89a...', webp: 'RIFF....WEBP...' };
  const form = (name: string, ...contents: string[]) => {
    const parts = new FormData();
    for (const content of contents)
      parts.append(
        name,
        new Blob([Buffer.from(content, 'latin1')], { type: 'multipart/form-data' }),
        '../../照片.html',
      );
    parts.append('oldFile', '../../package.json');
    return parts;
  };
  const upload = (parts: FormData, path = 'multi_image_upLoad') => post(`/biz/upload/image/${path}`, parts);

  test('get names of the service’s own by what they are, in the order sent', async () => {
    await login('brick');
    const stored = (await upload(form('files', ...Object.values(bytes)))).data.map((file: any) => file.compressFile);
    // The kinds follow the order in which the files were sent, so the second name is the JPEG that
    // is fetched below. The stored name is 36 hex digits and hyphens with the ending that fits the
    // bytes.
    expect(stored).toEqual(Object.keys(bytes).map((kind) => expect.stringMatching(`^[0-9a-f-]{36}\\.${kind}$`)));
    const shown = await send('GET', `/files/${stored[1]}`);
    expect(shown.headers.get('content-type')).toBe('image/jpeg');
    expect(Buffer.from(await shown.arrayBuffer()).toString('latin1')).toBe(bytes.jpg);
  });

  test.each([
    ['a page among pictures', () => form('files', bytes.png, '<html><script></script></html>')],
    ['no file', () => form('files')],
    ['more than 20 MB', () => form('files', bytes.png + ' '.repeat(21 * 1024 * 1024))],
  ])('%s is refused, and nothing is kept', async (_, parts) => {
    await login('brick');
    expect((await upload(parts())).message).toMatch(/图片|20 MB/);
    // Also holds when the first of two files was a good picture: one bad part has the whole upload
    // refused, and the good one is not kept.
    expect(service.db.pictures.size).toBe(0);
  });

  test('one becomes the user’s photo', async () => {
    const { userId } = (await login('brick')).data;
    const userPhoto = (await upload(form('file', bytes.png), 'single_image_upLoad')).data.compressFile;
    const path = '/biz/portal/user/modify_user_photo';
    expect(await post(path, { userId, userPhoto: 'https://elsewhere/x.png' })).toMatchObject(refused);
    // User 1 is named, but the photo is set for whoever is logged in, as the reading below shows.
    // An id in the body gives no hold on another account.
    expect(await post(path, { userId: 1, userPhoto })).toMatchObject({ code: 200 });
    expect((await post('/biz/portal/user/get', { userId })).data.userPhoto).toBe(userPhoto);
  });

  test.each<[who: string, path: string, bodyOf: (picture: string) => object]>([
    ['brick', '/biz/contract/modify', (compressFile) => ({ contractId: 20, compressFileList: [{ compressFile }] })],
    ['college', '/biz/enterprise/modify', (enterpriseLogo) => ({ enterpriseId: 4, enterpriseLogo })],
    ['college', '/biz/point/exchange/config/uploading_image', (picture) => ({ exchangeGoodsImage: picture })],
    ['college', '/biz/exam/apply/uploading_image', (picture) => ({ examPersonPhoto: picture })],
    ['student', '/biz/cr/staff/modify', (electronicPhotos) => ({ staffId: 48, electronicPhotos })],
    [
      'college',
      '/biz/tenant/config/modify',
      (paramValue) => ({ paramCode: 'EXAM_FEE_PAYMENT', valueType: 'image', paramValue }),
    ],
  ])('a record names none outside their folder: %s, %s', async (who, path, bodyOf) => {
    await login(who);
    // Each of these leads from the folder of pictures to another path of the service. A GET there
    // ends the session, so showing such a picture would log the viewer out. Backslashes are tried
    // as well, since a URL treats them like slashes.
    for (const name of ['../biz/user/logout', '..\\biz\\user\\logout', `${address}/biz/user/logout`]) {
      expect(await post(path, bodyOf(name))).toMatchObject(refused);
    }
    // A plain file name is accepted, even though no such picture has been uploaded here. What is
    // checked is the form of the name.
    expect(await post(path, bodyOf('portrait.png'))).toMatchObject({ code: 200 });
  });
});

describe('PDFs', () => {
  const inspected = { 状态: 'equipmentStateName', 记录: 'remark', 时间: 'gmtCreated' } as const;
  const ordered = { 订单名称: 'orderName', '数量(块)': 'brickAmount', 状态: 'orderStateName' } as const;
  const items = Array.from({ length: 500 }, (_, i) => `第${i}条：完成`);
  // Routes for these tests alone, each putting together another mix of title, facts and tables.
  // The bodies are built from the same list and get functions that answer the plain requests, so
  // filters and rights apply to them as well.
  const area: Routes = {
    'POST /biz/generate/pdf/inspection': pdf('巡检记录', (call) => [
      table(allRows(inspectionKind.list, call, { equipmentState: call.body.state }), inspected),
    ]),
    'POST /biz/generate/pdf/contract': pdf('合同', (call) => {
      const { contractCode, remark, orderDTOList } = contractKind.get(call);
      return [facts({ 合同编号: contractCode, 备注: remark }), table(orderDTOList, ordered)];
    }),
    'POST /biz/generate/pdf/formulas': pdf('检验报告', () => [
      facts({ 原料: 'Al₂O₃' }),
      table([{ text: '10⁻⁶/℃，m²，10¹⁰' }], { 单位: 'text' }),
    ]),
    'POST /biz/generate/pdf/daily': pdf('日报', () => [table([{ text: items.join('\n') }], { 内容: 'text' })]),
  };
  beforeEach(async () => {
    bind(area);
    await login('brick');
  });

  /** The texts on each page of a PDF, which numbers its letters and tells at its end which they are. */
  async function read(kind: string, body?: object) {
    const { data } = await post(`/biz/generate/pdf/${kind}`, body);
    expect(data).toMatch(new RegExp(`^${address}/files/[0-9a-f-]{36}\\.pdf$`));
    const reply = await fetch(data);
    expect(reply.headers.get('content-type')).toBe('application/pdf');
    // latin1 gives one character per byte, so the packed parts can be cut out as text and turned
    // back into the same bytes.
    const file = Buffer.from(await reply.arrayBuffer()).toString('latin1');
    const streams = [...file.matchAll(/stream\n([^]*?)\nendstream/g)].map(([, packed]) =>
      inflateSync(Buffer.from(packed, 'latin1')).toString('latin1'),
    );
    // The last stream is the font's map from its own numbers to letters. The hex values in its
    // brackets are put in one list, so that the place in the list is the letter's number.
    const letters = [...streams.at(-1)!.matchAll(/\[(.*)\]/g)].flatMap(([, range]) => range.match(/\w+/g)!);
    // If the fourth value in the list is 5408, the code 0003 yields 合. The parameter is a match,
    // of which the first entry is the matched text.
    const letter = ([code]: string[]) => String.fromCharCode(parseInt(letters[parseInt(code, 16)], 16));
    // One line of text may be split by spacing figures, as in <00010002> -20 <0003>. The figures
    // are passed over, and four hex digits make one letter.
    const textOf = (parts: string) =>
      [...parts.matchAll(/<(\w+)>/g)].flatMap(([, codes]) => [...codes.matchAll(/..../g)].map(letter)).join('');
    // Fonts and maps are streams too; only those that draw text hold this operator. Each use of it
    // becomes one text in the page's list.
    const pages = streams.filter((stream) => stream.includes('] TJ'));
    return pages.map((page) => [...page.matchAll(/\[(.*)\] TJ/g)].map(([, parts]) => textOf(parts)));
  }
  const time = expect.stringMatching(/^\d{4}-\d\d-\d\d \d\d:\d\d:\d\d$/);

  test('hold every row that a list’s filters leave, below the headings on each page', async () => {
    const rows = (await post('/biz/equipment/record/list', { equipmentState: '0AA' })).data.dataList;
    const pages = await read('inspection', { state: '0AA', currentPage: 1, pageSize: 5 });
    expect(pages).toHaveLength(2);
    // splice takes away what it returns. The title and time must go first, as they stand above the
    // headings on the first page only; after the headings are gone too, just the cells are left to
    // compare with the rows.
    expect(pages[0].splice(0, 2)).toEqual(['巡检记录', time]);
    for (const page of pages) expect(page.splice(0, 3)).toEqual(Object.keys(inspected));
    // The request named a page of 5, yet all rows that the filter leaves are expected. An empty
    // remark is written as 无.
    expect(pages.flat()).toEqual(rows.flatMap((row: any) => ['正常', row.remark ?? '无', row.gmtCreated]));
  });

  test('hold one record with its lines', async () => {
    const { contractCode, orderDTOList } = (await post('/biz/contract/get', { contractId: 20 })).data;
    const lines = orderDTOList.flatMap((order: any) => [order.orderName, String(order.brickAmount ?? '无'), '待排产']);
    const about = [`合同编号：${contractCode}`, '备注：无'];
    expect(await read('contract', { contractId: 20 })).toEqual([
      ['合同', time, ...about, ...Object.keys(ordered), ...lines],
    ]);
    // Makes sure that the sample has an order without an amount, so that the word for an empty
    // cell is really tried.
    expect(lines).toContain('无');
  });

  test('write small figures that the font lacks as plain ones', async () => {
    const minus = '\u2212';
    // Raised figures get a caret and lowered ones do not: 10⁻⁶ becomes 10^−6 and Al₂O₃ becomes
    // Al2O3. The ² in m² stays, as the font has it.
    expect(await read('formulas')).toEqual([['检验报告', time, '原料：Al2O3', '单位', `10^${minus}6/℃，m²，10^10`]]);
  });

  test('lose nothing of a text that is longer than a page', async () => {
    const pages = await read('daily');
    expect(pages.length).toBeGreaterThan(5);
    // The title, the time and the heading do not begin with 第 and drop out. The 500 lines must
    // then be there whole and in order, with none lost or doubled where a page ends.
    expect(pages.flat().filter((text) => text.startsWith('第'))).toEqual(items);
  });
});

describe('files', () => {
  let web: string;
  beforeAll(() => {
    web = mkdtempSync(join(tmpdir(), 'web-'));
    writeFileSync(join(web, 'index.html'), 'the app');
    writeFileSync(join(web, 'main.js'), 'the code');
  });

  /** Sends the path as it stands; fetch would tidy it up first. */
  const get = (from: string, path: string) =>
    new Promise<string>((done) => {
      // Collects the reply into one text such as '200 the app', so that the tests can compare
      // status and content at once. No cookie is sent, so these requests come from nobody.
      request(from, { path }, async (reply) => {
        let text = '';
        for await (const part of reply) text += part;
        done(`${reply.statusCode} ${text}`);
      }).end();
    });

  test('the exported app is served, and nothing outside it', async () => {
    const app = createService({ web });
    const from = await app.listen();
    // A path without a file ending is a screen of the app and gets its start page, while a missing
    // script is not found. The rest try to climb out of the folders served, also with slashes
    // written as %2f.
    const paths = {
      '/': '200 the app',
      '/main.js?v=1': '200 the code',
      '/PortalStaffMgrList': '200 the app',
      '/missing.js': '404 Not found',
      '/../../etc/hosts.txt': '404 Not found',
      '/icon/../../../package.json': '404 Not found',
      '/icon/..%2f..%2f..%2fpackage.json': '404 Not found',
      '/files/../../package.json': '404 Not found',
      '/html/': '404 Not found',
    };
    const replies = await Promise.all(Object.keys(paths).map(async (path) => [path, await get(from, path)]));
    // Closed before the comparison, so that a failure does not leave this second service
    // listening. The hook only closes the shared one.
    await app.close();
    expect(Object.fromEntries(replies)).toEqual(paths);
  });

  test('both documents can be read before a login', async () => {
    expect(await get(address, '/html/privacy/tqpm_privacy.html')).toMatch(/^200 .*隐私政策/s);
    expect(await get(address, '/html/user-agreement/tqpm_user_agreement.html')).toMatch(/^200 .*用户协议/s);
  });
});

describe('faults', () => {
  const path = '/biz/portal/staff/list';
  beforeEach(() => login('brick'));

  test('spoil the next reply to a path only', async () => {
    // Faults for one path queue up and are used in the order given, one for each request, after
    // which the fourth request is answered as usual.
    service.interfere(path, { code: 500, message: '系统繁忙' });
    service.interfere(path, 'page');
    service.interfere(path, 'broken');
    expect(await post(path)).toEqual({ code: 500, message: '系统繁忙' });
    // Fetched with send, as call would fail on a page that is not JSON.
    const page = await send('POST', path);
    expect([page.status, await page.text()]).toEqual([500, expect.stringContaining('<h1>')]);
    await expect(post(path)).rejects.toThrow('fetch failed');
    expect(await post(path)).toMatchObject({ code: 200 });
  });

  test('a late reply tells how things stood when it was asked for', async () => {
    const release = service.interfere(path, 'late');
    const late = post(path);
    // Waits until the service has taken the first request. Otherwise the person added next could
    // be stored before it is read, and the late reply would show 39 as well.
    while (!service.held) await new Promise(setImmediate);
    await post('/biz/portal/staff/add', { staffName: '后来的', staffSex: 'L' });
    // The fault held back one reply only, so this second request is answered at once and already
    // counts the person added. The first then still tells 38.
    expect((await post(path)).data.totalRecord).toBe(39);
    release();
    expect((await late).data.totalRecord).toBe(38);
    expect(service.held).toBe(0);
  });

  test.each(['{', '[]', 'null', '"text"'])('a body of %s is refused', async (body) => {
    // Sent with fetch itself, because send would turn the text into JSON once more. Except for the
    // first, these are valid JSON, but none of them is an object with fields.
    const reply = await fetch(address + path, { method: 'POST', body, headers: { cookie } });
    expect(await reply.json()).toMatchObject(refused);
  });
});

test('the start command leaves its port when its shell is ended', async () => {
  const { port } = new URL(address);
  // Frees the port for the command while address keeps pointing to it, so post works unchanged.
  // The hook closes the service again afterwards.
  await service.close();
  const becomes = async (isUp: boolean) => {
    // Up to 150 tries with a pause of 200 ms come to about 30 seconds. While nobody listens post
    // rejects, which counts as down here; a reply of whatever kind counts as up.
    for (let tries = 0; tries < 150; tries++) {
      const reply = await post('/biz/version/get_latest_version').catch(() => undefined);
      if (!!reply === isUp) return true;
      await setTimeout(200);
    }
    return false;
  };
  const { PATH, HOME } = process.env;
  // The exit after the command keeps the shell alive as the parent; with a single command many
  // shells let it take their own place, and the kill would then hit the server directly. Detached
  // gives both a process group of their own.
  const shell = spawn(`"${process.execPath}" scripts/start.js --port ${port}; exit`, {
    cwd: join(__dirname, '..'),
    env: { PATH, HOME, CI: '1', EXPO_OFFLINE: '1', npm_lifecycle_event: 'start' } as unknown as NodeJS.ProcessEnv,
    stdio: 'ignore',
    shell: true,
    detached: true,
  });
  expect(await becomes(true)).toBe(true);
  // Signals the shell alone, so the command has to notice by itself that its shell is gone and
  // free the port.
  shell.kill();
  const isFree = await becomes(false);
  // A negative id means the whole group. A server that did not stop is ended here before the test
  // fails, so that it does not keep the port beyond the run.
  if (!isFree) process.kill(-shell.pid!, 'SIGKILL');
  expect(isFree).toBe(true);
});
