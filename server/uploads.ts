/*
 * Takes in a file as base64 pieces, keeps it in `state.uploads` and serves it under a public path
 * once it is whole. A POST with a key and size reserves the buffer, or returns the upload already
 * begun under that key. Each PATCH then writes at the current offset, and a POST to the upload's
 * id checks the type and gives it a `uri`. Replies to these steps go through `record`, so the
 * client reads from `offset` where to go on. The code relies on `refuse` not returning, since
 * several checks have nothing after them to stop the request.
 */
import { readFile } from 'node:fs/promises';
import path from 'node:path';

import { Hono } from 'hono';

import type { UploadKind } from '@/core/uploadApi';
import type { FileUpload } from '@/core/wire/upload';
import { MAX_BYTES, megabytes } from '@/lib/fileSizes';

import { fields, idOf, member, refuse, text, type Call, type HonoEnv } from './http';
import type { State } from './state';

/** A file that is uploaded in parts. */
export interface StoredUpload {
  id: number;
  owner: number;
  key: string;
  kind: UploadKind | 'image';
  bytes: Uint8Array<ArrayBuffer>;
  offset: number;
  /** Its public path once it is complete. */
  uri: string | null;
}

const KINDS = ['image', 'video', 'floorplan', 'panorama'] as const;

/** Routes for resumable uploads and for the uploaded files. */
export function uploads(state: State): Hono<HonoEnv> {
  function ownUpload(call: Call): StoredUpload {
    const { id } = member(call);
    const upload = state.uploads.get(idOf(call.req.param('id')) ?? 0);
    // A missing upload and one of another owner get the same 404, so the reply does not reveal
    // which ids exist.
    return upload?.owner === id ? upload : refuse(404, 'لم يعد هذا الرفع موجودًا.');
  }

  return (
    new Hono<HonoEnv>()
      .post('/api/m/image-uploads', async (call) => {
        const owner = member(call).id;
        const body = await fields(call);
        const key = text(body.key) || refuse(400, 'تعذّر رفع الملف. اختره من جديد.');
        const kind = KINDS.find((kind) => kind === (body.kind ?? 'image'));
        const size = idOf(body.size);
        // A size of 0 is refused too, so a stored upload has at least one byte to wait for.
        if (!kind || !size) return refuse(400, 'تعذّر رفع الملف. اختره من جديد.');
        const maxSize = MAX_BYTES[kind === 'video' ? 'video' : 'photo'];
        // This must come before the buffer is made, because the full announced size is allocated
        // at once.
        if (size > maxSize) refuse(413, `الملف أكبر من ${megabytes(maxSize)} ميجا.`);
        const startedUpload = [...state.uploads.values()].find(
          (upload) => upload.owner === owner && upload.key === key,
        );
        // A repeated start keeps the stored bytes and offset, so the client continues where it
        // stopped.
        if (startedUpload) return call.json(record(startedUpload));
        const id = state.nextId();
        const bytes = new Uint8Array(size);
        const upload: StoredUpload = { id, owner, key, kind, bytes, offset: 0, uri: null };
        state.uploads.set(id, upload);
        return call.json(record(upload));
      })

      .get('/api/m/image-uploads/:id', (call) => call.json(record(ownUpload(call))))

      .patch('/api/m/image-uploads/:id', async (call) => {
        const upload = ownUpload(call);
        const { offset, data } = await fields(call);
        const piece = Buffer.from(text(data), 'base64');
        // With 4 of 9 bytes stored, only the number 4 is accepted. Nothing is awaited from here
        // until the offset moves, so two requests cannot write the same piece.
        if (offset !== upload.offset || !piece.length) refuse(409, 'تعذّر رفع الملف. حاول مجددًا.');
        if (upload.offset + piece.length > upload.bytes.length)
          refuse(413, 'تعذّر رفع الملف. اختره من جديد.');
        upload.bytes.set(piece, upload.offset);
        upload.offset += piece.length;
        return call.json(record(upload));
      })

      .post('/api/m/image-uploads/:id', (call) => {
        const upload = ownUpload(call);
        if (upload.offset < upload.bytes.length) refuse(409, 'لم يكتمل رفع الملف.');
        const type = typeOf(upload.bytes);
        if (!type || type.startsWith('video') !== (upload.kind === 'video')) {
          // Otherwise the next attempt would resume this upload, and be refused again.
          state.uploads.delete(upload.id);
          return refuse(400, 'نوع الملف غير مقبول.');
        }
        // Completing again keeps the first path. PNG and WebP also end in jpg, but the content
        // type served comes from the bytes.
        upload.uri ??= `/media/${crypto.randomUUID()}.${type.startsWith('video') ? 'mp4' : 'jpg'}`;
        return call.json(record(upload));
      })

      .get('/media/:name{[0-9a-f-]{36}\\.(?:jpg|mp4)}', (call) => {
        const upload = [...state.uploads.values()].find(({ uri }) => uri === call.req.path);
        if (!upload) return refuse(404, 'الملف غير موجود.');
        return bytesResponse(call, upload.bytes, typeOf(upload.bytes) ?? '');
      })

      // The videos of the seeded listings.
      .get('/media/:name{film-[a-z]+\\.mp4}', async (call) => {
        const filmPath = path.join(__dirname, 'seed/films', call.req.param('name'));
        const bytes = await readFile(filmPath).catch(() => refuse(404, 'الملف غير موجود.'));
        return bytesResponse(call, new Uint8Array(bytes), 'video/mp4');
      })
  );
}

const record = ({ id, offset, bytes, uri }: StoredUpload): FileUpload => ({
  id,
  offset,
  size: bytes.length,
  ...(uri && { uri }),
});

/** The type of a file by its first bytes, since its name may be wrong. */
export function typeOf(bytes: Uint8Array): string | null {
  const letters = String.fromCharCode(...bytes.subarray(0, 12));
  if (letters.startsWith('\xFF\xD8\xFF')) return 'image/jpeg';
  if (letters.startsWith('\x89PNG')) return 'image/png';
  if (letters.startsWith('RIFF') && letters.endsWith('WEBP')) return 'image/webp';
  // In MP4 the first four bytes hold a box size, so the mark starts at byte 4.
  return letters.slice(4, 8) === 'ftyp' ? 'video/mp4' : null;
}

/** The whole file, or the range that a video player asks for. */
function bytesResponse(call: Call, bytes: Uint8Array<ArrayBuffer>, type: string): Response {
  const headers = { 'content-type': type, 'accept-ranges': 'bytes' };
  // A header that does not match, such as one with several ranges, leaves both ends empty and
  // yields the whole file.
  const [, from = '', to = ''] = /^bytes=(\d*)-(\d*)$/.exec(call.req.header('range') ?? '') ?? [];
  if (!from && !to) return new Response(bytes, { headers });
  const size = bytes.length;
  // "bytes=-500" asks for the last 500 bytes.
  const first = from ? Number(from) : Math.max(0, size - Number(to));
  const last = from && to ? Math.min(Number(to), size - 1) : size - 1;
  // For 50 bytes, "bytes=50-" gives first 50 and last 49, so there is nothing to send.
  if (first > last) {
    return new Response(null, { status: 416, headers: { 'content-range': `bytes */${size}` } });
  }
  return new Response(bytes.slice(first, last + 1), {
    status: 206,
    headers: { ...headers, 'content-range': `bytes ${first}-${last}/${size}` },
  });
}
