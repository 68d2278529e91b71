import { flag, list, or, record, text, type Read } from '@/lib/read';

/** What a member wants to see and hear of. */
export type DiscoverySettings = Read<typeof readDiscovery>;
export const readDiscovery = record({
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
