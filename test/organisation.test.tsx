/*
 * Works through the management screens as a signed-in user would: staff, organisations, roles,
 * tenants, shifts, departments and settings. A test signs in, presses labels and types into inputs
 * found by their hints, then compares the texts on the screen, the bodies of the requests that
 * went out and the rows in the service's tables. Those rows are live objects shared with the
 * service, so a test can change one to set a scene, or keep one and read it again after a save.
 * Within a test each step builds on the screen that the last one left, so their order matters.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { addAccount } from '../service/account/accounts';
import { samplePassword } from '../service/account/samples/accounts';
import { accounts } from '../service/account/tables';
import { membersOf } from '../service/core/links';
import { menusOf } from '../service/menus';
import { brickPlant, hospital, partner } from '../service/organisation/samples/tenants';
import {
  crews,
  enterprises,
  grants,
  holders,
  orgs,
  producers,
  staff,
  tenants,
  workshops,
} from '../service/organisation/tables';
import { constants, type RouteName } from '../src/common';
import {
  alertText,
  answer,
  late,
  open,
  post,
  press,
  requests,
  scrollToEnd,
  sent,
  service,
  shown,
  signIn,
  texts,
  type,
  valueOf,
} from './harness';

/**
 * The empty userNbr is what makes a job holder without a phone further down. Each use adds a
 * userCode of its own.
 */
const nobody = { userName: '路人', userNbr: '', roleId: 3 };

/**
 * Requests whose path ends in /add or /modify, oldest first. Where this is empty, the form itself
 * stopped the save before anything was sent; a path such as role_add_menu isn't counted.
 */
const saved = () => requests.filter(({ call }) => /\/(add|modify)$/.test(call));

describe('staff', () => {
  /** The record that the list shows first. */
  const newest = () => service.db.rows(staff).findLast(({ tenantId }) => tenantId === brickPlant)!;

  beforeEach(async () => {
    await signIn('brick');
    await press('员工管理');
  });

  test('come in pages', async () => {
    // With pages of 15, the 38 records need two more loads: 15, 30, then 38. One scroll would
    // leave the last 8 out.
    expect(texts(/^员工姓名：/)).toHaveLength(15);
    await scrollToEnd();
    await scrollToEnd();
    expect(texts(/^员工姓名：/)).toHaveLength(38);
  });

  test('are added once name and sex are given', async () => {
    await press('新增');
    // The form names one missing field at a time, the name before the sex, so each save here gets
    // one step further.
    await press('保存');
    expect(shown('请填写员工姓名')).toBe(true);
    type('请输入员工姓名', '苗小禾');
    await press('保存');
    expect(shown('请选择员工性别')).toBe(true);
    expect(saved()).toEqual([]);
    await press('女');
    await press('保存');
    // The chip 女 travels as the code L, and the empty staffId marks a new record. The phone is
    // optional: it is sent empty and listed as 无.
    expect(saved()[0].body).toEqual({ staffId: '', staffName: '苗小禾', staffSex: 'L', staffTel: '' });
    expect(shown('保存完成')).toBe(true);
    expect([texts(/^员工姓名：/)[0], texts(/^员工性别：/)[0], texts(/^联系电话：/)[0]]).toEqual([
      '员工姓名：苗小禾',
      '员工性别：女',
      '联系电话：无',
    ]);
  });

  test('are changed', async () => {
    // Changes the stored row itself before the form loads it. X fits neither chip, so the form
    // opens without a choice and the save must ask for one instead of sending X back.
    Object.assign(newest(), { staffName: '旧名', staffSex: 'X' });
    await press('编辑');
    expect(shown('编辑员工')).toBe(true);
    expect(valueOf('请输入员工姓名')).toBe('旧名');
    await press('保存');
    expect(shown('请选择员工性别')).toBe(true);
    await press('男');
    type('请输入联系电话', '007');
    await press('保存');
    expect(newest()).toMatchObject({ staffName: '旧名', staffSex: 'M', staffTel: '007' });
  });

  test('are deleted after the question', async () => {
    // Read before the deletion, because newest() finds another record afterwards.
    const { staffId, staffName } = newest();
    await press('删除');
    expect(alertText()).toBe('确认 您确定要删除该员工吗？');
    await answer('取消');
    expect(shown('点击了取消')).toBe(true);
    expect(shown(`员工姓名：${staffName}`)).toBe(true);
    // Answers the same question again without a second press on 删除; 取消 above had sent no deletion,
    // as the name was still listed.
    await answer('确定');
    expect(requests.find(({ call }) => call === 'DELETE /biz/portal/staff/delete')!.body).toEqual({ staffId });
    expect(shown('删除完成')).toBe(true);
    expect(shown(`员工姓名：${staffName}`)).toBe(false);
  });
});

