/*
 * Finds a Chromium and checks for a Chinese font, then installs through apt-get what is missing,
 * or throws with the command to run when it is not root or has no apt-get. The caller gets the
 * browser's path.
 */
import { execFileSync } from 'node:child_process';
import fs from 'node:fs';
import path from 'node:path';

const programs = ['chromium', 'chromium-browser', 'google-chrome', 'chrome'];

function findProgram(names: string[]) {
  const dirs = (process.env.PATH ?? '').split(path.delimiter);
  return dirs.flatMap(dir => names.map(name => path.join(dir, name))).find(file => fs.existsSync(file));
}

function hasChineseFont() {
  const fontList = findProgram(['fc-list']);
  // Without `fc-list` nothing can be told, and the font counts as present. With it, empty output
  // means no font.
  return !fontList || execFileSync(fontList, [':lang=zh']).length > 0;
}

/** The Chromium that the tests use. Debian's packages are installed when something is missing. */
export function prepareBrowser() {
  // A function, because the search is repeated after the installation.
  const found = () => process.env.CHROMIUM_PATH ?? findProgram(programs);
  // Without a Chromium the font is listed too, unchecked.
  const missing = [
    ...(found() ? [] : ['chromium']),
    ...(found() && hasChineseFont() ? [] : ['fonts-noto-cjk']),
  ];
  if (missing.length) {
    if (!findProgram(['apt-get']) || process.getuid?.() !== 0) {
      throw new Error(
        `The tests need Chromium and a Chinese font. On Debian: sudo apt-get install ${missing.join(' ')}. Elsewhere name a Chromium in CHROMIUM_PATH.`,
      );
    }
    console.log(`Installing ${missing.join(' and ')} …`);
    const env = { ...process.env, DEBIAN_FRONTEND: 'noninteractive' };
    for (const command of [['update'], ['install', '--yes', '--no-install-recommends', ...missing]]) {
      execFileSync('apt-get', ['--quiet', '--quiet', ...command], {
        env,
        stdio: ['ignore', 'ignore', 'inherit'],
      });
    }
  }
  return found() as string;
}
