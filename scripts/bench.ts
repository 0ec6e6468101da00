// npm run bench [-- start return list field grid screen]: the app beside a bare page made of the same libraries.
import type { Browser } from 'playwright-core';
import { openBrowser } from '../e2e/support/browser.ts';
import { sample } from '../e2e/support/sample.ts';
import './endWithParent.cjs';
import { type Measure, measures } from './bench/measures.ts';
import type { Scene } from './bench/page.ts';
import { prepareBrowser } from './browser.ts';
import { sampleSettings } from './sampleSettings.ts';
import { buildWebApp, serveApp } from './serveApp.ts';

/**
 * Odd, so that each median is one measured figure, the eighth of fifteen in order, and not the
 * mean of two.
 */
const ROUNDS = 15;
/** A desktop's processor against that of a cheap phone. */
const SLOWNESS = 6;

/**
 * Only the address is kept; the server stays up until the process exits at the end.
 */
async function serveEntry(entry: string) {
  return (await serveApp(await buildWebApp({ ...sampleSettings(), ENTRY: entry }))).url;
}

function median(numbers: number[]) {
  const sorted = numbers.toSorted((a, b) => a - b);
  const half = sorted.length / 2;
  // With 15 numbers `half` is 7.5 and both indexes are 7, the middle one. With 4 they are 1 and 2,
  // and the result is the mean of those two.
  return (sorted[Math.ceil(half) - 1] + sorted[Math.floor(half)]) / 2;
}

async function compare(browser: Browser, measure: Measure, scenes: Scene[]) {
  const rounds: Record<string, number>[][] = [];
  for (let round = 0; round < ROUNDS; round++) {
    // The order turns each round, so that a drift of the machine falls on both alike.
    const order = round % 2 ? [...scenes.keys()].reverse() : [...scenes.keys()];
    const figures: Record<string, number>[] = [];
    // Stored by the scene's index and not by turn, so a reversed round still has the bare page at
    // 0. One run is awaited before the next begins, or the two would compete for the processor.
    for (const i of order) figures[i] = await measure(browser, scenes[i], SLOWNESS);
    rounds.push(figures);
  }
  for (const name of Object.keys(rounds[0][0])) {
    const [bare, app] = scenes.map((_, i) => median(rounds.map(figures => figures[i][name])));
    // Dropped frames can be 0 and the growth in memory negative, where a quotient says nothing. An
    // app at 30 against a bare 20 gives ×1.50.
    const ratio = app > 0 && bare > 0 ? `×${(app / bare).toFixed(2)}` : '';
    console.log(
      name.padEnd(34) + app.toFixed(1).padStart(9) + bare.toFixed(1).padStart(9) + ratio.padStart(9),
    );
  }
}

const browser = await openBrowser(prepareBrowser());
try {
  console.log('Building …');
  const bare: Scene = {
    url: await serveEntry('scripts/bench/bare.tsx'),
    openList: page => page.getByRole('button', { name: 'List' }).click(),
    list: '[data-testid=list]',
  };
  const signedOut: Scene = { ...bare, url: await serveEntry('src/app/index.ts') };
  const signedIn: Scene = {
    url: signedOut.url,
    storage: { ...(await sample.signIn('zhangsan')), 'app.locale': 'zh-Hans-CN' },
    // The tab and the links are sought by their Chinese names, so the locale in the storage above
    // must fit them.
    approach: page => page.getByRole('tab', { name: '生产' }).click(),
    openList: page => page.getByRole('link', { name: '查看全部' }).click(),
    list: 'input',
    openField: page => page.getByRole('link', { name: '查看全部' }).click(),
  };
  const gallery: Scene = {
    ...bare,
    url: await serveEntry('src/gallery/main.tsx'),
    openField: page => page.getByRole('button', { name: 'LargeGrid' }).click(),
  };
  // The keys must be those of `measures`: the cast at the lookup hides a missing one from the type
  // checker.
  const scenes = {
    start: signedOut,
    return: signedIn,
    list: signedIn,
    field: signedIn,
    grid: gallery,
    screen: signedIn,
  };

  console.log(`${''.padEnd(34)}      app     bare    ratio`);
  const wanted = process.argv.slice(2);
  for (const [name, measure] of Object.entries(measures)) {
    if (!wanted.length || wanted.includes(name)) {
      await compare(browser, measure, [bare, scenes[name as keyof typeof scenes]]);
    }
  }
} finally {
  await browser.close();
}
process.exit();
