// npm run e2e [-- PART_OF_A_FILE_NAME ...]: what a user does, in a real browser against the sample server.
// With "enlarged --way Suppliers" it follows only the ways with these words in them.
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import fs from 'node:fs';
import path from 'node:path';
import { parseArgs } from 'node:util';
import { findWays } from '../e2e/support/ways.ts';
import './endWithParent.cjs';
import { prepareBrowser } from './browser.ts';
import { root } from './exportApp.ts';
import { sampleSettings } from './sampleSettings.ts';
import { buildWebApp, serveApp, type WebApp } from './serveApp.ts';

/** Puts the gallery of shared components beside the app, as a page of its own. */
async function addGallery(app: WebApp): Promise<WebApp> {
  const gallery = await buildWebApp({ ...sampleSettings(), ENTRY: 'src/gallery/main.tsx' });
  const page = gallery.get('/index.html') as NonNullable<ReturnType<WebApp['get']>>;
  // Later entries win, so where both have a path the app's file stays, `/index.html` included. The
  // gallery's own page was taken out before and gets a name that the app leaves free.
  return new Map([...gallery, ...app, ['/gallery.html', page]]);
}

/**
 * A file runs when its name holds any of `parts`, in upper or lower case; with no parts all test
 * files run.
 */
export async function runE2e(app: WebApp, parts: string[] = [], way = '') {
  const files = fs
    .readdirSync(path.join(root, 'e2e'))
    .filter(
      name =>
        name.endsWith('.test.ts') &&
        (!parts.length || parts.some(part => name.toLowerCase().includes(part.toLowerCase()))),
    );
  if (!files.length)
    throw new Error(`No test file in e2e/ is named like ${parts.join(' or ') || '*.test.ts'}.`);

  const chromium = prepareBrowser();
  const { url, close } = await serveApp(
    files.some(name => name.startsWith('gallery')) ? await addGallery(app) : app,
  );
  // Cleared first, so that the pictures found after a failure are from this run.
  fs.rmSync(path.join(root, 'test-results'), { recursive: true, force: true });
  // The test runner reads the pattern as a regular expression; escaped, a dot or bracket in a
  // way's name stands for itself.
  const only = way ? [`--test-name-pattern=${RegExp.escape(way)}`] : [];
  const tests = spawn(process.execPath, ['--test', ...only, ...files.map(name => path.join('e2e', name))], {
    cwd: root,
    env: { ...process.env, APP_URL: url, CHROMIUM_PATH: chromium },
    stdio: 'inherit',
  });
  const [code] = await once(tests, 'exit');
  // The server is closed before the code is judged, so a failed run does not leave it open. The
  // code is null when a signal ended the tests, which counts as failure too.
  await close();
  if (code !== 0) throw new Error('End-to-end tests failed; test-results/ has pictures of the pages.');
}

// Skipped on import, so another script can call `runE2e` with an app it has already built.
if (import.meta.main) {
  const { positionals, values } = parseArgs({ allowPositionals: true, options: { way: { type: 'string' } } });
  try {
    if (values.way) await findWays(values.way);
    await runE2e(await buildWebApp(sampleSettings()), positionals, values.way);
  } catch (error) {
    console.error((error as Error).message);
    process.exit(1);
  }
}
