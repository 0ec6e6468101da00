// npm run e2e [-- PART_OF_A_FILE_NAME ...]: what a user does, in a real browser against the sample server.
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import fs from 'node:fs';
import path from 'node:path';
import './endWithParent.cjs';
import { prepareBrowser } from './browser.ts';
import { root } from './exportApp.ts';
import { sampleSettings } from './sampleSettings.ts';
import { buildWebApp, serveApp, type WebApp } from './serveApp.ts';

/** Puts the gallery of shared components beside the app, as a page of its own. */
async function addGallery(app: WebApp): Promise<WebApp> {
  const gallery = await buildWebApp({ ...sampleSettings(), ENTRY: 'src/gallery/main.tsx' });
  const page = gallery.get('/index.html') as NonNullable<ReturnType<WebApp['get']>>;
  return new Map([...gallery, ...app, ['/gallery.html', page]]);
}

export async function runE2e(app: WebApp, parts: string[] = []) {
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
  fs.rmSync(path.join(root, 'test-results'), { recursive: true, force: true });
  const tests = spawn(process.execPath, ['--test', ...files.map(name => path.join('e2e', name))], {
    cwd: root,
    env: { ...process.env, APP_URL: url, CHROMIUM_PATH: chromium },
    stdio: 'inherit',
  });
  const [code] = await once(tests, 'exit');
  await close();
  if (code !== 0) throw new Error('End-to-end tests failed; test-results/ has pictures of the pages.');
}

if (import.meta.main) {
  try {
    await runE2e(await buildWebApp(sampleSettings()), process.argv.slice(2));
  } catch (error) {
    console.error((error as Error).message);
    process.exit(1);
  }
}
