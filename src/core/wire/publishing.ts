import { maybe, number, or, record, text, type Read } from '@/lib/read';

/** The reply to the publication of a listing. */
export type PublishedListing = Read<typeof readPublishedListing>;
export const readPublishedListing = record({
  id: number,
  /** "moderated" while the staff review the listing, which buyers don't see yet. */
  status: maybe(text),
  /** A note about the review, in Arabic. */
  notice: maybe(text),
});

/** The draft of a listing that the member began on another device. */
export type ServerDraft = Read<typeof readServerDraft>;
export const readServerDraft = record({
  id: number,
  sub: or(text, ''),
  title: or(text, ''),
  body: or(text, ''),
  price: maybe(number),
  /** The id of an Egyptian city. */
  city: maybe(number),
  phone: maybe(text),
});
