import { JSDOM } from 'jsdom';
import { strayTapGuard } from './strayTaps';

const { document } = new JSDOM(`
  <header><button id="back"><b>‹</b></button></header>
  <div><main><button id="prev"><b>Back</b><i>icon</i></button></main></div>
  <nav><button id="edit"><b>Edit</b></button></nav>
  <aside><button id="cancel"></button></aside>
  <section><div><button id="march"><b>03</b></button></div><div><button id="april"><b>04</b></button></div></section>`)
  .window;
const find = (selector: string) => document.querySelector(selector) as Element;

let now = 0;
/** Whether the guard takes the tap for itself. */
function isTaken(target: Element, { after = 150, pageX = 0 } = {}) {
  now += after;
  const event = { target, nativeEvent: { timestamp: now, pageX, pageY: 0 } };
  return strayTapGuard.onStartShouldSetResponderCapture(event as never);
}

beforeEach(() => {
  now += 10_000;
});

test.each<[string, string, string, object, boolean]>([
  ['another part of the same button', '#prev b', '#prev i', {}, false],
  ['the next row of a wheel that turned', '#march b', '#april b', {}, false],
  ['what covers the button by now', '#prev b', '#cancel', {}, true],
  ['something else, a moment later', '#prev b', '#cancel', { after: 400 }, false],
  ['something else, with another finger', '#prev b', '#cancel', { pageX: 60 }, false],
])('a second tap on %s', (_, first, second, tap, taken) => {
  expect(isTaken(find(first))).toBe(false);
  expect(isTaken(find(second), tap)).toBe(taken);
});

test('a button whose word has changed is another button', () => {
  const button = find('#edit');
  expect(isTaken(button)).toBe(false);
  find('#edit b').textContent = 'Save';
  expect([isTaken(button), isTaken(button, { after: 400 })]).toEqual([true, false]);
});

test('however often it is tapped, a back button leaves one screen', () => {
  const back = find('#back b');
  expect(isTaken(back)).toBe(false);
  find('header').innerHTML = '<button id="back"><b>‹</b></button>';
  expect([isTaken(find('#back b')), isTaken(find('#back b'))]).toEqual([true, true]);
});