test('organisations show their name for a missing short one, and refuse a name twice', async () => {
  await signIn('admin');
  await press('组织管理');
  await press('新增');
  await press('保存');
  expect(shown('请填写组织名称')).toBe(true);
  type('请输入组织名称', service.db.rows(orgs)[0].orgName);
  await press('保存');
  expect(shown('该组织名称已存在')).toBe(true);
  type('请输入组织名称', '临川陶瓷行会');
  await press('保存');
  // Index 1, because the duplicate name was sent as well: the service refuses that one, while a
  // missing name never leaves the form. The short name goes out empty, and the list puts the full
  // name in its place.
  expect(saved()[1].body).toEqual({ orgId: '', orgName: '临川陶瓷行会', orgAbbreviation: '', orgSort: 0 });
  expect(texts(/^(组织名称|组织简称|排序)：/).slice(0, 3)).toEqual([
    '组织名称：临川陶瓷行会',
    '组织简称：临川陶瓷行会',
    '排序：0',
  ]);
});

describe('roles', () => {
  const sales = 6;

  test('a new role, its menus and its first user', async () => {
    await signIn('brick');
    await press('角色管理');
    expect(shown('角色名称：工厂管理员')).toBe(false); // nobody sees their own
    await press('新增');
    await press('保存');
    expect(shown('请输入角色名称')).toBe(true);
    type('请输入角色名称', '统计员');
    await press('青岭窑炉');
    // The index picks among elements with the same label, and a negative one counts from the end.
    await press('员工管理', -1);
    await press('保存');
    expect(texts(/^(角色名称|所属公司|主页面)：/).slice(0, 3)).toEqual([
      '角色名称：统计员',
      '所属公司：青岭窑炉',
      '主页面：员工管理',
    ]);

    await press('菜单');
    expect(shown('【统计员】菜单管理')).toBe(true);
    await press('新增');
    await press('工作台');
    await press('个人中心');
    await press('保存');
    // The tabs were granted first; now the tiles below them are chosen on their own screen.
    await press('子菜单');
    await press('员工管理', -1);
    await press('登出', -1);
    await press('保存');
    await press('返回');

    await press('员工');
    await press('新增');
    type('请输入员工姓名', '柳如眉');
    type('请输入联系电话', '13977776666');
    await press('保存');
    expect(shown('联系电话：13977776666')).toBe(true);

    // The first user's screens must be gone before another signs in, or their texts would be found
    // as well.
    screen.unmount();
    // The phone number given to the new person is also the user name, with the samples' password
    // until it is changed.
    await signIn('13977776666');
    type('请输入当前密码', samplePassword);
    type('请输入新密码', 'mine');
    type('请输入确认密码', 'mine');
    await press('修改密码', -1);
    await answer('确定');
    screen.unmount();
    await signIn('13977776666', 'mine');
    expect(shown(/^员工姓名：/)).toBe(true); // the role's first screen
    await press('返回');
    // The sections 系统设置 and 个人设置 were never picked, but come along with the tiles 员工管理 and 登出. The
    // last two names were not granted, so the filter drops them.
    expect(['系统设置', '员工管理', '个人设置', '登出', '部门管理', '个人信息'].filter(shown)).toEqual([
      '系统设置',
      '员工管理',
      '个人设置',
      '登出',
    ]);
  });

  test('a section comes with its first tile and goes with its last', async () => {
    await signIn('brick');
    await open('RoleMenuAdd', { roleId: sales, menuParentId: 1 });
    // 客户管理 is also the name of one of this role's tabs, so the last entry is taken here, as the
    // presses below take the last label.
    const idOf = (name: string) => menusOf(['refractory']).findLast(({ menuName }) => menuName === name)!;
    const { menuId: customers, menuParentId: section } = idOf('客户管理');
    // The role holds this tile already, so the press takes it away. It is the last of its section,
    // which must go too, while 外协进度 brings in a section of its own.
    await press('客户管理', -1);
    expect(shown('点击了客户管理')).toBe(true);
    await press('外协进度', -1);
    await press('保存');
    // The form sends what is chosen now together with what it had loaded, so a removal shows as an
    // id that stands in the old list alone.
    const { menuIdList, oldMenuIdList } = sent('POST /biz/role/role_add_menu')[0];
    expect([customers, section].filter((id) => menuIdList.includes(id))).toEqual([]);
    expect(oldMenuIdList).toEqual(expect.arrayContaining([customers, section]));
    const held = membersOf(service.db, grants, sales);
    const { menuId, menuParentId } = idOf('外协进度');
    expect([customers, section, menuId, menuParentId].map((id) => held.includes(id))).toEqual([
      false,
      false,
      true,
      true,
    ]);
  });

  test('a tab is taken away with all below it', async () => {
    await signIn('brick');
    await open('RoleMenuList', { roleId: sales, roleName: '销售员', menuParentId: 0 });
    await press('删除');
    expect(alertText()).toBe('确认 您确定要删除【工作台】菜单吗？');
    await answer('确定');
    expect(texts(/^菜单名称：/)).toEqual(
      ['客户管理', '合同管理', '订单管理', '日报查询', '成果圈', '个人中心'].map((name) => `菜单名称：${name}`),
    );
    // Exactly as many grants as tabs are left in the list above. Tiles left behind under the
    // deleted tab wouldn't show in that list, but would raise this number.
    expect(membersOf(service.db, grants, sales)).toHaveLength(6);
  });

  test('accounts are found by name or phone, and changed', async () => {
    await signIn('brick');
    await open('RoleUserList', { roleId: sales, roleName: '销售员' });
    type('员工姓名或联系电话', '没有');
    await press('搜索');
    expect(shown('暂无数据')).toBe(true);
    type('员工姓名或联系电话', '桂芳');
    await press('搜索');
    await press('编辑');
    expect(shown('编辑员工')).toBe(true);
    // This is the user name of another account. A phone number serves for signing in, so it must
    // not equal any such name.
    type('请输入联系电话', 'brick');
    await press('保存');
    expect(shown('该手机号已被其他账号使用')).toBe(true);
    type('请输入联系电话', '');
    await press('保存');
    expect(shown('请输入员手机号')).toBe(true);
  });
});

