import { BackHandler } from 'react-native';

/**
 * Going back has two parts, in this order:
 * - whatever lies above the screens (sheets, dialogs) registers a handler with `onBackPress` while
 *   it is open;
 * - the navigation tells the browser with `setScreensBehind` how many screens lie under the one in
 *   front, after every change, and how to go back to them.
 */

/**
 * Calls the handler when the user wants to go back (Android's back key; the browser's back button
 * and Escape), newest handler first. It returns true when it has dealt with it. Gives back the
 * function that removes it.
 */
export function onBackPress(handler: () => boolean): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', handler);
  return () => subscription.remove();
}

/** For the browser only: on phones the navigator listens to the back key itself. */
export function setScreensBehind(_count: number, _goBack: () => void) {}
