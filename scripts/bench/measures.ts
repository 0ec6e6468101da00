/*
 * Measures starting, scrolling, typing and opening a list, each as a function that gets a fresh
 * page from `withPage` and returns named figures. Times are taken by the page's own clock, so the
 * script's talk with the browser is not counted in them. Except at a start, the way to the place
 * is walked at full speed, and the processor is slowed only once the page is ready.
 */
import type { Browser } from 'playwright-core';
import { dataHeld, enter, type Figures, findList, painted, type Scene, settle, withPage } from './page.ts';

/**
 * The names of the figures may not depend on the scene, since the bare page and the app are paired
 * by them.
 */
export type Measure = (browser: Browser, scene: Scene, slowness: number) => Promise<Figures>;

const FRAME = 1000 / 60;

/** Milliseconds on the line, each way and back: without them a reply can be there before the first frame. */
const DELAY = 100;

/** From the address to the first screen. */
const start =
  (name: string, delay = 0): Measure =>
  (browser, scene, slowness) =>
    withPage(browser, scene, async ({ page, cdp, slow, delayReplies }) => {
      let sent = 0;
      // Counts bytes as they came over the line, still compressed. It must listen before the page
      // is opened, or the first files are missed.
      cdp.on('Network.loadingFinished', ({ encodedDataLength }) => {
        sent += encodedDataLength;
      });
      await cdp.send('Network.enable');
      await slow(slowness);
      await delayReplies(delay);
      // Goes on as soon as the new document is there, without waiting for its load event, so
      // `painted` can watch from early on. Its time counts from the start of the navigation, so
      // loading is included.
      await page.goto(scene.url, { waitUntil: 'commit' });
      const first = await page.evaluate(painted, '#root');
      await settle(page);
      return { [`${name}: first screen, ms`]: first, [`${name}: received, KB`]: sent / 1024 };
    });

/** A steady scroll through a list. */
const list: Measure = (browser, scene, slowness) =>
  withPage(browser, scene, async place => {
    const { page, cdp, slow } = place;
    await enter(place, scene);
    await scene.openList(page);
    await page.evaluate(painted, scene.list);
    await settle(page);
    await slow(slowness);
    const box = await page.evaluate(findList);
    // A handle leaves the object in the page, where it goes on filling during the scroll;
    // `evaluate` would copy it while still empty.
    const recorded = await page.evaluateHandle(({ x, top, height }) => {
      // A row is lower than the window; what is higher lies behind the rows.
      const isBlank = (y: number) => (document.elementFromPoint(x, y)?.clientHeight ?? height) >= height;
      const frames = { drawn: [] as number[], blank: 0, moves: 0 };
      // Scroll events of an element do not bubble, so they are caught on the way down.
      addEventListener('scroll', () => frames.moves++, true);
      requestAnimationFrame(function tick(now) {
        frames.drawn.push(now);
        // Both points, 30 pixels apart, must be blank, so a narrow gap between two rows does not
        // count.
        if (isBlank(top + height - 80) && isBlank(top + height - 110)) frames.blank++;
        requestAnimationFrame(tick);
      });
      return frames;
    }, box);
    await cdp.send('Input.synthesizeScrollGesture', {
      x: box.x,
      y: box.top + box.height / 2,
      yDistance: -10_000,
      speed: 2000,
      gestureSourceType: 'mouse',
      preventFling: true,
    });
    const { drawn, blank, moves } = await recorded.jsonValue();
    // A list that stands still drops no frames and would pass for a perfect one.
    if (!moves) throw new Error('The list did not scroll');
    const gaps = drawn.slice(1).map((time, i) => time - drawn[i]);
    // A gap of 50 ms spans three frames, so two were dropped; one of 20 ms rounds to one frame and
    // none. Gaps of 17 and 50 ms thus give 2 dropped of 4, or 50 %.
    const dropped = gaps.reduce((sum, gap) => sum + Math.max(0, Math.round(gap / FRAME) - 1), 0);
    return {
      'list: frames dropped, %': (100 * dropped) / (dropped + gaps.length),
      'list: longest frame, ms': Math.max(...gaps),
      'list: frames with a blank edge, %': (100 * blank) / drawn.length,
    };
  });

/** From a key going down to the frame that shows it. */
const typing =
  (name: string): Measure =>
  (browser, scene, slowness) =>
    withPage(browser, scene, async place => {
      const { page, slow } = place;
      await enter(place, scene);
      await scene.openField?.(page);
      await page.getByRole('textbox').first().click();
      const recorded = await page.evaluateHandle(() => {
        const keys: number[] = [];
        // The frame's callback runs before painting; the timeout set in it runs after, so the
        // paint is counted.
        const note = (event: Event) =>
          requestAnimationFrame(() => setTimeout(() => keys.push(performance.now() - event.timeStamp)));
        addEventListener('keydown', note, true);
        return keys;
      });
      await slow(slowness);
      for (const key of '12345678901234567890') {
        await page.keyboard.press(key);
        await settle(page);
      }
      const keys = (await recorded.jsonValue()).toSorted((a, b) => a - b);
      return { [`${name}: key to paint, ms`]: keys[keys.length >> 1] };
    });

/** From a tap to the list it opens, then what twenty openings leave in memory. */
const screen: Measure = (browser, scene, slowness) =>
  withPage(browser, scene, async place => {
    const { page, cdp, slow, delayReplies } = place;
    await enter(place, scene);
    await delayReplies(DELAY);
    await page.evaluate(() => {
      addEventListener('click', event => Object.assign(window, { tapped: event.timeStamp }), true);
    });
    const visit = async () => {
      // The watch begins along with the press, so a quick list is not seen late. The list must be
      // hidden by then, or `painted` would answer at once; hence the wait after going back.
      const [shown] = await Promise.all([page.evaluate(painted, scene.list), scene.openList(page)]);
      const tapped = await page.evaluate(() => (window as unknown as { tapped: number }).tapped);
      await settle(page);
      await page.getByRole('button', { name: /^(Back|返回)$/ }).click();
      await page.locator(scene.list).first().waitFor({ state: 'hidden' });
      await settle(page);
      return shown - tapped;
    };

    await slow(slowness);
    const first = await visit();
    const again = await visit();
    await slow(1);
    await delayReplies(0);
    // Taken after two openings, so what is loaded or cached once does not count as growth.
    const before = await dataHeld(cdp);
    for (let i = 0; i < 20; i++) await visit();
    return {
      'screen: opens first, ms': first,
      'screen: opens again, ms': again,
      'screen: kept after 20, KB': ((await dataHeld(cdp)) - before) / 1024,
    };
  });

export const measures: Record<string, Measure> = {
  start: start('start'),
  return: start('start signed in', DELAY),
  list,
  field: typing('field'),
  grid: typing('grid of 20 × 15'),
  screen,
};
