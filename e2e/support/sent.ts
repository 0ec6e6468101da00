import type { Page } from 'playwright-core';

/** What the app sends to this address first because of `act`: the fields of the body and of the query. */
export async function sent(page: Page, address: RegExp, act: () => Promise<unknown>) {
  const [request] = await Promise.all([page.waitForRequest(address), act()]);
  return { ...request.postDataJSON(), ...Object.fromEntries(new URL(request.url()).searchParams) };
}
