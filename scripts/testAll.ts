// npm test: every check in turn, up to the first that fails.
import { execSync } from 'node:child_process';
import fs from 'node:fs/promises';
import os from 'node:os';
import path from 'node:path';
import './endWithParent.cjs';
import { runE2e } from './e2e.ts';
import { root, runExpo } from './exportApp.ts';
import { sampleSettings } from './sampleSettings.ts';
import { buildWebApp, type WebApp } from './serveApp.ts';

const run = (command: string) => () => {
  execSync(command, { cwd: root, stdio: 'inherit' });
};

async function compileForPhones() {
  const dir = await fs.mkdtemp(path.join(os.tmpdir(), 'kiv-phones-'));
  try {
    await runExpo(
      ['export', '--platform', 'android', '--platform', 'ios', '--output-dir', dir],
      sampleSettings(),
    );
    for await (const file of fs.glob('_expo/static/js/*/*.hbc', { cwd: dir })) console.log(file);
  } finally {
    await fs.rm(dir, { recursive: true, force: true });
  }
}

let webApp: WebApp;

const steps: [name: string, step: () => void | Promise<void>][] = [
  ['Format and lint', run('npm run --silent lint')],
  ['Types', run('npm run --silent types')],
  ['Unit tests', run('npm run --silent unit')],
  [
    'Web build',
    async () => {
      webApp = await buildWebApp(sampleSettings());
    },
  ],
  ['End-to-end tests', () => runE2e(webApp)],
  ['Bytecode for Android and iOS', compileForPhones],
  ['All screens on a phone', run('npm run --silent phone')],
  ['Native projects of a release', run('node --test "scripts/*.test.ts"')],
];

const seconds = (since: number) => `${Math.round((Date.now() - since) / 1000)} s`;
const begun = Date.now();
let passed = 0;

for (const [name, step] of steps) {
  console.log(`\n— ${name}`);
  const start = Date.now();
  try {
    await step();
  } catch (error) {
    console.error(
      `\n${(error as Error).message}\n\n${name} failed after ${seconds(start)}. The checks after it did not run.`,
    );
    console.log(`${passed} passed, 1 failed`);
    process.exit(1);
  }
  console.log(`  done in ${seconds(start)}`);
  passed++;
}
console.log(`\nAll checks in ${seconds(begun)}.`);
console.log(`${passed} passed, 0 failed`);
