import { flag, list, openRecord, or, text, type Read } from '@/lib/read';

/** What a member wants to see and hear of. Saved whole: what else the server keeps goes back to it. */
export type DiscoverySettings = Read<typeof readDiscovery>;
export const readDiscovery = openRecord({
  /** Whether the member has ever saved them. */
  configured: flag,
  /** Category slugs; none means all. */
  categories: list(text),
  /** Home puts first what fits the member. */
  personal: or(flag, true),
  /** Alerts for new listings that fit the member's searches. */
  searchAlerts: or(flag, true),
  /** Alerts for what buyers look for in the member's trade. */
  demandAlerts: or(flag, true),
});
