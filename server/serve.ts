/*
 * Runs one HTTP server that sends marketplace paths to the given `fetch` and answers the rest from
 * the built web folder. For a file, `webFiles` turns the URL into a path, checks that it lies
 * inside the root, picks an encoding and asks `openFile` for the bytes. Compressed results stay in
 * the process-wide `fileCache` until the file's modification time changes. Paths without a known
 * extension that match no file fall back to `index.html`, so that the app can route them itself.
 */
import { readFile, stat } from 'node:fs/promises';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { extname, join, resolve, sep } from 'node:path';
import { promisify } from 'node:util';
import { brotliCompress, constants, gzip } from 'node:zlib';

import { getRequestListener } from '@hono/node-server';
import { Hono } from 'hono';
import { compress } from 'hono/compress';

import type { Marketplace } from './marketplace';
import marketplacePaths from './paths.json';

const LOOPBACK = '127.0.0.1';

/** Serves the built web app and its marketplace from one origin. */
export async function serve({
  marketplace,
  webRoot,
  port,
  host = LOOPBACK,
}: {
  /**
   * Only `fetch` is needed, so a plain object with that one method can stand in for a whole
   * marketplace.
   */
  marketplace: Pick<Marketplace, 'fetch'>;
  webRoot: string;
  /** 0 takes any free port. */
  port: number;
  /** The default lets in only this machine, because the demo accounts' passwords are public. */
  host?: string;
}): Promise<{ url: string; close(): Promise<void> }> {
  const serveFile = webFiles(webRoot);
  // `compress` skips replies that already have a `content-encoding`, so files compressed by
  // `readWebFile` aren't compressed twice.
  const site = new Hono()
    .use(compress())
    .all('*', ({ req }) =>
      marketplacePaths.some((path) => req.path.startsWith(path))
        ? marketplace.fetch(req.raw)
        : serveFile(req.raw),
    );
  const server = createServer(getRequestListener(site.fetch));
  await new Promise<void>((resolve, reject) => {
    // A failed `listen`, for example on a port in use, is reported as an event and not thrown;
    // without this the promise would never settle.
    server.once('error', reject);
    server.listen(port, host, resolve);
  });
  // The port is read back from the server because the requested one may be 0. The address exists
  // only once the server is listening.
  return {
    url: `http://${host === LOOPBACK ? 'localhost' : host}:${(server.address() as AddressInfo).port}`,
    close: () =>
      new Promise((resolve, reject) => {
        // `close` stops new connections but waits for the open ones, so the next line has to end
        // them or a long stream would hold up the promise.
        server.close((failure) => (failure ? reject(failure) : resolve()));
        server.closeAllConnections();
      }),
  };
}

/**
 * Also decides what a missing file gets: an extension listed here yields a 404, any other path
 * yields the app's page.
 */
const CONTENT_TYPES: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json',
  '.map': 'application/json',
  '.svg': 'image/svg+xml',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.webp': 'image/webp',
  '.ico': 'image/x-icon',
  '.ttf': 'font/ttf',
  '.woff2': 'font/woff2',
  '.wav': 'audio/wav',
};

const COMPRESSED = new Set(['.html', '.js', '.css', '.json', '.svg', '.ttf']);

/** Matches names with a hash. Such a file never changes, so browsers may cache it forever. */
const HASHED_NAME = /[.-][0-9a-f]{16,}\./;

interface WebFile {
  body: Buffer;
  headers: Record<string, string>;
}

/** Cache of compressed files, shared by all servers of the process. */
const fileCache = new Map<string, { modifiedAt: number; file: Promise<WebFile> }>();

/** Serves the files of a folder. Other paths are routes of the app and get `index.html`. */
function webFiles(root: string): (request: Request) => Promise<Response> {
  const base = resolve(root);

  async function openFile(path: string, encoding: Encoding): Promise<WebFile | null> {
    // A missing path and a folder both give null, which is how `/` ends up at `index.html`.
    const stats = await stat(path).catch(() => null);
    if (!stats?.isFile()) return null;
    // The encoding is part of the key because body and headers differ for each one.
    const key = `${encoding} ${path}`;
    const cached = fileCache.get(key);
    if (cached?.modifiedAt === stats.mtimeMs) return cached.file;
    const file = readWebFile(path, encoding);
    // The promise is stored before the read finishes, so simultaneous requests for one file share
    // a single read and compression.
    fileCache.set(key, { modifiedAt: stats.mtimeMs, file });
    return file;
  }

  return async (request) => {
    const path = resolve(join(base, decodePath(request.url)));
    // The separator matters: with the root `/srv/site`, a bare prefix test would also accept
    // `/srv/site-old`. The path is already decoded here, so encoded slashes are covered too.
    if (path !== base && !path.startsWith(base + sep)) return new Response(null, { status: 404 });
    const encoding = encodingOf(request);
    const isRoute = !CONTENT_TYPES[extname(path)];
    const file =
      (await openFile(path, encoding)) ??
      (isRoute ? await openFile(join(base, 'index.html'), encoding) : null);
    if (!file) return new Response('Not found', { status: 404 });
    return new Response(request.method === 'HEAD' ? null : new Uint8Array(file.body), {
      headers: file.headers,
    });
  };
}

function decodePath(url: string): string {
  try {
    return decodeURIComponent(new URL(url).pathname);
  } catch {
    // Malformed percent escapes make `decodeURIComponent` throw; such a request gets the app's
    // page.
    return '/';
  }
}

type Encoding = 'br' | 'gzip' | 'identity';

function encodingOf(request: Request): Encoding {
  const accepted = request.headers.get('accept-encoding') ?? '';
  if (/\bbr\b/.test(accepted)) return 'br';
  return /\bgzip\b/.test(accepted) ? 'gzip' : 'identity';
}

async function readWebFile(path: string, encoding: Encoding): Promise<WebFile> {
  const extension = extname(path);
  const content = await readFile(path);
  const headers: Record<string, string> = {
    'content-type': CONTENT_TYPES[extension] ?? 'application/octet-stream',
    'cache-control': HASHED_NAME.test(path) ? 'public, max-age=31536000, immutable' : 'no-cache',
  };
  if (encoding === 'identity' || !COMPRESSED.has(extension)) return { body: content, headers };
  // Quality 5 of 11 compresses far faster than Brotli's default of 11, which matters as the first
  // request waits for it.
  const body = await (encoding === 'br'
    ? promisify(brotliCompress)(content, { params: { [constants.BROTLI_PARAM_QUALITY]: 5 } })
    : promisify(gzip)(content));
  // `vary` keeps shared caches from handing this encoding to a client that didn't ask for it.
  return {
    body,
    headers: { ...headers, 'content-encoding': encoding, vary: 'accept-encoding' },
  };
}
