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

import type { OneTimeCodes } from './account/codes';
import type { IdentityPapers } from './account/identity';
import type { StoredSearch, StoredWatch } from './alerts';
import type { Live } from './chat/live';
import type { Agreement } from './chat/offers';
import type { Conversation } from './chat/talk';
import type { StoredFile } from './files';
import type { ScheduledCallback } from './later';
import type { Auction } from './listing/bidding';
import type { PriceDrop } from './listing/priceDrops';
import type { Inbox } from './notices';
import type { Inspection } from './partners/inspections';
import type { Deal } from './payments/deals';
import type { Payout } from './payments/earnings';
import type { PaymentLedger } from './payments/ledger';
import type { CashOrder } from './payments/orders';
import type { Points } from './shop/points';
import type { Referral } from './shop/referrals';
import type { SpecialistData } from './specialists/data';
import type { ShopDatabase } from './studio/database';
import type { Visit } from './studio/visits';
import type { SupportData } from './support/data';
import type { StoredUpload } from './uploads';

export interface Account {
  id: number;
  name: string;
  phone: string;
  /** Whether the owner entered a code that was sent to the number. */
  phoneVerified: boolean;
  /** Decides who may see the phone number. */
  contactPolicy: ContactPolicy;
  /** In plain text, since the marketplace runs in memory with invented people. */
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
  /** Verified. Codes for a new password are sent to it. */
  email: string | null;
  /** The person's e-mail address at each linked sign-in provider. */
  social: Map<string, string>;
  /** The authenticator app, if two-step sign-in is on. Its code is asked for after the password. */
  authenticator: Authenticator | null;
  /** The newest request to verify the owner's identity. */
  identityRequest: IdentityStatus['request'];
  /** When the identity was verified; undefined for accounts that were verified from the start. */
  verifiedAt?: number;
  /** The role of a staff member. Only accounts with one can open the staff's pages. */
  staffRole?: string;
  /** Set while the account is suspended: the reason, and the listings and offers to restore afterwards. */
  suspended?: { reason: string; listings: Listing[]; offers: string[] };
  /** Percent of conversations answered, and the usual wait in minutes. */
  response: { rate: number; minutes: number } | null;
}

export interface Authenticator {
  secret: string;
  /** The time step of the last accepted code, so that each code works only once. */
  lastStep: number;
  backupCodes: Set<string>;
}

/** A signed-in device. */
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
  /** In the market's currency: pounds, not piastres. */
  price: number;
  market: MarketCode;
  status: ListingStatus;
  sub: string;
  place: Place;
  images: string[];
  createdAt: number;
  confirmedAt: number | null;
  /** When it was last listed again, after a sale or its expiry. */
  backSince?: number;
  /** The owner switched off the reminders to confirm that it is still available. */
  reminderMuted?: true;
  sellerId: number;
  negotiable: boolean;
  /** A number for this listing only; null for the seller's own. */
  phone: string | null;
  featured: boolean;
  promotion: string | null;
  attrs: ListingAttrs;
  views: number;
  calls: number;
  /** Oldest first; the last entry is the current price. */
  history: { at: number; price: number }[];
  inspected: boolean;
  /** A buyer has paid for it through escrow. */
  paid?: true;
  /** Prices agreed on since it was last listed, the latest last. */
  agreed: Agreement[];
  /** Oldest first. */
  comments: Comment[];
}

export interface Comment {
  id: number;
  /** The author's account id. */
  author: number;
  rating: number | null;
  body: string;
}

/** Reviews and completed deals of a seller. */
interface Reputation {
  /** Newest first. */
  reviews: SellerReview[];
  serviceReviews: SellerProfile['serviceReviews'];
  /** The number of completed deals. */
  deals: number;
}

/** The store page of a business. */
export interface Shop {
  description: string;
  company: SellerCompany | null;
}

/** The CV of a job seeker. It is unfinished without a headline. */
export interface Cv {
  headline: string;
  experience: string;
  education: string;
  skills: string;
  portfolio: string;
  contact: string;
  files: ResumeFile[];
}

