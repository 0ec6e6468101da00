const handlers: (() => boolean)[] = [];
const screens = { behind: 0, goBack: () => {} };

// Screens have no addresses of their own. Each sheet or screen that can be left gets one history
// entry, numbered from 1, so that the browser's back button has something to go back from.
let position: number = history.state?.backStep ?? 0;

function keepEntries() {
  while (position < handlers.length + screens.behind) {
    position += 1;
    history.pushState({ backStep: position }, '');
  }
}

const callNewestHandler = () => [...handlers].reverse().some(handler => handler());

window.addEventListener('popstate', ({ state }) => {
  const last = position;
  position = state?.backStep ?? 0;
  if (position >= last) return;
  if (!callNewestHandler()) {
    // Entries left over from screens that were closed otherwise are passed over at once.
    if (screens.behind === 0) return history.go(-position - 1);
    screens.goBack();
  }
  // Whatever refused to leave by then, such as a form being saved, needs its entry again.
  setTimeout(keepEntries, 500);
});

// Escape never leaves a screen: it is too easily pressed while typing.
window.addEventListener('keydown', event => {
  if (event.key === 'Escape' && !event.isComposing && !event.defaultPrevented) callNewestHandler();
});

export function onBackPress(handler: () => boolean) {
  const entry = () => handler();
  handlers.push(entry);
  keepEntries();
  return () => {
    const index = handlers.indexOf(entry);
    if (index >= 0) handlers.splice(index, 1);
  };
}

export function setScreensBehind(behind: number, goBack: () => void) {
  Object.assign(screens, { behind, goBack });
  keepEntries();
}
