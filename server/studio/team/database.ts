import type { Operations, ReviewCase, TeamThread } from '@/core/wire/studio/team';

/** The data of the operations page. */
export interface TeamDatabase {
  threads: StoredThread[];
  cases: StoredCase[];
  checks: { id: string; owner: number; reference: string; at: string }[];
  /** Invitation codes, each with the member who can hand it out. */
  codes: (Operations['referrals'][number] & { owner: number })[];
  /** By the id of an invited account: the id of the account that invited it. */
  referrerOf: Record<number, number>;
  /** Prices for members who keep an offer in a list; one for each offer. */
  specialPrices: SpecialPrice[];
}

export interface StoredThread extends Omit<TeamThread, 'title' | 'messages'> {
  id: string;
  offer: string;
  seller: number;
  buyer: number;
  /** When the buyer last opened the thread from the offer's page. */
  openedAt: string;
  /** The order that was placed at the agreed price. */
  orderId?: string;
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
  referrerOf: {},
  specialPrices: [],
});
