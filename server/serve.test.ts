/** @jest-environment node */
import { once } from 'node:events';
import { mkdir, mkdtemp, rm, writeFile } from 'node:fs/promises';
import { createServer, request, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { buffer } from 'node:stream/consumers';
import { gunzipSync } from 'node:zlib';

import { marketplaceAt } from '../scripts/shared/marketplaceAt.cjs';
import { createMarketplace } from './marketplace';
import { serve } from './serve';

/**
 * Set in `beforeAll` and shared by the tests; `get` reads `site` at call time, so it works only
 * after that hook.
 */
let folder: string;
let site: Awaited<ReturnType<typeof serve>>;

/** Sends the path unchanged; `fetch` would resolve "/../" first. */
function get(path: string, headers: Record<string, string> = {}) {
  // `request` doesn't decompress replies, so `body` holds the bytes as sent and the tests can
  // check the compression themselves.
  return new Promise<{ status?: number; headers: NodeJS.Dict<string | string[]>; body: Buffer }>(
    (resolve, reject) => {
      const { hostname, port } = new URL(site.url);
      request({ hostname, port, path, headers }, (reply) => {
        const parts: Buffer[] = [];
        reply.on('data', (part) => parts.push(part));
        reply.on('end', () =>
          resolve({ status: reply.statusCode, headers: reply.headers, body: Buffer.concat(parts) }),
        );
      })
        .on('error', reject)
        .end();
    },
  );
}

beforeAll(async () => {
  // The web root is the `site` folder inside the temporary one. That puts `secret.txt` just
  // outside the served folder, where one step up would reach it.
  folder = await mkdtemp(join(tmpdir(), 'web-'));
  await mkdir(join(folder, 'site'));
  await writeFile(join(folder, 'secret.txt'), 'secret');
  await writeFile(join(folder, 'site/index.html'), '<title>app</title>');
  // The name carries 20 hex digits after a dash, enough for the 16 or more that mark a hashed
  // name.
  await writeFile(join(folder, 'site/entry-0123456789abcdef0123.js'), 'let a = 1;');
  site = await serve({ marketplace: createMarketplace(), webRoot: join(folder, 'site'), port: 0 });
});

afterAll(async () => {
  // The server stops before its folder is deleted, so no request can look for files that are being
  // removed.
  await site.close();
  await rm(folder, { recursive: true });
});

test('one origin serves the app, its routes and the marketplace', async () => {
  // `/listing/7` matches no file and has no known extension, so it gets the app's page.
  // `/missing.js` has a known extension and must be a 404, or the browser would receive HTML as a
  // script.
  expect(String((await get('/')).body)).toContain('app');
  expect(String((await get('/listing/7?from=home')).body)).toContain('app');
  expect((await get('/missing.js')).status).toBe(404);
  expect(JSON.parse(String((await get('/api/m/meta')).body)).cats).toHaveLength(19);
  expect((await get('/media/sofa-beige-3.jpg?w=320')).headers['content-type']).toMatch('image/svg');
});

test('scripts are compressed, and browsers may cache those with a hash in their name forever', async () => {
  const script = await get('/entry-0123456789abcdef0123.js', { 'accept-encoding': 'gzip' });
  // `gunzipSync` throws on anything that isn't gzip, so this also proves that the reply was
  // compressed.
  expect(String(gunzipSync(script.body))).toBe('let a = 1;');
  expect(script.headers['cache-control']).toMatch('immutable');
  expect((await get('/')).headers['cache-control']).toBe('no-cache');
});

test('the replies of the marketplace are compressed', async () => {
  const meta = await get('/api/m/meta', { 'accept-encoding': 'gzip' });
  expect(JSON.parse(String(gunzipSync(meta.body))).cats).toHaveLength(19);
});

// URL parsing itself resolves the plain and the `%2e%2e` forms, which then stay inside the root.
// `..%2f` survives parsing and becomes a step upwards only once decoded, so it tests the folder
// check in `webFiles`.
test.each(['/../secret.txt', '/..%2fsecret.txt', '/%2e%2e/secret.txt'])(
  'a request for %s gets no file from outside the served folder',
  async (path) => {
    expect(String((await get(path)).body)).not.toContain('secret');
  },
);

// Only on Linux is 127.0.0.2 another address of the same machine without any setup.
const onLinux = process.platform === 'linux' ? test : test.skip;

onLinux('the server listens on 127.0.0.1 only, unless it gets another host', async () => {
  const marketplace = createMarketplace();
  const openServer = await serve({ marketplace, webRoot: folder, port: 0, host: '0.0.0.0' });
  const isReachable = (url: string) =>
    new Promise((resolve) => {
      // Any reply counts as reachable, whatever its status; a refused connection arrives as an
      // `error` event.
      request({ hostname: '127.0.0.2', port: new URL(url).port }, () => resolve(true))
        .on('error', () => resolve(false))
        .end();
    });
  expect([await isReachable(site.url), await isReachable(openServer.url)]).toEqual([false, true]);
  await openServer.close();
});

test('the bundler passes requests on to the marketplace, and tells it when a client disconnects', async () => {
  // The promise's executor runs at once and replaces this placeholder, so `cancel` finds the real
  // callback however early it fires.
  let onDisconnect = () => {};
  const disconnected = new Promise<void>((resolve) => (onDisconnect = resolve));
  const stream = () =>
    new ReadableStream({
      // The stream is never closed, so the reply stays open until the client leaves and `cancel`
      // runs.
      start: (controller) => controller.enqueue(new TextEncoder().encode('data: 1')),
      cancel: () => onDisconnect(),
    });
  const marketplace = {
    // POST echoes its body, which shows whether an upload arrives intact; other methods get the
    // endless stream.
    fetch: async ({ method, body }: Request) => new Response(method === 'POST' ? body : stream()),
  };
  const backend = await serve({ marketplace, webRoot: folder, port: 0 });
  const bundler = createServer(
    marketplaceAt(new URL(backend.url).port)((_asked: unknown, answer: ServerResponse) =>
      answer.end('page'),
    ),
  );
  await new Promise<void>((listening) => bundler.listen(0, '127.0.0.1', listening));
  const { port } = bundler.address() as AddressInfo;
  const send = (method: string, path: string, body?: Buffer) =>
    new Promise<IncomingMessage>((resolve, reject) => {
      request({ port, method, path }, resolve).on('error', reject).end(body);
    });
  try {
    // `/apiary` begins with the same letters as `/api/` but belongs to the page handler, so a
    // loose prefix match would fail here.
    expect(String(await buffer(await send('GET', '/apiary')))).toBe('page');
    // Three million bytes travel in many chunks, so a proxy that drops or re-encodes any part
    // fails the comparison.
    const photo = Buffer.alloc(3_000_000, 7);
    expect((await buffer(await send('POST', '/api/photos', photo))).equals(photo)).toBe(true);
    const news = await send('GET', '/api/news');
    expect(String((await once(news, 'data'))[0])).toBe('data: 1');
    // `disconnected` settles only if the bundler passes the closed connection on to the backend;
    // otherwise the test runs into its timeout.
    news.destroy();
    await disconnected;
  } finally {
    bundler.close();
    // `close` alone waits for open connections, so the remaining ones are cut to let the test
    // process end.
    bundler.closeAllConnections();
    await backend.close();
  }
});
