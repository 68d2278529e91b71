import type { AccountAttributes } from '@/core/wire/business';
import type { AutoReplySettings } from '@/core/wire/conversation';
import type { DiscoverySettings } from '@/core/wire/discovery';
import type { IdentityStatus } from '@/core/wire/identity';
import type { ListingAttrs } from '@/core/wire/listing';
import type { ResumeFile } from '@/core/wire/privateFiles';
import type { ProfileDetails } from '@/core/wire/profileDetails';
import type { Release } from '@/core/wire/release';
import type { ContactPolicy } from '@/core/wire/security';
import type { SellerCompany, SellerProfile, SellerReview } from '@/core/wire/seller';
import type { AccountType } from '@/core/wire/user';
import type { MarketCode } from '@/locale/markets';

import type { CodeDesk } from './account/codes';
import type { KeptSearch, KeptWatch } from './alerts';
import type { IdentityPapers } from './account/identity';
import type { Live } from './chat/live';
import type { Agreement } from './chat/offers';
import type { Conversation } from './chat/talk';
import type { Kept } from './files';
import type { Plan } from './later';
import type { Auction } from './listing/bidding';
import type { PriceDrop } from './listing/priceDrops';
import type { Inbox } from './notices';
import type { Inspection } from './partners/inspections';
import type { Deal } from './payments/deals';
import type { PaymentDesk } from './payments/desk';
import type { Payout } from './payments/earnings';
import type { CashOrder } from './payments/orders';
import type { Points } from './shop/points';
import type { Referral } from './shop/referrals';
import type { SpecialistDesk } from './specialists/desk';
import type { ShopDatabase } from './studio/database';
import type { Visit } from './studio/visits';
import type { SupportDesk } from './support/desk';
import type { StoredUpload } from './uploads';

export interface Account {
  id: number;
  name: string;
  phone: string;
  /** By a code that was sent to it. */
  phoneVerified: boolean;
  /** Who sees the number. */
  contactPolicy: ContactPolicy;
  /** As typed: this marketplace lives in memory and guards nothing but itself. */
  password: string;
  accountType: AccountType;
  businessName: string | null;
  cityId: number | null;
  market: MarketCode;
  verified: boolean;
  avatar: string | null;
  createdAt: number;
  /** Stars out of five, or null before the first review. */
  rating: number | null;
  /** A proven address: codes for a new password go there. */
  email: string | null;
  /** Sign-in provider to the address it knows the person by. */
  social: Map<string, string>;
  /** Asked for at each sign-in, beside the password. */
  authenticator: Authenticator | null;
  /** The newest request for the badge of a proven identity. */
  identityRequest: IdentityStatus['request'];
  /** When the badge was given; those that came with it have had it from the start. */
  verifiedAt?: number;
  /** What somebody does in the staff; only they see its pages. */
  staffRole?: string;
  /** Why nobody can sign in, and the listings and the shops' offers that went with it. */
  suspended?: { reason: string; listings: Listing[]; offers: string[] };
  /** Percent of conversations answered, and the usual wait in minutes. */
  response: { rate: number; minutes: number } | null;
}

export interface Authenticator {
  secret: string;
  /** The time step of the last code taken: each serves once. */
  lastStep: number;
  backupCodes: Set<string>;
}

/** One device that is signed in. */
interface SignIn {
  id: number;
  account: number;
  at: number;
  expires: number;
}

export type ListingStatus = 'active' | 'sold' | 'expired' | 'moderated' | 'deleted';

export interface Listing {
  id: number;
  title: string;
  body: string;
  /** Whole units of the item's market's currency. */
  price: number;
  market: MarketCode;
  status: ListingStatus;
  sub: string;
  place: Place;
  images: string[];
  createdAt: number;
  confirmedAt: number | null;
  /** When it was last put up again, after it was sold or had ended. */
  backSince?: number;
  /** The owner is no longer asked whether it is still there. */
  reminderMuted?: true;
  sellerId: number;
  negotiable: boolean;
  /** For this listing alone; null is the seller's own. */
  phone: string | null;
  featured: boolean;
  promotion: string | null;
  attrs: ListingAttrs;
  views: number;
  calls: number;
  /** Oldest first; the last entry is the price of today. */
  history: { at: number; price: number }[];
  inspected: boolean;
  /** Somebody has paid for it, and the money waits. */
  paid?: true;
  /** Since it came to the market; whoever agreed last stands last. */
  agreed: Agreement[];
  /** Newest first. */
  comments: Comment[];
}

export interface Comment {
  id: number;
  /** The account. */
  author: number;
  rating: number | null;
  body: string;
}

