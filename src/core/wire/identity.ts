import { maybe, orNull, record, text, type Read } from '@/lib/read';

/** How far somebody is with proving who they are. */
export type IdentityStatus = Read<typeof readIdentityStatus>;
export const readIdentityStatus = record({
  verifiedAt: orNull(text),
  /** The newest request: "pending", "rejected" with its reason, or done with. */
  request: orNull(record({ status: text, reason: maybe(text) })),
});
