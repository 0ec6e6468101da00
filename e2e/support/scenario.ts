import fs from 'node:fs';
import { after, test } from 'node:test';
import type { BrowserContext, Page } from 'playwright-core';
import { openBrowser } from './browser.ts';
import { follow } from './controls.ts';
import { sample } from './sample.ts';
import { keepToasts } from './toasts.ts';

interface Setup {
  /** The page to open, such as '/gallery.html'; the app when left out. */
  page?: string;
  /** Who is signed in already, and in which account set (their first one). Nobody when left out. */
  login?: string;
  set?: number;
  locale?: 'zh-Hans-CN' | 'en';
  theme?: 'light' | 'dark';
  /** Where the story starts: the names of what leads there from the first screen. */
  way?: (string | RegExp)[];
  /** More of what the app kept on the device. */
  storage?: Record<string, string>;
  /** What the browser says it is, for what the app does in one of them only. */
  userAgent?: string;
  /** Errors on the browser's console that belong to the story; any other fails the test. */
  errors?: RegExp[];
}

interface Fixture {
  page: Page;
  /** Opens the app on one more device, for somebody else. */
  openApp: (setup?: Setup) => Promise<Page>;
  sample: typeof sample;
}

const { APP_URL: appUrl, CHROMIUM_PATH: executablePath } = process.env;
if (!appUrl) throw new Error('Start the tests with: npm run e2e');

const browser = await openBrowser(executablePath);

after(async () => {
  await browser.close();
  await sample.close();
});

async function openContext({ login, set, locale, theme, storage, userAgent }: Setup) {
  const kept = {
    ...(login && (await sample.signIn(login, set))),
    ...(locale && { 'app.locale': locale }),
    ...(theme && { 'app.themeMode': theme }),
    ...storage,
  };
  const localStorage = Object.entries(kept).map(([name, value]) => ({ name, value }));
  const context = await browser.newContext({
    viewport: { width: 390, height: 844 },
    locale: 'zh-CN',
    userAgent,
    storageState: { cookies: [], origins: [{ origin: appUrl as string, localStorage }] },
  });
  context.setDefaultTimeout(15_000);
  await keepToasts(context);
  return context;
}

function collectErrors(context: BrowserContext, errors: string[], expected: RegExp[] = []) {
  const note = (text: string) => expected.some(pattern => pattern.test(text)) || errors.push(text);
  context.on('weberror', error => note(error.error().stack ?? error.error().message));
  context.on('console', message => message.type() === 'error' && note(message.text()));
}

async function takePicture(page: Page, name: string) {
  fs.mkdirSync('test-results', { recursive: true });
  await page.screenshot({ path: `test-results/${name.replaceAll(/[^\p{L}\p{N}]+/gu, '-')}.png` });
}

/** A test that starts with fresh data and the app just opened on a phone-sized page. */
export function scenario(name: string, setup: Setup, act: (fixture: Fixture) => Promise<void>) {
  test(name, { timeout: 90_000 }, async () => {
    await sample.reset();
    const pages: Page[] = [];
    const errors: string[] = [];
    const openApp = async (own: Setup = {}) => {
      const context = await openContext(own);
      collectErrors(context, errors, own.errors);
      const page = await context.newPage();
      pages.push(page);
      await page.goto(`${appUrl}${own.page ?? '/'}`);
      await follow(page, own.way ?? []);
      return page;
    };
    try {
      await act({ page: await openApp(setup), openApp, sample });
      if (errors.length) throw new Error(`Errors in the browser:\n${errors.join('\n')}`);
    } catch (error) {
      for (const [at, page] of pages.entries()) await takePicture(page, at ? `${name} ${at + 1}` : name);
      throw errors.length ? new Error(errors.join('\n'), { cause: error }) : error;
    } finally {
      for (const page of pages) await page.context().close();
    }
  });
}