describe('tenants', () => {
  beforeEach(async () => {
    await signIn('admin');
    await press('租户管理', -1);
  });

  const value = (placeholder: string) => screen.getByPlaceholderText(placeholder).props.value;

  test('one is added with its administrator, who gets the menus of the samples’ administrators', async () => {
    await press('新增');
    expect(shown('添加租户')).toBe(true);
    expect(value('请输入密码')).toBe(samplePassword);
    type('请输入租户名称', '远山砖业有限公司');
    type('请输入租户简称', '远山砖业公司啊');
    type('请输入联系人', '陆青山');
    type('请输入联系电话', '13911112222');
    // Typing the phone fills in the user name too.
    expect(value('请输入用户名')).toBe('13911112222');
    await press('保存');
    expect(shown('租户简称不可超过6位')).toBe(true);
    // The first short name had seven characters, one more than allowed; this one has four.
    type('请输入租户简称', '远山砖业');
    await press('保存');
    expect(shown('请选择平台菜单')).toBe(true);
    // Pressed here and again two lines below, so it is switched on and off, and only M for 耐材行业
    // remains in menuTypes.
    await press('后勤运营');
    await press('耐材行业');
    await press('后勤运营');
    await press('请选择所属组织');
    await press('确认');
    await press('保存');
    const tenant = service.db.rows(tenants).at(-1)!;
    expect(tenant).toMatchObject({
      menuTypes: 'M',
      mobileStyleHeadBackgroundColor: '#CB4139',
      orgId: expect.any(Number),
    });
    // The password belongs to the account. Searching the whole row as text catches it under
    // whatever field name it might have been stored.
    expect(JSON.stringify(tenant)).not.toContain(samplePassword);

    // Goes from the user to their role and from there to its menus, because menus are granted to
    // roles, not to people.
    const menusBy = (userId: number) => membersOf(service.db, grants, service.db.find(accounts, userId)!.roleId);
    expect(menusBy(tenant.userId)).toEqual(menusBy(service.db.find(tenants, partner)!.userId));
    screen.unmount();
    await signIn('13911112222');
    expect(shown('首次登录，请先修改密码')).toBe(true);
  });

  test('an edit keeps the password unless another is typed', async () => {
    const admin = service.db.rows(accounts).find(({ userCode }) => userCode === 'partner')!;
    // admin is the live row and changes with a save, while this string keeps the old value for
    // comparison.
    const before = admin.password;
    // The partner is second in the list but fifth in the table, hence index 1 here and 4 below.
    await press('编辑', 1);
    expect(value('请输入密码')).toBe('********');
    await press('数字化管理');
    await press('保存');
    expect(service.db.rows(tenants)[4].menuTypes).toBe('M,D');
    await press('编辑', 1);
    // M is switched off and D stays. The role must keep the menus that need no type and lose those
    // of the brick industry.
    await press('耐材行业');
    await press('保存');
    const held = membersOf(service.db, grants, admin.roleId);
    expect(held).toContain(menusOf([])[0].menuId);
    expect(held).not.toContain(menusOf(['refractory']).find(({ menuUrl }) => menuUrl === 'KilnCarMgrList')!.menuId);
    // Two saves went through with the asterisks in the field, and neither took them for a new
    // password.
    expect(admin.password).toBe(before);
    await press('编辑', 1);
    // What is typed must not follow the asterisks.
    fireEvent(screen.getByPlaceholderText('请输入密码'), 'focus');
    expect(value('请输入密码')).toBe('');
    // Leaving the field empty brings the asterisks back, so merely visiting it still means that
    // the password is kept.
    fireEvent(screen.getByPlaceholderText('请输入密码'), 'blur');
    expect(value('请输入密码')).toBe('********');
    type('请输入密码', 'other');
    type('请输入联系电话', '13911113333');
    await press('保存');
    expect(admin.password).not.toBe(before);
    expect(admin).toMatchObject({ userCode: '13911113333', userNbr: '13911113333' });
  });

  test('an administrator who has left is replaced by one with the same role', async () => {
    const left = service.db.rows(accounts).find(({ userCode }) => userCode === 'partner')!;
    // The tenant's userId now leads to no account. The removed object can still be read here for
    // its roleId.
    service.db.remove(accounts, left);
    await press('编辑', 1);
    type('请输入用户名', 'partner-2');
    await press('数字化管理');
    await press('保存');
    // The tenant must point to the new account, which takes over the old role; the menus added in
    // the same save go to that role.
    expect(service.db.find(accounts, service.db.find(tenants, partner)!.userId)).toMatchObject({
      userCode: 'partner-2',
      roleId: left.roleId,
    });
    const reports = menusOf(['digital']).find(({ menuName }) => menuName === '写日报')!;
    expect(membersOf(service.db, grants, left.roleId)).toContain(reports.menuId);
  });

  test('their workshops, companies and outsourcing units are kept from their rows', async () => {
    await press('企业管理', 1);
    await press('新增');
    type('请输入企业名称', '北辰二厂');
    await press('保存');
    // The row belongs to the tenant whose line was pressed, not to the administrator who is signed
    // in. The missing short name is stored as the full name here, not left empty.
    expect(service.db.rows(enterprises).at(-1)).toMatchObject({
      tenantId: partner,
      enterpriseAbbreviation: '北辰二厂',
    });
    await press('返回');
    await press('车间管理', 1);
    await press('编辑', -1);
    type('请输入车间名称', '北辰三车间');
    await press('保存');
    expect(service.db.rows(workshops).at(-1)).toMatchObject({ tenantId: partner, productionLineName: '北辰三车间' });
    await press('返回');

    await press('外协单位', -2);
    await press('北辰窑业');
    await press('松湖医院');
    await press('保存');
    // One unit was switched off and the hospital switched on; 6 was there before and stays
    // untouched.
    expect(membersOf(service.db, producers, brickPlant)).toEqual([6, hospital]);
  });
});

