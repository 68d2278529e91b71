import { flag, list, maybe, or, orNull, record, text, type Read } from '@/lib/read';

import { readId } from './id';

const readTicket = record({
  id: readId,
  subject: or(text, ''),
  body: or(text, ''),
  /** The server paths of private files. */
  attachments: list(text),
  /** The status in the support team's words. */
  status: or(text, ''),
});
export type SupportTicket = Read<typeof readTicket>;

/** A decision of the moderators against the user or their listings. */
const readDecision = record({
  id: readId,
  title: or(text, ''),
  reason: or(text, ''),
  appeal: orNull(record({ id: readId, status: or(text, ''), reply: maybe(text) })),
  appeal_open: or(flag, true),
  appeal_until: maybe(text),
});
export type ModerationDecision = Read<typeof readDecision>;

export const readSupport = record({ items: list(readTicket), decisions: list(readDecision) });
export type Support = Read<typeof readSupport>;

export const readSupportUpload = record({ uri: text });
