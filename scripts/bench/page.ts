import type { Browser, CDPSession, Page } from 'playwright-core';

/** Where to measure, and the way there from the first screen. */
export interface Scene {
  url: string;
  /** What the browser has kept of an earlier visit. */
  storage?: Record<string, string>;
  /** Leads to the screen that has the button to a long list. */
  approach?: (page: Page) => Promise<void>;
  /** Presses that button. */
  openList: (page: Page) => Promise<void>;
  /** What shows that the list's screen is open. */
  list: string;
  /** Leads on to a screen with a field, from where the approach ended. */
  openField?: (page: Page) => Promise<void>;
}

interface Place {
  page: Page;
  cdp: CDPSession;
  /** Makes the processor so many times slower. */
  slow: (times: number) => Promise<void>;
  /** Makes each answer of a server so many milliseconds late. */
  delayReplies: (latency: number) => Promise<void>;
}

export type Figures = Record<string, number>;

/** Runs `measure` on a page with nothing cached, then drops the page. */
export async function withPage(browser: Browser, scene: Scene, measure: (place: Place) => Promise<Figures>) {
  const localStorage = Object.entries(scene.storage ?? {}).map(([name, value]) => ({ name, value }));
  const context = await browser.newContext({
    viewport: { width: 390, height: 844 },
    deviceScaleFactor: 2,
    storageState: { cookies: [], origins: [{ origin: scene.url, localStorage }] },
  });
  try {
    const page = await context.newPage();
    const cdp = await context.newCDPSession(page);
    const slow = async (rate: number) => {
      await cdp.send('Emulation.setCPUThrottlingRate', { rate });
    };
    const delayReplies = async (latency: number) => {
      const anySpeed = { downloadThroughput: -1, uploadThroughput: -1 };
      await cdp.send('Network.emulateNetworkConditions', { offline: false, latency, ...anySpeed });
    };
    return await measure({ page, cdp, slow, delayReplies });
  } finally {
    await context.close();
  }
}

/** Runs in the page: the time at which something of it has been painted and the page is free to answer. */
export const painted = (selector: string) =>
  new Promise<number>((done, fail) => {
    setTimeout(fail, 30_000, new Error(`${selector} did not show`));
    requestAnimationFrame(function look() {
      const element = document.querySelector(selector);
      const isFilled = element instanceof HTMLInputElement || !!element?.textContent.trim();
      if (isFilled && element?.checkVisibility()) setTimeout(() => done(performance.now()));
      else requestAnimationFrame(look);
    });
  });

/** Waits for six frames in a row that come on time, three seconds at most. */
export const settle = (page: Page) =>
  page.evaluate(
    () =>
      new Promise<void>(done => {
        const begun = performance.now();
        let last = begun;
        let calm = 0;
        requestAnimationFrame(function look(now) {
          calm = now - last < 25 ? calm + 1 : 0;
          last = now;
          if (calm < 6 && now - begun < 3000) requestAnimationFrame(look);
          else done();
        });
      }),
  );

export async function enter({ page }: Place, scene: Scene) {
  await page.goto(scene.url);
  await page.evaluate(painted, '#root');
  await scene.approach?.(page);
  await settle(page);
}

/** Runs in the page: the visible part of the list on top. */
export const findList = () => {
  const lists = [...document.querySelectorAll('*')].filter(
    element =>
      element.scrollHeight > element.clientHeight + 500 &&
      /auto|scroll/.test(getComputedStyle(element).overflowY) &&
      element.checkVisibility(),
  );
  const { x, y, width, height } = (lists.at(-1) as Element).getBoundingClientRect();
  return { x: x + width / 2, top: y, height };
};

/** How many bytes the page's script holds: its data, not the machine code that the engine makes in passing. */
export async function dataHeld(cdp: CDPSession) {
  const chunks: string[] = [];
  const keep = ({ chunk }: { chunk: string }) => chunks.push(chunk);
  cdp.on('HeapProfiler.addHeapSnapshotChunk', keep);
  await cdp.send('HeapProfiler.takeHeapSnapshot');
  cdp.off('HeapProfiler.addHeapSnapshotChunk', keep);

  const { snapshot, nodes } = JSON.parse(chunks.join(''));
  const { node_fields: fields, node_types: types } = snapshot.meta;
  const [type, size] = [fields.indexOf('type'), fields.indexOf('self_size')];
  let sum = 0;
  for (let at = 0; at < nodes.length; at += fields.length) {
    if (/^(object|closure|array|string|number)$/.test(types[type][nodes[at + type]])) sum += nodes[at + size];
  }
  return sum;
}
