/*
 * Tries the exported app in a real browser, for what depends on layout, touch, scrolling, history
 * and files. Each test starts from the harness's fresh page, past the question for consent, and
 * with a service of its own, whose tables it may read or change directly. Many end by checking
 * that the page reported no errors.
 */
import { join } from 'node:path';
import { roles, staff } from '../../service/organisation/tables';
import { drag, errors, find, page, press, pressIcon, service, shows, signIn, type } from './harness';

/**
 * The filter makes a new array but keeps the row objects, so changing a row found here changes the
 * service's data.
 */
const brickStaff = () => service.db.rows(staff).filter(({ tenantId }) => tenantId === 2);

/** Counts the pages of staff that are asked for from now on. */
function countLists() {
  // Requests are counted as they go out, whether or not they succeed. The caller gets a function
  // instead of a number, because the count goes on growing after this returns.
  let asked = 0;
  page.on('request', (request) => {
    if (request.url().endsWith('/biz/portal/staff/list')) asked++;
  });
  return () => asked;
}

test('staff are added, deleted after a question, and reloaded by a pull', async () => {
  await signIn('brick');
  await press('员工管理');
  await pressIcon('新增');
  await type('请输入员工姓名', '苗小禾');
  await press('女');
  await press('保存');
  await shows('保存完成');
  await shows('员工姓名：苗小禾');

  await press('删除');
  expect(await page.getByRole('alertdialog').innerText()).toBe('确认\n您确定要删除该员工吗？\n取消\n确定');
  await press('确定');
  await shows('删除完成');
  expect(brickStaff()).toHaveLength(38);

  // The name is changed behind the page's back, so it can appear only if the pull really loads the
  // list again.
  brickStaff().at(-1)!.staffName = '改名';
  await drag({ x: 200, y: 100 }, { x: 0, y: 200 });
  await shows('员工姓名：改名');
  expect(errors).toEqual([]);
});

test('a list goes on at its end', async () => {
  await signIn('brick');
  await press('员工管理');
  // New staff come first in the list and last in the table, so the first row marks the end of the
  // list. Scrolling until it appears forces every page to load.
  const oldest = `员工姓名：${brickStaff()[0].staffName}`;
  await page.mouse.move(200, 400);
  while (!(await find(oldest).count())) await page.mouse.wheel(0, 3000);
  // A reload shortens the list above its place; it goes on by itself.
  await find('删除').nth(-3).click(); // the two below have points
  await press('确定');
  await shows('删除完成');
  // No wheel is turned after the deletion; the list must get back to 30 entries by itself.
  await page.waitForFunction(() => document.body.innerText.match(/员工姓名：/g)!.length >= 30);
  expect(errors).toEqual([]);
});

test('a list that failed says so, and asks again on a tap', async () => {
  await signIn('brick');
  const asked = countLists();
  service.interfere('/biz/portal/staff/list', { code: 500, message: '' });
  await press('员工管理');
  await shows('加载失败，点击重试');
  // Leaves time for an unwanted automatic retry, which would raise the count to 2.
  await page.waitForTimeout(300);
  expect(asked()).toBe(1);
  await press('加载失败，点击重试');
  await shows('删除');
  expect(asked()).toBe(2);
});

test('a next page that failed isn’t asked for again by every scroll', async () => {
  await signIn('brick');
  const asked = countLists();
  await press('员工管理');
  await shows('删除');
  // Set once the first page is there, so that the failure hits the second. The small scrolls
  // afterwards stay near the end of the list, and the count must remain at 2: one page loaded, one
  // failed.
  service.interfere('/biz/portal/staff/list', { code: 500, message: '' });
  await page.mouse.move(200, 400);
  await page.mouse.wheel(0, 3000);
  await shows('加载失败，点击重试');
  for (const by of [-200, 200, -200, 200]) {
    await page.mouse.wheel(0, by);
    await page.waitForTimeout(150);
  }
  expect(asked()).toBe(2);
});

