import { chromium } from 'playwright-core';
import { sample } from './sample.ts';

/** The app was built for fixed ports; in this browser each of them leads to this process's own server. */
export function openBrowser(executablePath?: string) {
  const ports = Object.values(sample.addresses).map(
    (address, i) => `MAP localhost:${8083 + i} 127.0.0.1:${new URL(address).port}`,
  );
  return chromium.launch({ executablePath, args: [`--host-resolver-rules=${ports.join(',')}`] });
}
