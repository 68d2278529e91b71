import { anything, flag, itemsOf, maybe, record, text, type Read } from '@/lib/read';

import { readId } from './id';

/** A banner that staff place on a page as a link to something else. */
export type PromoBanner = Read<typeof readBanner>;
const readBanner = record({
  id: readId,
  title: text,
  subtitle: maybe(text),
  /** The text of its button. */
  cta: maybe(text),
  image: maybe(text),
  /** Its background colour. */
  tint: maybe(text),
  target_kind: maybe(text),
  /** A category, a listing, a path of the app or, when `external`, a web address. */
  target: anything,
  external: maybe(flag),
});
export const readBanners = itemsOf(readBanner);