test('a phone browser of 2021 gets along', async () => {
  // The script runs before the page's own, but only from the next load on, hence the reload. With
  // these newer functions gone, the app has to bring its own or do without.
  await page.addInitScript(() => {
    const later = ['at', 'findLast', 'findLastIndex', 'toReversed', 'toSorted'];
    for (const name of later) Reflect.deleteProperty(Array.prototype, name);
    Reflect.deleteProperty(Object, 'hasOwn');
  });
  await page.reload();
  await signIn('brick');
  await press('员工管理');
  await pressIcon('新增');
  await pressIcon('返回');
  await press('个人中心');
  await press('工作台');
  await shows('编辑');
  expect(errors).toEqual([]);
});

test('a double tap opens one form and stays there', async () => {
  await signIn('brick');
  await press('员工管理');
  await page.getByRole('button', { name: '新增' }).filter({ visible: true }).dblclick();
  await shows('新增员工');
  await page.waitForTimeout(300);
  expect(await find('新增员工').count()).toBe(1);
});

test('the back button closes one thing at a time', async () => {
  await signIn('brick');
  await press('员工管理');
  await press('删除');
  // Going back must leave the question standing. Only after it is answered does another step back
  // leave the list.
  await page.goBack();
  await shows('确认');
  await press('取消');
  await page.goBack();
  await shows('工作台');
  await press('个人中心');
  await shows('帮助中心');
  expect(await find('员工管理').count()).toBe(0);
  expect(errors).toEqual([]);
});

test('the back button leaves the app from the workbench, not to the login', async () => {
  await signIn('brick');
  await press('员工管理');
  await shows('编辑');
  await page.goBack();
  await shows('系统设置');
  await page.goBack();
  // A new page starts at about:blank, so getting there in one step from the workbench shows that
  // no login screen was left in the history.
  await page.waitForURL('about:blank');
  expect(errors).toEqual([]);
});

test('a picture becomes the photo', async () => {
  await signIn('brick');
  await press('个人信息');
  // The wait begins before the click, or the event could pass unnoticed. It is awaited only
  // afterwards, since awaiting it here would block the click that causes it.
  const chooser = page.waitForEvent('filechooser');
  await pressIcon('添加图片');
  await (await chooser).setFiles(join(__dirname, '../../src/assets/icon/logo.png'));
  await shows('成功上传');
  // The address alone would not prove much; the width is known only once the browser has loaded
  // and decoded the stored picture.
  await page.waitForFunction(() =>
    [...document.images].some((image) => /\/files\/.*png$/.test(image.src) && image.naturalWidth === 300),
  );
  expect(errors).toEqual([]);
});

test('pictures are swiped through, saved and closed', async () => {
  await signIn('brick');
  await press('合同管理');
  await pressIcon('新增');
  const chooser = page.waitForEvent('filechooser');
  await pressIcon('添加图片');
  const icons = join(__dirname, '../../src/assets/icon');
  await (await chooser).setFiles(['logo', 'success', 'customer'].map((name) => join(icons, `${name}.png`)));
  await pressIcon('查看图片');
  await shows('1/3');
  for (const [place, by] of [
    ['2/3', -200],
    ['3/3', -200],
    ['3/3', -200], // the last
    ['2/3', 200],
  ] as const) {
    // The start depends on the direction to keep the finger on the screen of 390: from 300 to 100
    // when going on, from 100 to 300 when going back.
    await drag({ x: by < 0 ? 300 : 100, y: 400 }, { x: by, y: 0 });
    await shows(place);
  }

  await page.mouse.move(200, 400);
  // The button is held until the menu appears, as a long press brings it up.
  await page.mouse.down();
  await shows('保存到本地');
  await page.mouse.up();
  const download = page.waitForEvent('download');
  await press('保存到本地');
  // A Map keeps the order of insertion, so index 1 is the second picture, the one on view at 2/3.
  const stored = [...service.db.pictures.keys()];
  expect((await download).suggestedFilename()).toBe(stored[1]);
  await page.touchscreen.tap(200, 400);
  await shows('附件');
  expect(await find('2/3').count()).toBe(0);
  expect(errors).toEqual([]);
});

