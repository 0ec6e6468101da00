import fs from 'node:fs/promises';
import http from 'node:http';
import type { AddressInfo } from 'node:net';
import os from 'node:os';
import path from 'node:path';
import { promisify } from 'node:util';
import { gzip } from 'node:zlib';
import { runExpo } from './exportApp.ts';
import { finishPage } from './finishPage.ts';

const types: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.json': 'application/json',
  '.css': 'text/css; charset=utf-8',
  '.svg': 'image/svg+xml',
  '.png': 'image/png',
  '.ico': 'image/x-icon',
  '.ttf': 'font/ttf',
};

export type WebApp = Map<string, { type: string; packed: Buffer }>;

/** Builds the web app. It is kept in memory, so a later build doesn't disturb whoever uses this one. */
export async function buildWebApp(settings: Record<string, string>): Promise<WebApp> {
  const dir = await fs.mkdtemp(path.join(os.tmpdir(), 'kiv-web-'));
  try {
    await runExpo(['export', '--platform', 'web', '--output-dir', dir], settings);
    finishPage(dir);
    const files = (await fs.readdir(dir, { recursive: true, withFileTypes: true })).filter(file =>
      file.isFile(),
    );
    const entries = files.map(async file => {
      const name = path.join(file.parentPath, file.name);
      const address = encodeURI(`/${path.relative(dir, name).split(path.sep).join('/')}`);
      const type = types[path.extname(name)] ?? 'application/octet-stream';
      return [address, { type, packed: await promisify(gzip)(await fs.readFile(name)) }] as const;
    });
    return new Map(await Promise.all(entries));
  } finally {
    await fs.rm(dir, { recursive: true, force: true });
  }
}

/** Serves a built app; port 0 takes any free one. */
export async function serveApp(app: WebApp, port = 0, host = '127.0.0.1') {
  const server = http.createServer(({ url = '/' }, response) => {
    const [address] = url.split('?');
    const file = app.get(address === '/' ? '/index.html' : address);
    if (!file) {
      response.writeHead(404).end();
      return;
    }
    // Only names that contain a hash never change their content.
    const cache = address.startsWith('/_expo/') ? 'max-age=31536000, immutable' : 'no-cache';
    response.writeHead(200, {
      'content-type': file.type,
      'content-encoding': 'gzip',
      'cache-control': cache,
    });
    response.end(file.packed);
  });
  await new Promise<void>((resolve, reject) => server.once('error', reject).listen(port, host, resolve));
  return {
    url: `http://localhost:${(server.address() as AddressInfo).port}`,
    close: () =>
      new Promise(resolve => {
        server.close(resolve);
        server.closeAllConnections();
      }),
  };
}
