import { isStrayTap, SOON } from './isStrayTap';

let last = 0;

window.addEventListener(
  'click',
  event => {
    const { detail, timeStamp, target } = event;
    // The browser counts the clicks that follow each other at one place, but it leaves them more time.
    const isRepeated = detail > 1 && timeStamp - last < SOON;
    last = timeStamp;
    if (!isStrayTap(target as Element, isRepeated)) return;
    event.preventDefault();
    event.stopPropagation();
  },
  { capture: true },
);

export const strayTapGuard = {};
