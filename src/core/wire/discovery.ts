import { flag, list, openRecord, or, text, type Read } from '@/lib/read';

/** A member's interests. Saved as a whole, with the fields that only the server knows. */
export type DiscoverySettings = Read<typeof readDiscovery>;
export const readDiscovery = openRecord({
  /** Whether the member has saved them before. */
  configured: flag,
  /** Slugs of the chosen categories; empty for all. */
  categories: list(text),
  /** Whether home starts with listings that suit the member. */
  personal: or(flag, true),
  /** Notifications about new listings that match the member's searches. */
  searchAlerts: or(flag, true),
  /** Notifications about buyers who search for what the member sells. */
  demandAlerts: or(flag, true),
});
