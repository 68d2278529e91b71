/*
 * Keeps the ownership documents that sellers upload and reports how far their requests have come.
 * Requests live in a map in memory with one entry per listing, while the verified mark comes from
 * a separate fixed set, so submitting or withdrawing doesn't change it. Uploaded files are checked
 * and read first, then stored with a pending request. Both changes answer with the same owner's
 * view that the listing's page uses.
 */
import type { PropertyDocsState } from '@/core/wire/propertyTools';
import { MAX_BYTES } from '@/lib/fileSizes';

import { isPdf } from '../files';
import { refuse, text, type Call } from '../http';
import { ownListing } from '../listing/listings';
import { listingByTitle } from '../seed/listingByTitle';
import { VERIFIED_LISTINGS } from '../seed/topics';
import type { Listing, State } from '../state';
import { typeOf } from '../uploads';

/**
 * The note is stored, but the state sent to the owner leaves it out.
 */
interface Review {
  id: number;
  status: 'pending' | 'approved' | 'rejected' | 'withdrawn';
  reason: string;
  note: string;
  /** Private: no request returns the contents. */
  files: { name: string; bytes: Uint8Array }[];
}

const MAX_FILES = 5;
const MAX_NOTE = 500;

/** Documents that prove who owns a property. Visitors learn only whether they were verified. */
export function propertyDocs(state: State) {
  const verifiedIds = new Set(
    VERIFIED_LISTINGS.map((titleStart) => listingByTitle(state, titleStart).id),
  );
  /** The newest request for each listing, by listing id. */
  const reviews = new Map<number, Review>();

  function stateOf({ id }: Listing, isOwner: boolean): PropertyDocsState {
    // A visitor gets null here, the same as for a listing without a request, so its existence
    // isn't revealed.
    const review = isOwner ? reviews.get(id) : undefined;
    return {
      verified: verifiedIds.has(id),
      review: review
        ? {
            id: review.id,
            status: review.status,
            reason: review.reason,
            files: review.files.map(({ name }) => name),
          }
        : null,
    };
  }

  return {
    stateOf,

    async submit(listing: Listing, form: FormData): Promise<PropertyDocsState> {
      // The only wait comes before the check for a pending request. From there to the set call
      // nothing can interleave, so two uploads sent together can't both become pending.
      const files = await Promise.all(form.getAll('files').map(readDocument));
      if (reviews.get(listing.id)?.status === 'pending') {
        refuse(409, 'لديك طلب قيد المراجعة بالفعل.');
      }
      if (!files.length) refuse(400, 'أرفق ملفًا.');
      if (files.length > MAX_FILES) refuse(400, 'حتى 5 ملفات.');
      const id = state.nextId();
      const note = text(form.get('note')).slice(0, MAX_NOTE);
      // Replaces a decided or withdrawn request, along with any files it still held.
      reviews.set(listing.id, { id, status: 'pending', reason: '', note, files });
      return stateOf(listing, true);
    },

    /** Withdraws a pending request. A decided one keeps its status, but its files are deleted, too. */
    withdraw(call: Call, id: unknown): PropertyDocsState {
      // The map is keyed by listing, so a request id needs a scan. The comparison is strict: an id
      // sent as text finds nothing.
      const entry = [...reviews].find(([, review]) => review.id === id);
      if (!entry) return refuse(404, 'الطلب غير موجود.');
      const [listingId, review] = entry;
      // The owner check has to stay above the two changes below, since any caller can send any id.
      const listing = ownListing(state, call, listingId);
      review.files = [];
      if (review.status === 'pending') review.status = 'withdrawn';
      return stateOf(listing, true);
    },
  };
}

async function readDocument(file: FormDataEntryValue): Promise<Review['files'][number]> {
  // A form field that holds plain text arrives as a string instead of a file.
  if (typeof file === 'string') return refuse(400, 'أرفق ملفًا.');
  if (file.size > MAX_BYTES.document) refuse(413, 'الملف أكبر من 10 ميجا.');
  const bytes = new Uint8Array(await file.arrayBuffer());
  // The image type is judged from the bytes, not from the file's name.
  if (!(await isPdf(file)) && !['image/jpeg', 'image/png'].includes(typeOf(bytes) ?? '')) {
    refuse(400, 'نوع الملف غير مقبول.');
  }
  return { name: file.name, bytes };
}
