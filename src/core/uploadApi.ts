import { UPLOAD_TIMEOUT_MS } from './api';
import { get, send } from './requests';

/** What a file is for, where that isn't simply a picture. */
export type UploadKind = 'video' | 'floorplan' | 'panorama';

/** Files that go up in pieces, so that a cut costs one piece and not the file. */
export const Uploads = {
  /** The same key twice is the same upload. */
  create: (key: string, size: number, kind?: UploadKind) =>
    send('POST', '/api/m/image-uploads', { key, size, kind }, patient),
  status: (id: number) => get(`/api/m/image-uploads/${id}`, { live: true }),
  /** `data`: the bytes from `offset` on, as base64. */
  append: (id: number, offset: number, data: string) =>
    send('PATCH', `/api/m/image-uploads/${id}`, { offset, data }, patient),
  finish: (id: number) => send('POST', `/api/m/image-uploads/${id}`, undefined, patient),
};

const patient = { live: true, timeoutMs: UPLOAD_TIMEOUT_MS };
