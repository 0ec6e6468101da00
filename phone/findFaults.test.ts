import assert from 'node:assert/strict';
import { test } from 'node:test';
import { findFaults } from './findFaults.ts';
import { Screen } from './screen.ts';
import type { Props, View } from './views.ts';

const upright = { width: 360, height: 800, insets: { top: 47, right: 0, bottom: 34, left: 0 } };
const sideways = { width: 800, height: 360, insets: { top: 0, right: 47, bottom: 21, left: 47 } };

let last = 0;
const view = (viewName: string, props: Props, ...children: View[]): View => {
  last++;
  return { tag: last, viewName, props, handle: last, children };
};
const box = (props: Props, ...children: View[]) => view('RCTView', props, ...children);
const roll = (props: Props, ...children: View[]) => view('RCTScrollView', { flex: 1, ...props }, ...children);
const raw = (text: string) => view('RCTRawText', { text });
const text = (content: string) => view('RCTText', {}, raw(content));
const gear = () => box({ role: 'button', 'aria-label': 'Settings', width: 44, height: 44 });

const covered = [/lies under the notch/];

for (const [name, size, shown, expected] of [
  ['what lies at the top', upright, text('A title'), covered],
  ['what lies at the bottom', upright, box({ marginTop: 770 }, text('A total')), covered],
  ['what scrolls out from there', upright, roll({}, text('A title')), []],
  ['what scrolls only up and down', sideways, roll({}, text('A title')), covered],
  ['an icon to press', sideways, roll({}, box({ alignItems: 'flex-end' }, gear())), covered],
  ['what keeps clear of it', sideways, roll({}, box({ paddingHorizontal: 47 }, text('A title'))), []],
  [
    'what can be moved in from the right',
    sideways,
    roll({ flexDirection: 'row' }, box({ marginLeft: 780 }, text('XL'))),
    [],
  ],
  ['a text outside of a text', upright, roll({}, raw('0')), [/"0" lies in no text/]],
] as const) {
  test(`The walk judges ${name}`, () => {
    const screen = new Screen(size);
    screen.drawing.completeRoot(1, [box({ width: size.width, height: size.height }, shown)]);
    const faults = findFaults(screen, size).map(fault => fault.text);
    assert.equal(faults.length, expected.length, faults.join('\n'));
    for (const [at, pattern] of expected.entries()) assert.match(faults[at], pattern);
  });
}
