// One phone: follows each way that it is told, from a fresh start of the app, and answers with the faults.
import fs from 'node:fs';
import { setTimeout as wait } from 'node:timers/promises';
import vm from 'node:vm';
import type { Name } from '../e2e/support/ways.ts';
import '../scripts/endWithParent.cjs';
import { draw } from './drawing.ts';
import { findFaults } from './findFaults.ts';
import { newPhone, type Setup } from './newPhone.ts';
import type { Screen } from './screen.ts';
import { missing } from './standIns/standIn.ts';
import { isControl, nameOf } from './views.ts';
import type { Found, Visit } from './walk.ts';

const { bundle, ...setup }: Setup & { bundle: string } = JSON.parse(process.argv[2]);
const script = new vm.Script(fs.readFileSync(bundle, 'utf8'), { filename: 'app.js' });

/** The first control in front whose name holds these words or fits this pattern, as the browser's tests find it. */
async function find(screen: Screen, name: Name) {
  const fits = (text: string) =>
    typeof name === 'string' ? text.toLowerCase().includes(name.toLowerCase()) : name.test(text);
  let controls: string[] = [];
  for (let tries = 0; tries < 100; tries++) {
    const shown = screen.inFront().flatMap(({ view }) => (isControl(view) ? [view] : []));
    const found = shown.find(view => fits(nameOf(view)));
    if (found) return found;
    controls = shown.map(nameOf);
    await wait(50);
  }
  throw new Error(`There is no ${name} on the screen, only ${controls.join(' | ') || 'nothing to press'}`);
}

let onError: (error: unknown) => void = () => {};
process.on('uncaughtException', error => onError(error));
process.on('unhandledRejection', error => onError(error));

async function visit({ way, picture }: Visit) {
  const found = new Map<string, Found>();
  let after = 'the start';
  const add = (fault: Omit<Found, 'after'>) => {
    if (!found.has(fault.key)) found.set(fault.key, { ...fault, after });
  };
  onError = error => {
    const { stack, message = String(error) } = (error ?? {}) as Partial<Error>;
    // An app that misses a part of the phone says so in many ways, or only stops.
    const hint = missing.size ? `\n      Missing in phone/standIns: ${[...missing].join(', ')}` : '';
    const [where] = stack?.match(/\n +at .+/) ?? [''];
    add({ text: message + where + hint, key: message });
  };
  const { screen, settle, start, stop } = newPhone(setup, onError);
  const look = async () => {
    await settle();
    for (const fault of findFaults(screen, setup.size)) add(fault);
  };
  try {
    start(script);
    await look();
    for (const name of way) {
      await screen.press(await find(screen, name));
      after = `"${name}"`;
      await look();
    }
  } catch (error) {
    onError(error);
  }
  if (picture) fs.writeFileSync(picture, draw(screen, setup.size));
  stop();
  return [...found.values()];
}

process.on('message', async (next: Visit) => process.send?.(await visit(next)));