describe('shifts', () => {
  beforeEach(async () => {
    await signIn('brick');
    await press('班次管理');
  });

  test('begin in the own workshop, and stay where they were made', async () => {
    await press('新增');
    type('请输入班次名称', '夜班');
    await press('保存');
    // Workshop 2 and type A were not chosen in the form: they are what it starts with for this
    // user.
    expect(sent('POST /biz/working/shift/add')[0]).toEqual({
      shiftId: '',
      shiftName: '夜班',
      shiftSort: 0,
      productionLineId: 2,
      shiftType: 'A',
    });
    await press('编辑', -1);
    // Another workshop can be pressed in an edit but doesn't count: the request still says 2,
    // whereas the type does change to C.
    await press('一车间');
    await press('装窑部');
    await press('保存');
    expect(sent('POST /biz/working/shift/modify')[0]).toMatchObject({ productionLineId: 2, shiftType: 'C' });
  });

  test('keep the workshop and type that the list told, whatever the record says', async () => {
    // The record comes without workshop and type, so both can only be taken from the parameters
    // that the list hands over.
    service.interfere('/biz/working/shift/get', { code: 200, message: '', data: { shiftName: '早班', shiftSort: 1 } });
    await open('WorkingShiftMgrAdd', { shiftId: 1, productionLineId: 1, shiftType: 'C' });
    await press('保存');
    expect(sent('POST /biz/working/shift/modify')[0]).toMatchObject({ productionLineId: 1, shiftType: 'C' });
  });

  test('an own workshop that is gone is never chosen', async () => {
    // No workshop has this id, so the form must fall back to one that exists, here 1.
    constants.loginUser!.spUserExtDTO!.productionLineId = 99;
    await press('新增');
    type('请输入班次名称', '夜班');
    await press('保存');
    expect(sent('POST /biz/working/shift/add')[0].productionLineId).toBe(1);
  });

  test('get their staff from chips', async () => {
    await press('排班');
    await press('周建国');
    await press('李秀兰');
    // The second press undoes the first on the same person, so the crew grows by one id, 3.
    await press('周建国');
    await press('保存');
    expect(sent('POST /biz/working/shift/staff/add')).toEqual([
      { shiftId: 1, staffIdList: [7, 6, 5, 4, 3], oldStaffIdList: [7, 6, 5, 4] },
    ]);
    expect(membersOf(service.db, crews, 1)).toEqual([4, 5, 6, 7, 3]);
    // Somebody else had opened the crew before, and chooses the same.
    await post('/biz/working/shift/staff/add', { shiftId: 1, staffIdList: [3], oldStaffIdList: [] });
    // 3 is missing from the old list that was sent, so comparing the two lists alone would add it
    // twice. The others stay, since a removal needs an id in the old list.
    expect(membersOf(service.db, crews, 1)).toEqual([4, 5, 6, 7, 3]);
  });
});

