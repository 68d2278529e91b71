import {
  checked,
  flag,
  itemsOf,
  list,
  maybe,
  oneOf,
  or,
  orNull,
  record,
  text,
  type Read,
} from '@/lib/read';

/** The filters that the server found in a search text, as labels, and the remaining words. */
export const readParsedSearch = record({ chips: list(text), q: maybe(text) });

export type SuggestItem = Read<typeof readSuggestItem>;
const readSuggestItem = record({
  /** An unknown kind counts as a search term. */
  kind: or(oneOf('category', 'brand', 'term', 'place'), 'term'),
  label: text,
  q: maybe(text),
  /** The slug of the category or subcategory. */
  cat: maybe(text),
  hint: maybe(text),
});

/** Suggestions for a partly typed search. */
export type SuggestReply = Read<typeof readSuggestReply>;
export const readSuggestReply = record({
  items: list(readSuggestItem),
  didYouMean: orNull(text),
  parsed: orNull(readParsedSearch),
});

/** The most frequent searches in a market. */
export const readTrending = itemsOf(checked(text, (words) => words.trim() !== ''));

/** Whether the server will notify the user of new listings that match the search. */
export const readSearchIntent = record({ watching: or(flag, false) });
