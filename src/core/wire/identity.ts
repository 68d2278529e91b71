import { maybe, orNull, record, text, type Read } from '@/lib/read';

/** The state of a member's identity verification. */
export type IdentityStatus = Read<typeof readIdentityStatus>;
export const readIdentityStatus = record({
  verifiedAt: orNull(text),
  /** The latest request: "pending" or "rejected" with a reason; any other is finished. */
  request: orNull(record({ status: text, reason: maybe(text) })),
});
