/** What a member wants to see and hear of. */
export interface DiscoverySettings {
  /** Whether the member has ever saved them. */
  configured: boolean;
  /** Category slugs; none means all. */
  categories: string[];
  /** Home puts first what fits the member. */
  personal: boolean;
  /** Alerts for new listings that fit the member's searches. */
  searchAlerts: boolean;
  /** Alerts for what buyers look for in the member's trade. */
  demandAlerts: boolean;
}
