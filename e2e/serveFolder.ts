/*
 * Lets a test open a browser build over HTTP. Each request reads its file from disk again, and the
 * caller must call `close` to stop the server.
 */
import { existsSync, readFileSync, statSync } from 'node:fs';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { extname, join } from 'node:path';

/**
 * Files with other extensions are sent as `application/octet-stream`.
 */
const TYPES: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.ico': 'image/x-icon',
  '.js': 'text/javascript; charset=utf-8',
  '.png': 'image/png',
  '.ttf': 'font/ttf',
};

/** Serves a browser build on localhost. URLs without a file return index.html, because the app handles them. */
export async function serveFolder(folder: string): Promise<{ url: string; close(): void }> {
  // Fails at the start with a hint, instead of at the first request.
  if (!existsSync(join(folder, 'index.html'))) {
    throw new Error(`There is no browser build in ${folder}. "npm run bundles -- --browser" makes one.`);
  }
  const server = createServer((request, response) => {
    const asked = join(folder, new URL(request.url ?? '/', 'http://localhost').pathname);
    // A folder exists too but can't be read as a file, so "/" also gets index.html.
    const file = existsSync(asked) && statSync(asked).isFile() ? asked : join(folder, 'index.html');
    response.setHeader('content-type', TYPES[extname(file)] ?? 'application/octet-stream');
    response.end(readFileSync(file));
  });
  // Port 0 lets the system choose a free port, which is known only once the server listens.
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
  const { port } = server.address() as AddressInfo;
  return { url: `http://127.0.0.1:${port}`, close: () => server.close() };
}
