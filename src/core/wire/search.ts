import {
  flag,
  itemsOf,
  list,
  maybe,
  oneOf,
  or,
  orNull,
  record,
  text,
  where,
  type Read,
} from '@/lib/read';

/** How the server reads a text: short texts to show, and the words left over. */
export const readUnderstood = record({ chips: list(text), q: maybe(text) });

export type SuggestItem = Read<typeof readSuggestItem>;
const readSuggestItem = record({
  /** Any other kind is a term to search for. */
  kind: or(oneOf('category', 'brand', 'term', 'place'), 'term'),
  label: text,
  q: maybe(text),
  /** Slug of a category or subcategory. */
  cat: maybe(text),
  hint: maybe(text),
});

/** What is suggested while somebody types. */
export type SuggestReply = Read<typeof readSuggestReply>;
export const readSuggestReply = record({
  items: list(readSuggestItem),
  didYouMean: orNull(text),
  parsed: orNull(readUnderstood),
});

/** What a market searches for most. */
export const readTrending = itemsOf(where(text, (words) => words.trim() !== ''));

/** Whether the server goes on looking for what somebody searched for. */
export const readSearchIntent = record({ watching: or(flag, false) });
