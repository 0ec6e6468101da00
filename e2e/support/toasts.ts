import type { BrowserContext, Page } from 'playwright-core';

declare global {
  interface Window {
    /** What toasts have said since the user last touched something. */
    toldSince: Set<string>;
  }
}

/** On a busy machine a toast is gone before the test looks, so the page keeps its words. */
export const keepToasts = (context: BrowserContext) =>
  context.addInitScript(() => {
    const hear = () => {
      for (const { textContent } of document.querySelectorAll('[role=status]'))
        if (textContent) window.toldSince.add(textContent);
    };
    const start = () => {
      window.toldSince = new Set();
      hear();
    };
    start();
    new MutationObserver(hear).observe(document, { subtree: true, childList: true, characterData: true });
    for (const touch of ['pointerdown', 'keydown']) addEventListener(touch, start, true);
  });

/** Waits until a toast says this, or has said it since the last touch. */
export const told = (page: Page, text: string | RegExp) =>
  page.waitForFunction(
    wanted =>
      [...window.toldSince].some(said =>
        wanted instanceof RegExp ? wanted.test(said) : said.includes(wanted),
      ),
    text,
  );