describe('departments', () => {
  beforeEach(async () => {
    await signIn('brick');
    await press('部门管理');
  });

  test('hold jobs, which people hold', async () => {
    await press('新增');
    type('请输入部门名称', '仓储部');
    await press('保存');
    expect(sent('POST /biz/department/add')[0]).toMatchObject({ departmentSort: 0, parentDepartmentId: null });

    await press('职位');
    await press('新增');
    type('请输入职位名称', '仓管员');
    await press('保存');
    expect(shown('请输入职位个数')).toBe(true);
    type('请输入职位个数', '2');
    // Confirming a wheel without turning it takes the value it stands on, here weight 1.
    await press('请选择职位权重');
    await press('确认');
    await press('保存');
    expect(texts(/^职位权重：/)).toEqual(['职位权重：1']);

    await press('人员');
    await press('新增');
    await press('员工姓名：钱桂芳');
    await press('员工姓名：孙立军');
    await press('保存');
    expect(texts(/^员工姓名：/)).toEqual(['员工姓名：孙立军', '员工姓名：钱桂芳']);
    // The list shows the latest holder first, so this press ends the job of the one added last.
    await press('离岗');
    expect(alertText()).toBe('确认 确定该员工离岗吗？');
    await answer('确定');
    expect(texts(/^员工姓名：/)).toEqual(['员工姓名：钱桂芳']);
    // Two steps back, from the people over the jobs to the departments.
    await press('返回');
    await press('返回');
    await press('删除');
    await answer('确定');
    expect(shown('该部门下还有职位，不能删除')).toBe(true);
  });

  test('a holder without a phone has an empty line for it', async () => {
    const { userId } = addAccount(service.db, brickPlant, { ...nobody, userCode: 'u' }, 'x');
    service.db.add(holders, brickPlant, { ownerId: 3, memberId: userId });
    await open('JobStaffMgrList', { jobId: 3, jobName: '烧成班长', jobAmount: 1 });
    // The staff list writes 无 for a missing phone; this list leaves the place blank.
    expect(texts(/^联系电话：/)[0]).toBe('联系电话：');
  });

  test('the marks of a search are those that a save would send', async () => {
    for (let i = 0; i < 20; i++) addAccount(service.db, brickPlant, { ...nobody, userCode: `u${i}` }, 'x');
    const last = service.db.rows(accounts).at(-1)!.userId;
    service.db.add(holders, brickPlant, { ownerId: 3, memberId: last });
    const release = late('/biz/job/user/tenant_staff');
    await open('JobStaffMgrAdd', { jobId: 3, jobName: '烧成班长', jobAmount: 1 });
    // The answer about who holds the job is still held back, so this press must not count.
    // Otherwise the next one would merely undo it.
    await press('员工姓名：孙立军');
    expect(shown('正在加载，请稍候')).toBe(true);
    await release();
    await press('员工姓名：孙立军');
    type('姓名或电话', '孙');
    await press('搜索');
    // getByRole fails unless exactly one box matches. The person found still holds the job in the
    // service, but the mark removed before the search must stay removed.
    expect(screen.getByRole('checkbox', { checked: false })).toBeTruthy();
    await press('保存');
    // The other holder isn't among the search results, yet must be sent again; if it were missing,
    // the save would end that job too.
    expect(sent('POST /biz/job/user/add')[0]).toEqual({
      jobId: 3,
      selStaffIdList: [last],
      oldSelStaffIdList: [7, last],
    });
  });
});

