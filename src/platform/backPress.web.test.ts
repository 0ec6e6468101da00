/*
 * Drives the browser's side of going back with a real jsdom history: handlers, screens behind and
 * the Escape key. Each handler notes its name in the shared `calls`, which is emptied after every
 * press.
 */
import { JSDOM } from 'jsdom';

const browser = new JSDOM('', { url: 'http://localhost' }).window;
const { history } = browser;
// This has to come before the `require` below, as an import would be hoisted above it. The
// listener is bound so that it registers on the jsdom window.
Object.assign(window, { history, addEventListener: browser.addEventListener.bind(browser) });
const { onBackPress, setScreensBehind } = require('./backPress.web') as typeof import('./backPress');

const calls: string[] = [];
const open = (name: string) => {
  const close = onBackPress(() => {
    calls.push(name);
    close();
    return true;
  });
  return close;
};

async function pressBack() {
  // `history.back()` works asynchronously, so the listener is set first and then awaited.
  const gone = new Promise(done => browser.addEventListener('popstate', done, { once: true }));
  history.back();
  await gone;
  return calls.splice(0);
}

test('the back button closes sheets, newest first, then screens, and then leaves the page', async () => {
  const leave = jest.spyOn(history, 'go');
  setScreensBehind(1, () => {
    calls.push('screen');
    setScreensBehind(0, () => {});
  });
  open('sheet');
  open('dialog');
  const closedByItself = open('menu');
  closedByItself();

  expect(await pressBack()).toEqual(['dialog']);
  expect(await pressBack()).toEqual(['sheet']);
  expect(await pressBack()).toEqual(['screen']);
  expect(leave).not.toHaveBeenCalled();
  // One entry is left from the menu: both it and the first one are passed over.
  await pressBack();
  expect(leave).toHaveBeenCalledWith(-1);
});

test('what refuses to leave is asked again', async () => {
  // `push` returns the new length, so this handler answers true each time and never removes
  // itself.
  const stop = onBackPress(() => calls.push('busy') > 0);
  for (const _press of ['first', 'second']) {
    expect(await pressBack()).toEqual(['busy']);
    // The next press has to wait until an entry with a state is in front again.
    while (!history.state) await new Promise(done => setTimeout(done, 50));
  }
  stop();
});

test('Escape closes a sheet, but neither a screen nor while a Chinese word is being typed', () => {
  setScreensBehind(1, () => calls.push('screen'));
  open('sheet');
  const press = (isComposing: boolean) => {
    browser.dispatchEvent(new browser.KeyboardEvent('keydown', { key: 'Escape', isComposing }));
    return calls.splice(0);
  };
  // The first Escape belongs to the composition, the second closes the sheet, and the third finds
  // just a screen and does nothing.
  expect([press(true), press(false), press(false)]).toEqual([[], ['sheet'], []]);
});
