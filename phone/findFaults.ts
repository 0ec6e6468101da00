import type { Place, WindowSize } from './layout.ts';
import type { Screen } from './screen.ts';
import {
  isControl,
  isField,
  isHeading,
  isRawText,
  isSurface,
  isText,
  nameOf,
  scrolls,
  scrollsSideways,
  textOf,
  type View,
} from './views.ts';

/** The least size of a control; half a point is lost by rounding. */
const FINGER = 43.5;

const short = (text: string) => (text.length > 40 ? `${text.slice(0, 39)}…` : text);
const round = ({ width, height }: { width: number; height: number }) =>
  `${Math.round(width)} × ${Math.round(height)}`;

/** What is wrong with the layout of the screen in front. */
export function findFaults(screen: Screen, { insets, ...window }: WindowSize) {
  const faults: { text: string; key: string }[] = [];
  const inFront = screen.inFront();
  // A screen or sheet is known by its first heading.
  const titles = new Map<View | undefined, string>();
  for (const { view, parents } of inFront) {
    const surface = parents.find(isSurface);
    if (isHeading(view) && !titles.has(surface)) titles.set(surface, short(textOf(view)));
  }

  /** How far a view reaches out of its parent, where that is not meant. */
  const overflow = (view: View, parent: View) => {
    const isFree = ({ props }: View) => props.position === 'absolute' || props.display === 'contents';
    if (isFree(view) || isFree(parent) || /Scroll|Screen/.test(parent.viewName) || !textOf(view)) return 0;
    const [inner, outer] = [screen.placeOf(view), screen.placeOf(parent)];
    const beside = inner.left + inner.width + inner.pulled.right - outer.width;
    const below = inner.top + inner.height + inner.pulled.bottom - outer.height;
    return Math.max(beside, below);
  };

  /** How far a view lies under the notch, the home line or the system's keys, and cannot be moved out there. */
  const covered = ({ x, y, width, height }: Place, parents: View[]) => {
    const depths = [insets.left - x];
    if (!parents.some(scrollsSideways)) depths.push(x + width + insets.right - window.width);
    if (!parents.some(parent => scrolls(parent) && !scrollsSideways(parent))) {
      depths.push(insets.top - y, y + height + insets.bottom - window.height);
    }
    return Math.max(...depths);
  };

  for (const { view, parents } of inFront) {
    const place = screen.placeOf(view);
    const [parent] = parents;
    const found = (kind: string, detail = '') => {
      const title = titles.get(parents.find(isSurface));
      const at = `at ${Math.round(place.x)}, ${Math.round(place.y)}${title ? ` on "${title}"` : ''}`;
      const text = `"${short(nameOf(view))}" ${kind}${detail} (${at})`;
      faults.push({ text, key: [kind, ...parents.map(({ viewName }) => viewName)].join() });
    };
    const above = parent && overflow(view, parent);
    if (above > 1.5) {
      const outer = round(screen.placeOf(parent));
      found('reaches out of its parent', ` by ${Math.round(above)} points: ${round(place)} in ${outer}`);
    }
    if (isControl(view) && Math.min(place.width, place.height) < FINGER) {
      found('is too small for a finger', `: ${round(place)}`);
    }
    if (isRawText(view) && !/Text/.test(parent.viewName)) found('lies in no text, so a phone leaves it out');
    const hasText = !!textOf(view);
    if (isText(view) && hasText) {
      if (place.width < 1 || place.height < 1) found('has no room', `: ${round(place)}`);
      else if (place.width < 64 && place.height > 58) found('is squeezed into a column', `: ${round(place)}`);
    }
    // A control may reach to the edge with the ground below its text.
    const isSeen = isField(view) || (hasText ? isText(view) : isControl(view));
    if (isSeen && covered(place, parents) > 1) found('lies under the notch');
  }
  return faults;
}