/** What others say of somebody they dealt with. */
interface Reputation {
  /** Newest first. */
  reviews: SellerReview[];
  serviceReviews: SellerProfile['serviceReviews'];
  deals: number;
}

/** A business beyond its account. */
export interface Shop {
  description: string;
  company: SellerCompany | null;
}

/** What somebody who looks for work tells employers; without a headline it isn't finished. */
export interface Cv {
  headline: string;
  experience: string;
  education: string;
  skills: string;
  portfolio: string;
  contact: string;
  files: ResumeFile[];
}

/** Where an item is. Only Egypt has governorates and cities with ids. */
export interface Place {
  gov: number | null;
  city: number | null;
  region: string;
  name: string;
  lat: number;
  lng: number;
}

/** What several subsystems need. What only one needs stays in its own file. */
export interface State {
  now(): number;
  accounts: Map<number, Account>;
  /** By Bearer token. */
  tokens: Map<string, SignIn>;
  codes: CodeDesk;
  listings: Map<number, Listing>;
  /** By listing, as are the price drops. */
  auctions: Map<number, Auction>;
  priceDrops: Map<number, PriceDrop>;
  /** By listing: what it went for, where the seller told. */
  finalPrices: Map<number, number>;
  conversations: Map<number, Conversation>;
  /** Tells who has a conversation open what happens in it. */
  live: Live;
  payments: PaymentDesk;
  /** Purchases whose money waits, the oldest first. */
  deals: Map<string, Deal>;
  /** By account: the earnings that were asked for, the newest first. */
  payouts: Map<number, Payout[]>;
  /** Listings that are paid for at the door, the newest first. */
  cashOrders: CashOrder[];
  support: SupportDesk;
  /** By account: what proves an identity, until it has been looked at. */
  identityPapers: Map<number, IdentityPapers>;
  /** What shoppers earn with orders and visits, and spend on orders. */
  points: Points;
  /** By the account that was brought. */
  referrals: Map<number, Referral>;
  /** The shops' goods, orders and companies. */
  studio: ShopDatabase;
  /** The oldest first. */
  visits: Visit[];
  specialists: SpecialistDesk;
  /** What partners were asked to look into, the newest first. */
  inspections: Inspection[];
  /** What will happen by itself; `later` adds to it. */
  plans: Plan[];
  /** Account id to what it was told, and how it wants to be. */
  inboxes: Map<number, Inbox>;
  /** Market to the last search for stock goods that found nothing, and the sellers who reacted. */
  demand: Map<MarketCode, { at: number; answered: Set<number> }>;
  uploads: Map<number, StoredUpload>;
  /** Papers and pictures, by the path they are read at. */
  files: Map<string, Kept>;
  /** Account id to the listings it saved, oldest first. */
  favourites: Map<number, Set<number>>;
  /** Account id to what it opened and when, latest last. */
  viewed: Map<number, Map<number, number>>;
  /** Account id to the accounts it follows. */
  follows: Map<number, Set<number>>;
  reputations: Map<number, Reputation>;
  shops: Map<number, Shop>;
  /** What people tell of themselves on their public page, and of their business. */
  details: Map<number, ProfileDetails>;
  attributes: Map<number, AccountAttributes>;
  /** Account id to its CV. */
  cvs: Map<number, Cv>;
  /** By account: what answers while its owner is away. */
  autoReplies: Map<number, AutoReplySettings>;
  /** Account id to the accounts it blocked. */
  blocked: Map<number, Set<number>>;
  /** Account id to the searches it wants to hear of, the newest first. */
  searches: Map<number, KeptSearch[]>;
  /** Account id to the listings whose price it waits for. */
  watches: Map<number, Map<number, KeptWatch>>;
  /** Account id to what it wants to see and hear of. */
  interests: Map<number, DiscoverySettings>;
  /** What the app is told when it asks for its newest version. */
  release: Release | null;
  nextId(): number;
}

/** Whether a member wants nothing to do with another. */
export const hasBlocked = ({ blocked }: State, member: number, other: number): boolean =>
  blocked.get(member)?.has(other) ?? false;

/** What somebody has written is hidden from whoever has blocked them. */
export const isHidden = (state: State, viewer: Account | null, author: number): boolean =>
  viewer !== null && hasBlocked(state, viewer.id, author);

/** The set or map kept for an account, made on first use. */
export function ownOf<T>(table: Map<number, T>, account: number, make: () => T): T {
  let own = table.get(account);
  if (own === undefined) table.set(account, (own = make()));
  return own;
}
