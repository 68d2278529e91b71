/*
 * Keeps the video, floor plan and panorama of each listing. The sets live in a map inside
 * listingMedia, not in the state, and start with the examples whose title beginnings match.
 * Reading is open to everybody, while replacing a set takes the seller and files that they have
 * uploaded.
 */
import { Hono } from 'hono';

import type { ListingMediaSet } from '@/core/wire/listingMedia';

import { fields, refuse, text, type HonoEnv } from '../http';
import { MEDIA } from '../seed/media';
import type { State } from '../state';
import { listingOr404, ownListing } from './listings';

const KINDS = ['video', 'floorplan', 'panorama'] as const;
const NO_MEDIA: ListingMediaSet = { video: '', floorplan: '', panorama: '' };

export function listingMedia(state: State): Hono<HonoEnv> {
  const mediaSets = new Map<number, ListingMediaSet>();
  // Runs once, when the routes are created. Listings published later start with NO_MEDIA.
  for (const [id, { title }] of state.listings) {
    const example = MEDIA.find(({ titleStart }) => title.startsWith(titleStart));
    if (example) mediaSets.set(id, { ...NO_MEDIA, ...example.media });
  }

  // The kind must match as well, so an uploaded video can't be used as a floor plan.
  const hasUploaded = (accountId: number, kind: (typeof KINDS)[number], uri: string) =>
    [...state.uploads.values()].some(
      (upload) => upload.owner === accountId && upload.kind === kind && upload.uri === uri,
    );

  return new Hono<HonoEnv>()
    .get('/api/m/listings/:id/media', (call) =>
      call.json(mediaSets.get(listingOr404(state, call.req.param('id')).id) ?? NO_MEDIA),
    )
    .put('/api/m/listings/:id/media', async (call) => {
      const { id, sellerId } = ownListing(state, call, call.req.param('id'));
      const oldMedia = mediaSets.get(id) ?? NO_MEDIA;
      const body = await fields(call);
      // A copy, because NO_MEDIA is shared by all listings without media.
      const newMedia = { ...NO_MEDIA };
      for (const kind of KINDS) {
        const uri = text(body[kind]);
        // An unchanged address passes without an upload, so sellers can keep the seeded examples,
        // which need not be among the uploads. Empty text clears the kind.
        const isNew = uri !== '' && uri !== oldMedia[kind];
        if (isNew && !hasUploaded(sellerId, kind, uri)) refuse(400, 'الملف غير موجود.');
        newMedia[kind] = uri;
      }
      // Stored only after every kind has passed. A refusal in the loop leaves the old set in
      // place.
      mediaSets.set(id, newMedia);
      return call.json(newMedia);
    });
}
