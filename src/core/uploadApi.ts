import { UPLOAD_TIMEOUT_MS } from './api';
import { get, send } from './requests';

/** The kinds of uploaded files other than pictures. */
export type UploadKind = 'video' | 'floorplan' | 'panorama';

/** Uploads files in pieces, so that a lost connection costs one piece and not the whole file. */
export const Uploads = {
  /** Starts an upload, or continues the earlier one with the same `key`. */
  create: (key: string, size: number, kind?: UploadKind) =>
    send('POST', '/api/m/image-uploads', { key, size, kind }, slow),
  status: (id: number) => get(`/api/m/image-uploads/${id}`, { live: true }),
  /** `data`: the bytes from `offset` on, as base64. */
  append: (id: number, offset: number, data: string) =>
    send('PATCH', `/api/m/image-uploads/${id}`, { offset, data }, slow),
  finish: (id: number) => send('POST', `/api/m/image-uploads/${id}`, undefined, slow),
};

const slow = { live: true, timeoutMs: UPLOAD_TIMEOUT_MS };