test('lines that were added come into view', async () => {
  await signIn('store');
  await press('物资入库');
  await pressIcon('新增');
  await press('选择供货单位');
  await press('确定');
  await press('+ 入库明细');
  for (const amount of ['11', '12', '13']) {
    await press('选择物资');
    await press('确定');
    await type('请输入数量', amount);
    await press('新增');
    await page.waitForFunction((text) => {
      // An element's ancestors come before it in the document, so the last match is the innermost
      // one, the line itself. Its lower edge has to lie inside the window.
      const line = [...document.querySelectorAll('*')].findLast((one) => one.textContent === text);
      return line && line.getBoundingClientRect().bottom < innerHeight;
    }, `数量：${amount}`);
  }
  expect(errors).toEqual([]);
});

test('a tap on the lit tab leads back to its first screen', async () => {
  await signIn('brick');
  await press('员工管理');
  await pressIcon('新增');
  await press('个人中心');
  await press('工作台');
  await shows('新增员工');
  // Coming back from another tab kept the open form; this second tap, on the tab already lit, is
  // what clears it.
  await press('工作台');
  await shows('系统设置');
  expect(await find('新增员工').count()).toBe(0);
});

test('on a small phone four buttons share a line, and a long name leaves the end of its title', async () => {
  await page.setViewportSize({ width: 360, height: 740 });
  const role = service.db.rows(roles).find(({ roleName }) => roleName === '车间工人')!;
  role.roleName = '华东大区耐火材料销售与客户服务专员组长';
  await signIn('brick');
  await press('角色管理');
  const box = async (text: string) => (await find(text).first().boundingBox())!;
  await shows('员工');
  // Equal tops mean that the buttons didn't wrap onto a second line.
  expect((await box('编辑')).y).toBe((await box('员工')).y);
  await press('菜单');
  await shows('】菜单管理');
  const { x, width } = await box('】菜单管理');
  // The long name has to give way: the title ends at least 40 short of the window's 360, yet more
  // than 80 of the name stays visible.
  expect(x + width).toBeLessThan(320);
  expect((await box(`【${role.roleName}`)).width).toBeGreaterThan(80);
});

test('on a small phone a tab shows its whole name', async () => {
  await page.setViewportSize({ width: 360, height: 740 });
  await signIn('worker');
  await shows('烧结管理');
  const names = find('半成品管理');
  // Text wider than its box would be cut off. The name is on view in two places, and neither may
  // clip it.
  expect(await names.evaluateAll((all) => all.map((name) => name.scrollWidth > name.clientWidth))).toEqual([
    false,
    false,
  ]);
});

test('on a turned phone the question for consent keeps its answers in the window', async () => {
  await page.setViewportSize({ width: 667, height: 280 }); // less the browser's own bars
  // The consent given in the harness is kept in localStorage; without clearing it, the reload
  // would not ask again.
  await page.evaluate(() => localStorage.clear());
  await page.reload();
  await shows('不同意');
  const { y, height } = (await find('不同意').boundingBox())!;
  expect(y + height).toBeLessThan(280);
});

test('in a wide window tiles still stand three to a row', async () => {
  await page.setViewportSize({ width: 1400, height: 900 });
  await signIn('brick');
  await press('个人中心');
  const heights = ['个人信息', '修改密码', '登出', '意见反馈'].map(async (tile) => (await find(tile).boundingBox())!.y);
  const [first, second, third, fourth] = await Promise.all(heights);
  expect([second, third]).toEqual([first, first]);
  expect(fourth).toBeGreaterThan(first);
});
