import { anything, flag, itemsOf, maybe, record, text, type Read } from '@/lib/read';

import { readId } from './id';

/** A banner that the staff place on a page. Pressing it opens `target`. */
export type PromoBanner = Read<typeof readBanner>;
const readBanner = record({
  id: readId,
  title: text,
  subtitle: maybe(text),
  /** The button's text. */
  cta: maybe(text),
  image: maybe(text),
  /** The background colour. */
  tint: maybe(text),
  target_kind: maybe(text),
  /** A category, a listing, a path of the app or, when `external`, a web address. */
  target: anything,
  external: maybe(flag),
});
export const readBanners = itemsOf(readBanner);
