import { spawn } from 'node:child_process';
import { once } from 'node:events';
import path from 'node:path';

export const root = path.resolve(import.meta.dirname, '..');
const expoCli = path.join(root, 'node_modules/expo/bin/cli');

/** Starts Expo's command line with this project's settings; it ends when this process ends. */
export function expo(
  args: string[],
  settings: Record<string, string>,
  options: { quiet?: boolean; cwd?: string } = {},
) {
  return spawn(
    process.execPath,
    ['--require', path.join(root, 'scripts/endWithParent.cjs'), expoCli, ...args],
    {
      cwd: options.cwd ?? root,
      env: { ...process.env, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', ...settings },
      stdio: options.quiet ? ['ignore', 'pipe', 'pipe'] : 'inherit',
    },
  );
}

/** Runs it to its end and shows what it printed only when it failed. */
export async function runExpo(args: string[], settings: Record<string, string>, cwd?: string) {
  const child = expo(args, settings, { quiet: true, cwd });
  let printed = '';
  for (const stream of [child.stdout, child.stderr]) stream?.on('data', text => (printed += text));
  const [code] = await once(child, 'close');
  if (code !== 0) throw new Error(printed.trim() || `expo ${args[0]} ended with code ${code}`);
}
