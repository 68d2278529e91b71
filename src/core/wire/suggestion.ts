/*
 * Reads a list of user suggestions; apart from the id, title and reply fields, each text field
 * falls back to empty text.
 */
import { itemsOf, maybe, or, record, text, type Read } from '@/lib/read';

import { readId } from './id';

const readSuggestion = record({
  id: readId,
  title: text,
  body: or(text, ''),
  topic: or(text, ''),
  status: or(text, ''),
  created_at: or(text, ''),
  admin_reply: maybe(text),
  replied_at: maybe(text),
});
export type UserSuggestion = Read<typeof readSuggestion>;

export const readSuggestionList = itemsOf(readSuggestion);
