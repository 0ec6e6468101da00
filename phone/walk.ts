// npm run phone [-- PART_OF_A_WAY] [--android] [--width 844] [--pictures DIR]: follows all ways of e2e/ways
// through the app as a phone draws it. The phones' script runs here, on stand-ins for the phone's own side.
import { fork } from 'node:child_process';
import { once } from 'node:events';
import fs from 'node:fs';
import os from 'node:os';
import path from 'node:path';
import { parseArgs } from 'node:util';
import { sample } from '../e2e/support/sample.ts';
import { findWays, type Name, titleOf } from '../e2e/support/ways.ts';
import '../scripts/endWithParent.cjs';
import { runExpo } from '../scripts/exportApp.ts';
import { sampleSettings } from '../scripts/sampleSettings.ts';

export interface Visit {
  way: Name[];
  /** The file that the last screen is drawn into. */
  picture?: string;
}

export interface Found {
  text: string;
  /** The same for like faults in like places, such as the rows of a list. */
  key: string;
  /** The step that led there. */
  after: string;
}

const sizeOf = (width: number) =>
  width > 600
    ? { width, height: 390, insets: { top: 0, right: 47, bottom: 21, left: 47 } }
    : { width, height: 844, insets: { top: 47, right: 0, bottom: 34, left: 0 } };

/** Follows the ways with several phones at once, and calls `tell` with what each has found. */
async function followAll(
  ways: Name[][],
  setup: object,
  tell: (way: Name[], found: Found[]) => void,
  dir?: string,
) {
  const waiting = [...ways];
  async function usePhone() {
    const phone = fork(path.join(import.meta.dirname, 'visit.ts'), [JSON.stringify(setup)], {
      serialization: 'advanced',
    });
    const ended = once(phone, 'exit');
    for (let way = waiting.shift(); way; way = waiting.shift()) {
      const words = titleOf(way).match(/[\p{L}\p{N}]+/gu) ?? [];
      phone.send({ way, picture: dir && path.join(dir, `${words.join('-')}.html`) } satisfies Visit);
      const answer = new Promise<Found[]>(resolve => phone.once('message', resolve as () => void));
      const found = await Promise.race([answer, ended.then(() => undefined)]);
      if (!found) throw new Error(`The phone ended on the way ${titleOf(way)}.`);
      tell(way, found);
    }
    phone.kill();
  }
  // The other processors are left to the sample server and to whoever works here meanwhile.
  const atOnce = Math.ceil(os.availableParallelism() / 2);
  await Promise.all(Array.from({ length: Math.min(atOnce, ways.length) }, usePhone));
}

async function walkPhone(part = '', system = 'ios', width = 360, pictures?: string) {
  const ways = await findWays(part);
  if (pictures) fs.mkdirSync(pictures, { recursive: true });
  const dir = fs.mkdtempSync(path.join(os.tmpdir(), 'kiv-phone-'));
  const known = new Set<string>();
  try {
    await runExpo(['export', '--platform', system, '--no-bytecode', '--output-dir', dir], sampleSettings());
    const [bundle] = fs.globSync(path.join(dir, `_expo/static/js/${system}/*.js`));
    // The script asks for the ports that the sample server has by itself; here it takes any free ones.
    const ports = Object.values(sample.addresses).map((address, i) => [8083 + i, new URL(address).port]);
    const kept = { ...(await sample.signIn('zhangsan')), 'app.locale': 'en' };
    const setup = { bundle, size: sizeOf(width), kept, ports: Object.fromEntries(ports) };
    const tell = (way: Name[], found: Found[]) => {
      const fresh = found.filter(({ key }) => !known.has(key));
      for (const { key } of fresh) known.add(key);
      if (fresh.length) console.error(`✖ ${titleOf(way)}`);
      for (const { text, after } of fresh) console.error(`    after ${after}: ${text}`);
    };
    await followAll(ways, setup, tell, pictures);
  } finally {
    await sample.close();
    fs.rmSync(dir, { recursive: true });
  }
  console.log(`${ways.length} ways, ${known.size} faults`);
  if (known.size) {
    throw new Error(
      'A phone shows faults. Like ones in like places are named once: mend them and walk again.',
    );
  }
}

const { positionals, values } = parseArgs({
  allowPositionals: true,
  options: { android: { type: 'boolean' }, width: { type: 'string' }, pictures: { type: 'string' } },
});
try {
  const { android, width = 360, pictures } = values;
  await walkPhone(positionals[0], android ? 'android' : 'ios', Number(width), pictures);
} catch (error) {
  console.error((error as Error).message);
  process.exit(1);
}
