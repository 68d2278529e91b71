import { flag, list, maybe, or, orNull, record, text, type Read } from '@/lib/read';

import { readId } from './id';

const readTicket = record({
  id: readId,
  subject: or(text, ''),
  body: or(text, ''),
  /** Addresses that only their owner may open. */
  attachments: list(text),
  /** In the words of the team. */
  status: or(text, ''),
});
export type SupportTicket = Read<typeof readTicket>;

/** Something that was decided against the user or what they published. */
const readDecision = record({
  id: readId,
  title: or(text, ''),
  reason: or(text, ''),
  /** The objection that was made already. */
  appeal: orNull(record({ id: readId, status: or(text, ''), reply: maybe(text) })),
  appeal_open: or(flag, true),
  appeal_until: maybe(text),
});
export type ModerationDecision = Read<typeof readDecision>;

export const readSupport = record({ items: list(readTicket), decisions: list(readDecision) });
export type Support = Read<typeof readSupport>;

export const readSupportUpload = record({ uri: text });
