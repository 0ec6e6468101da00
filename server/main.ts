/*
 * Starts the sample server and prints its addresses; a failed start ends in a message and exit
 * code 1.
 */
import { startSampleServer } from './start.ts';

// A listening server would keep the program alive, so the exit is called outright.
for (const signal of ['SIGINT', 'SIGTERM'] as const) process.once(signal, () => process.exit());

try {
  const { addresses } = await startSampleServer({
    host: process.env.SAMPLE_HOST,
    print: process.argv.includes('--log') ? console.log : undefined,
  });
  console.log(`Sample server: ${addresses.A}/zvkiv, user centre ${addresses.uc}/zvkivuc`);
} catch (error) {
  const { code, port, message } = error as NodeJS.ErrnoException & { port?: number };
  console.error(
    code === 'EADDRINUSE'
      ? `Port ${port} is taken, perhaps by another sample server. End the program that uses it and start again.`
      : message,
  );
  process.exit(1);
}