/** The location of a listing. `gov` and `city` are ids, which only Egypt has. */
export interface Place {
  gov: number | null;
  city: number | null;
  region: string;
  name: string;
  lat: number;
  lng: number;
}

/** State that several subsystems share. State of a single subsystem stays in its own file. */
export interface State {
  now(): number;
  accounts: Map<number, Account>;
  /** By Bearer token. */
  tokens: Map<string, SignIn>;
  codes: OneTimeCodes;
  listings: Map<number, Listing>;
  /** By listing id, like `priceDrops`. */
  auctions: Map<number, Auction>;
  priceDrops: Map<number, PriceDrop>;
  /** Listing id to the price it was sold for, if the seller reported it. */
  finalPrices: Map<number, number>;
  conversations: Map<number, Conversation>;
  /** Sends events to members who have a conversation open. */
  live: Live;
  payments: PaymentLedger;
  /** Purchases through escrow, the oldest first. */
  deals: Map<string, Deal>;
  /** Account id to its requested payouts, the newest first. */
  payouts: Map<number, Payout[]>;
  /** Cash-on-delivery orders of listings, the newest first. */
  cashOrders: CashOrder[];
  support: SupportData;
  /** Account id to the identity documents that wait for a review. */
  identityPapers: Map<number, IdentityPapers>;
  /** Loyalty points of shoppers. */
  points: Points;
  /** By the id of the invited account. */
  referrals: Map<number, Referral>;
  /** The shops' goods, orders and companies. */
  studio: ShopDatabase;
  /** Searches, page views and contacts for analytics, the oldest first. */
  visits: Visit[];
  specialists: SpecialistData;
  /** Inspections ordered from partners, the newest first. */
  inspections: Inspection[];
  /** Scheduled callbacks; `later` adds them. */
  scheduledCallbacks: ScheduledCallback[];
  /** Account id to its notifications and their settings. */
  inboxes: Map<number, Inbox>;
  /** By market: the last search for goods in stock without a result, and the sellers who responded. */
  demand: Map<MarketCode, { at: number; answered: Set<number> }>;
  uploads: Map<number, StoredUpload>;
  /** Uploaded documents and pictures, by the path of their address. */
  files: Map<string, StoredFile>;
  /** Account id to the listings it saved, oldest first. */
  favourites: Map<number, Set<number>>;
  /** Account id to the listings it opened and when, the latest last. */
  viewed: Map<number, Map<number, number>>;
  /** Account id to the accounts it follows. */
  follows: Map<number, Set<number>>;
  reputations: Map<number, Reputation>;
  shops: Map<number, Shop>;
  /** Public profiles by account id; `attributes` has the business details. */
  details: Map<number, ProfileDetails>;
  attributes: Map<number, AccountAttributes>;
  cvs: Map<number, Cv>;
  /** Account id to its automatic reply. */
  autoReplies: Map<number, AutoReplySettings>;
  /** Account id to the accounts it blocked. */
  blocked: Map<number, Set<number>>;
  /** Account id to its saved searches, the newest first. */
  searches: Map<number, StoredSearch[]>;
  /** Account id to the listings whose price it watches. */
  watches: Map<number, Map<number, StoredWatch>>;
  /** Account id to its choices for recommendations and alerts. */
  interests: Map<number, DiscoverySettings>;
  /** The newest release of the app, if one was announced. */
  release: Release | null;
  nextId(): number;
}

export const hasBlocked = ({ blocked }: State, member: number, account: number): boolean =>
  blocked.get(member)?.has(account) ?? false;

/** Whether the viewer has blocked the author, whose listings, comments and notices are then hidden. */
export const isHidden = (state: State, viewer: Account | null, author: number): boolean =>
  viewer !== null && hasBlocked(state, viewer.id, author);

/** The entry with this id in a table, created on first use. */
export function getOrCreate<T>(table: Map<number, T>, id: number, make: () => T): T {
  const entry = table.get(id);
  if (entry !== undefined) return entry;
  const newEntry = make();
  table.set(id, newEntry);
  return newEntry;
}
