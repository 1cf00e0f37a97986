// Measures the exported web app beside an empty page built the same way; then, as on a slow phone, how soon a login leads
// to the workbench's first tiles and to all, and how smoothly a long list scrolls.
const { execFileSync } = require('node:child_process');
const { cpSync, mkdirSync, rmSync, writeFileSync } = require('node:fs');
const { join } = require('node:path');
const { chromium } = require('playwright-core');
require('tsx/cjs');
const { findBrowser } = require('./browser');
const { staff } = require('../service/organisation/tables');
const { samplePassword } = require('../service/account/samples/accounts');
const { brickPlant } = require('../service/organisation/samples/tenants');
const { createService } = require('../service/server');

const RUNS = 15;
const MANY_STAFF = 1500;
const SLOWED = 4;
const root = join(__dirname, '..');
const bench = join(root, '.bench');

/** Exports the app that `write` puts into a folder of its own, and gives the folder of the result. */
function build(name, write) {
  const folder = join(bench, name);
  mkdirSync(folder, { recursive: true });
  cpSync(join(root, 'app.json'), join(folder, 'app.json'));
  cpSync(join(root, 'src'), join(folder, 'src'), { recursive: true });
  cpSync(join(root, 'settings.json'), join(folder, 'settings.json'));
  writeFileSync(join(folder, 'package.json'), JSON.stringify({ name, main: 'src/app/index.ts' }));
  writeFileSync(
    join(folder, 'metro.config.js'),
    `const config = require('expo/metro-config').getDefaultConfig(__dirname);
    config.watchFolders = [${JSON.stringify(root)}];
    const ours = require(${JSON.stringify(join(root, 'metro.config.js'))});
    config.resolver.resolveRequest = ours.resolver.resolveRequest;
    config.transformer.getTransformOptions = ours.transformer.getTransformOptions;
    module.exports = config;`,
  );
  write(folder);
  const env = { ...process.env, CI: '1', NODE_ENV: 'production', EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' };
  const expo = require.resolve('expo/bin/cli');
  execFileSync(process.execPath, [expo, 'export', '-p', 'web'], {
    cwd: folder,
    env,
    stdio: ['ignore', 'ignore', 'inherit'],
  });
  return join(folder, 'dist');
}

function writeEmptyPage(folder) {
  writeFileSync(
    join(folder, 'src/app/index.ts'),
    `import { registerRootComponent } from 'expo';
    import { createElement } from 'react';
    import { Text } from 'react-native';
    registerRootComponent(() => createElement(Text, null, 'empty'));`,
  );
}

/** The time at which a page first holds `count` elements with a text, on the page's own clock. */
const shown = async (page, text, count = 1) => {
  const time = await page.waitForFunction(
    ([wanted, least]) => {
      const found = document.evaluate(
        `count(//*[text()="${wanted}" or @placeholder="${wanted}"])`,
        document,
        null,
        1,
        null,
      );
      return found.numberValue >= least && performance.now();
    },
    [text, count],
    { polling: 'raf' },
  );
  return time.jsonValue();
};

const replied = (page, path) =>
  page.evaluate(
    (name) => performance.getEntriesByType('resource').findLast((entry) => entry.name.endsWith(name)).responseEnd,
    path,
  );

/** Logs in, and gives the time of the tap on the page's clock. */
async function signIn(page) {
  await page.getByText('同意并继续').click();
  await page.getByPlaceholder('请输入用户名').fill('brick');
  await page.getByPlaceholder('请输入密码').fill(samplePassword);
  const tap = page.evaluate(
    () =>
      new Promise((done) =>
        window.addEventListener('click', ({ timeStamp }) => done(timeStamp), { capture: true, once: true }),
      ),
  );
  await page.getByText('登  录').click();
  return tap;
}

/** Slows the page's own work as a cheap phone would; gives the session that can do more to the page. */
async function slow(page) {
  const devtools = await page.context().newCDPSession(page);
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: SLOWED });
  return devtools;
}

const phone = { viewport: { width: 390, height: 844 } };

async function measure(browser, address, isEmpty) {
  const context = await browser.newContext(phone);
  const page = await context.newPage();
  await page.goto(address, { waitUntil: 'commit' });
  if (isEmpty) {
    const start = await shown(page, 'empty');
    await context.close();
    return { start };
  }
  const start = await shown(page, '请输入用户名');
  const devtools = await slow(page);
  const tap = await signIn(page);
  const [first, all] = await Promise.all([shown(page, '数字化管理'), shown(page, '个人设置')]);
  await devtools.detach(); // from here on at full speed
  await page.getByText('员工管理').click();
  const list = (await shown(page, '编辑', 15)) - (await replied(page, '/biz/portal/staff/list'));
  await context.close();
  return { start, 'first tiles': first - tap, 'all tiles': all - tap, list };
}

/** The time that 95 of 100 frames stay below while many staff are scrolled through, page after page. */
async function measureScrolling(browser, web) {
  const service = createService({ web });
  const own = service.db.rows(staff).filter(({ tenantId }) => tenantId === brickPlant);
  for (let i = own.length; i < MANY_STAFF; i++) service.db.add(staff, brickPlant, own[i % own.length]);
  const page = await browser.newPage(phone);
  await page.goto(await service.listen());
  await signIn(page);
  await page.getByText('员工管理').click();
  await shown(page, '编辑', 15);

  const devtools = await slow(page);
  await page.evaluate(() => {
    window.frameTimes = [];
    let last = performance.now();
    const note = (now) => {
      window.frameTimes.push(now - last);
      last = now;
      requestAnimationFrame(note);
    };
    requestAnimationFrame(note);
  });
  const fling = { x: 200, y: 600, yDistance: -4500, speed: 9000, preventFling: false, gestureSourceType: 'mouse' };
  while (!(await page.getByText('已经是最后一页了').count()))
    await devtools.send('Input.synthesizeScrollGesture', fling);
  const times = await page.evaluate(() => window.frameTimes);
  await page.close();
  await service.close();
  return times.sort((one, other) => one - other)[Math.floor(times.length * 0.95)];
}

const median = (values) => values.sort((one, other) => one - other)[Math.floor(values.length / 2)];

async function run() {
  rmSync(bench, { recursive: true, force: true });
  const apps = {
    'empty page': build('empty', writeEmptyPage),
    'the app': build('app', () => {}),
  };
  const browser = await chromium.launch({ executablePath: findBrowser() });
  const times = Object.fromEntries(Object.keys(apps).map((name) => [name, []]));
  // In turn, so that a slow moment of the machine meets all of them.
  for (let i = 0; i <= RUNS; i++) {
    for (const [name, web] of Object.entries(apps)) {
      const service = createService({ web });
      const result = await measure(browser, await service.listen(), name === 'empty page');
      if (i > 0) times[name].push(result); // the first round warms up
      await service.close();
    }
  }
  const scrolling = Math.round(await measureScrolling(browser, apps['the app']));
  await browser.close();
  rmSync(bench, { recursive: true, force: true });

  const row = (results) =>
    Object.fromEntries(Object.keys(results[0]).map((key) => [key, Math.round(median(results.map((one) => one[key])))]));
  const table = Object.fromEntries(Object.entries(times).map(([name, results]) => [name, row(results)]));
  table['the app'].scrolling = scrolling;
  console.log('Milliseconds, medians: to a usable start, from the login to its tiles, from the reply to 15 cards.');
  console.log(`Scrolling: the 95th percentile of frame times over ${MANY_STAFF} staff.`);
  console.log(`Tiles and scrolling are slowed ${SLOWED} times.`);
  console.table(table);
}

run();
