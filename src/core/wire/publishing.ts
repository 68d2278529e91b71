import { maybe, number, or, record, text, type Read } from '@/lib/read';

/** What becomes of a listing that was sent. */
export type PublishedListing = Read<typeof readPublished>;
export const readPublished = record({
  id: number,
  /** "moderated" while somebody looks at it before buyers do. */
  status: maybe(text),
  /** About the review, in Arabic. */
  notice: maybe(text),
});

/** A listing that was begun elsewhere and waits on the server. */
export type ServerDraft = Read<typeof readServerDraft>;
export const readServerDraft = record({
  id: number,
  sub: or(text, ''),
  title: or(text, ''),
  body: or(text, ''),
  price: maybe(number),
  /** An Egyptian city. */
  city: maybe(number),
  phone: maybe(text),
});
