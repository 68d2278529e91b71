import { flag, list, openRecord, or, text, type Read } from '@/lib/read';

/** A member's interests. The app sends the whole record back, including fields that it doesn't know. */
export type DiscoverySettings = Read<typeof readDiscovery>;
export const readDiscovery = openRecord({
  /** Whether the member has saved their interests before. */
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
