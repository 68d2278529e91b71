import type { Operations, ReviewCase, TeamThread } from '@/core/wire/studio/team';

/** What buyers, stores and reviewers tell one another about the catalogue's goods. */
export interface TeamDatabase {
  threads: StoredThread[];
  cases: StoredCase[];
  checks: { id: string; owner: number; reference: string; at: string }[];
  /** Invitation codes, by who may hand them out. */
  codes: (Operations['referrals'][number] & { owner: number })[];
  /** By the account that was invited: who invited it. */
  invited: Record<number, number>;
  /** Prices for those who keep an offer in a list; one for each offer. */
  specials: SpecialPrice[];
}

export interface StoredThread extends Omit<TeamThread, 'title' | 'messages'> {
  id: string;
  offer: string;
  seller: number;
  buyer: number;
  /** When the buyer last came to it from the offer. */
  opened: string;
  /** The order that was placed at the price of its deal. */
  orderedBy?: string;
  messages: { id: string; from: number; name: string; body: string; at: string }[];
}

export interface StoredCase extends ReviewCase {
  id: string;
  order: string;
  reporter: number;
}

export interface SpecialPrice {
  offer: string;
  price: number;
  expires: string;
}

export const emptyTeam = (): TeamDatabase => ({
  threads: [],
  cases: [],
  checks: [],
  codes: [],
  invited: {},
  specials: [],
});
