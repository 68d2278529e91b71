export type AlertFrequency = 'instant' | 'daily' | 'weekly';

export interface SearchAlerts {
  frequency?: AlertFrequency;
  /** Also a notification on the phone; on when absent. */
  push?: boolean;
  /** Waits for the first listing that matches. */
  available?: boolean;
}

/** A search that the server goes on with: "/api/m/saved-searches". */
export interface SavedSearch extends SearchAlerts {
  id: number;
  title: string;
  query: object;
  paused?: boolean;
  /** Made by the server from the latest search; it ends after a month. */
  automatic?: boolean;
  /** Matches since the results were last opened, and since the search was saved. */
  fresh?: number;
  matched?: number;
}

/** Whether somebody waits for a listing to get cheaper. */
export interface PriceWatch {
  watching: boolean;
  /** Null is any drop. */
  target: number | null;
  /** Saved listings are watched anyway. */
  favorite: boolean;
}

export interface WatchedPrice {
  listing: number;
  title: string;
  price: number;
  /** The price when the watch began. */
  base_price: number;
  target_price: number | null;
  /** Of the listing: "active" while it is on sale. */
  status: string;
}
