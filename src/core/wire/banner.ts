import { anything, flag, itemsOf, maybe, record, text, type Read } from '@/lib/read';

import { readId } from './id';

/** What staff put on a page to lead somewhere else. */
export type PromoBanner = Read<typeof readBanner>;
const readBanner = record({
  id: readId,
  title: text,
  subtitle: maybe(text),
  /** What its pill says. */
  cta: maybe(text),
  image: maybe(text),
  /** Its ground. */
  tint: maybe(text),
  target_kind: maybe(text),
  /** A category, a listing, a path of the app or, when `external`, a web address. */
  target: anything,
  external: maybe(flag),
});
export const readBanners = itemsOf(readBanner);
