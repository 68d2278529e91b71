import { maybe, orNull, record, text, type Read } from '@/lib/read';

/** The state of a member's identity verification. */
export type IdentityStatus = Read<typeof readIdentityStatus>;
export const readIdentityStatus = record({
  verifiedAt: orNull(text),
  /** The latest request. Any status but "pending" and "rejected" means that it has been dealt with. */
  request: orNull(record({ status: text, reason: maybe(text) })),
});
