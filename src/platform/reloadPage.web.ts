/** Loads the page anew, unless its server cannot be reached: then the browser would have nothing to show. */
export async function reloadPage() {
  const page = await fetch(location.href, { cache: 'no-store' }).catch(() => undefined);
  if (page?.ok) location.reload();
}
