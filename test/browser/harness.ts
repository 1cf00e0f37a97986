/*
 * Gives the browser tests their page, their service and the gestures to work with. One browser
 * serves a whole test file, while each test gets a new service and page, so that data and consent
 * don't carry over. The service hands out the app from dist, which must have been exported
 * beforehand. Page errors and console errors gather in errors for the tests to check.
 */
import { join } from 'node:path';
import { chromium, type Browser, type Page } from 'playwright-core';
import { findBrowser } from '../../scripts/browser';
import { samplePassword } from '../../service/account/samples/accounts';
import { createService } from '../../service/server';

// Runs the exported app in a real browser at phone size.

let browser: Browser;
export let page: Page;
export let service: ReturnType<typeof createService>;
/** What the page complained about. */
export let errors: string[];

beforeAll(async () => {
  browser = await chromium.launch({ executablePath: findBrowser() });
});
afterAll(() => browser.close());

beforeEach(async () => {
  errors = [];
  service = createService({ web: join(__dirname, '../../dist') });
  const address = await service.listen();
  // A page opened straight from the browser has its own storage, so the question for consent comes
  // up each time and is answered below.
  page = await browser.newPage({ viewport: { width: 390, height: 844 }, hasTouch: true });
  page.setDefaultTimeout(10_000);
  page.on('pageerror', (error) => errors.push(error.message));
  page.on('console', (message) => message.type() === 'error' && errors.push(message.text()));
  await page.goto(address);
  await press('同意并继续');
});

afterEach(async () => {
  await page.close();
  await service.close();
});

// Covered screens stay in the page, out of sight.
export const find = (text: string) => page.getByText(text, { exact: true }).filter({ visible: true });
export const press = (text: string) => find(text).first().click();
export const pressIcon = (name: string) =>
  page.getByRole('button', { name, exact: true }).filter({ visible: true }).first().click();
export const type = (placeholder: string, text: string) =>
  page.getByPlaceholder(placeholder).filter({ visible: true }).fill(text);
export const shows = (text: string) => find(text).first().waitFor();

/**
 * Returns after the click without waiting for the workbench; the next press or shows does the
 * waiting.
 */
export async function signIn(userCode: string) {
  await type('请输入用户名', userCode);
  await type('请输入密码', samplePassword);
  await press('登  录');
}

/** Draws a finger over the screen. */
export async function drag(from: { x: number; y: number }, by: { x: number; y: number }) {
  // Real touches go through Chromium's debugging protocol. Five even moves make a drag of them:
  // from x 300 by -200, the finger passes 260, 220, 180 and 140 and stops at 100.
  const session = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...touchPoints: { x: number; y: number }[]) =>
    session.send('Input.dispatchTouchEvent', { type, touchPoints });
  await touch('touchStart', from);
  for (let step = 1; step <= 5; step++) {
    await touch('touchMove', { x: from.x + (by.x * step) / 5, y: from.y + (by.y * step) / 5 });
  }
  await touch('touchEnd');
}
