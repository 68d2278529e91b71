import { Hono } from 'hono';

import type { ListingMediaSet } from '@/core/wire/listingMedia';

import { fields, refuse, text, type Caller } from '../http';
import { MEDIA } from '../seed/media';
import type { State } from '../state';
import { listingOr404, ownListing } from './listings';

const KINDS = ['video', 'floorplan', 'panorama'] as const;
const NONE: ListingMediaSet = { video: '', floorplan: '', panorama: '' };

export function listingMedia(state: State): Hono<Caller> {
  const kept = new Map<number, ListingMediaSet>();
  for (const [id, { title }] of state.listings) {
    const own = MEDIA.find(({ titleStart }) => title.startsWith(titleStart));
    if (own) kept.set(id, { ...NONE, ...own.media });
  }

  return new Hono<Caller>()
    .get('/api/m/listings/:id/media', (call) =>
      call.json(kept.get(listingOr404(state, call.req.param('id')).id) ?? NONE),
    )
    .put('/api/m/listings/:id/media', async (call) => {
      const { id, sellerId: owner } = ownListing(state, call, call.req.param('id'));
      const before = kept.get(id) ?? NONE;
      const body = await fields(call);
      const next = { ...NONE };
      for (const kind of KINDS) {
        next[kind] = text(body[kind]);
        const uploaded = [...state.uploads.values()].some(
          (upload) => upload.uri === next[kind] && upload.owner === owner && upload.kind === kind,
        );
        if (next[kind] && next[kind] !== before[kind] && !uploaded) refuse(400, 'الملف غير موجود.');
      }
      kept.set(id, next);
      return call.json(next);
    });
}
