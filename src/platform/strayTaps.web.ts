import { isStrayTap } from './isStrayTap';

// The browser counts the clicks that follow each other at one place.
window.addEventListener(
  'click',
  event => {
    if (!isStrayTap(event.target as Element, event.detail > 1)) return;
    event.preventDefault();
    event.stopPropagation();
  },
  { capture: true },
);

export const strayTapGuard = {};