// Each record lacks one number that its form requires. The form must ask for it rather than send a
// save without it.
test.each<[RouteName, object, path: string, record: object, question: string]>([
  ['JobMgrAdd', { jobId: 1 }, '/biz/job/get', { jobName: '厂长', powerLevel: '1' }, '请输入职位个数'],
  [
    'TenantAdd',
    { operateTenantId: 5 },
    '/biz/tenant/get',
    { tenantName: '远山砖业', tenantContact: '陆青山', tenantTel: '1', userCode: '1', userPwd: '*' },
    '请输入按钮时效',
  ],
])('%s asks for the number that a record lacks', async (form, params, path, record, question) => {
  await signIn('admin');
  service.interfere(path, { code: 200, message: '', data: record });
  await open(form, params as never);
  await press('保存');
  expect(shown(question)).toBe(true);
  expect(saved()).toEqual([]);
});

test('a setting is a text or a picture, under a name that the server knows', async () => {
  await signIn('college');
  await press('系统配置');
  await press('新增');
  await press('保存');
  expect(shown('请选择配置类型')).toBe(true);
  // Spoils one answer only. The type comes with the lookup of the name, so it stays unset and the
  // save asks for it again; the second confirmation below gets a proper answer.
  service.interfere('/biz/tenant/config/paramCodeByName', { code: 500, message: '' });
  await press('请选择配置名称');
  await press('确认');
  await press('保存');
  expect(shown('请选择配置类型')).toBe(true);
  await press('请选择配置名称');
  await press('确认');
  type('请输入配置的值', '每人 100 元');
  await press('保存');
  expect(shown('该配置已存在，请直接编辑')).toBe(true);
  await press('返回');
  await press('编辑');
  type('请输入配置的值', '每人 100 元');
  await press('保存');
  expect(shown('更新完成')).toBe(true);
  expect(shown('每人 100 元')).toBe(true);
});
