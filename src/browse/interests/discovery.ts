/*
 * Orders listings by a user's interests and derives notices about offers of followed sellers. Both
 * sorting functions share `discoveryScore` and return new arrays; `diverseFeed` then spreads out
 * the listings of each seller. Times are compared as texts, which works only while they have the
 * same ISO format. The current time is passed in, so results depend on the arguments alone.
 */
import type { DiscoverySettings } from '@/core/wire/discovery';
import type { ListingRecord } from '@/core/wire/listing';

/**
 * Here `personal` is true, unlike in `defaultDiscovery`, which leaves the order to promotion and
 * date.
 */
export const initialDiscovery: DiscoverySettings = {
  configured: false,
  categories: [],
  personal: true,
  searchAlerts: true,
  demandAlerts: true,
};

/** The interests that order a user's feed. */
interface Taste {
  personal: boolean;
  /** Ids of the sellers that the user follows. */
  followed: readonly number[];
  categories: readonly string[];
}

export const defaultDiscovery: Taste = { personal: false, followed: [], categories: [] };

/**
 * A followed seller weighs more than everything else together: 10 against 2 for the category and 1
 * for a promotion in `diverseFeed`. Both interests together give 12.
 */
export function discoveryScore(owner: number, category: string, taste: Taste): number {
  if (!taste.personal) return 0;
  return (taste.followed.includes(owner) ? 10 : 0) + (taste.categories.includes(category) ? 2 : 0);
}

/** Sorts items by the user's interests. Equal ones keep their order. */
export function rankDiscovery<Item>(
  items: readonly Item[],
  taste: Taste,
  describe: (item: Item) => { owner: number; category: string },
): Item[] {
  const score = (item: Item) => {
    const { owner, category } = describe(item);
    return discoveryScore(owner, category, taste);
  };
  // Sorts a copy, because `sort` changes its array and the caller's list is read-only.
  return [...items].sort((a, b) => score(b) - score(a));
}

type FeedListing = Pick<ListingRecord, 'id' | 'cat_slug' | 'promotion' | 'created_at'> & {
  user_id?: number;
};

const MAX_IN_A_ROW = 2;

/** Sorts listings by interests, but after two listings of a seller the other sellers get their turn. */
export function diverseFeed<Item extends FeedListing>(
  listings: readonly Item[],
  taste: Taste,
): Item[] {
  // A listing without a seller gets a key of its own, so such listings don't push each other back.
  // The text can't equal a seller's numeric id.
  const sellerKey = (item: Item) => item.user_id ?? `listing ${item.id}`;
  // The point for a promotion counts even when `personal` is false.
  const score = ({ user_id = 0, cat_slug = '', promotion }: Item) =>
    discoveryScore(user_id, cat_slug, taste) + (promotion ? 1 : 0);
  // Among equal scores the newest comes first, then the higher id. A missing date is compared as
  // an empty text and therefore comes last.
  const ranked = [...listings].sort(
    (a, b) =>
      score(b) - score(a) || compareTexts(b.created_at ?? '', a.created_at ?? '') || b.id - a.id,
  );

  // Counts the listings of each seller met so far, in ranked order, so a seller's best ones get
  // the earliest turns.
  const counts = new Map<unknown, number>();
  const turns = ranked.map((item) => {
    const count = counts.get(sellerKey(item)) ?? 0;
    counts.set(sellerKey(item), count + 1);
    // Counts 0 and 1 give turn 0, 2 and 3 give turn 1, and so on.
    return { item, turn: Math.floor(count / MAX_IN_A_ROW) };
  });
  // The sort is stable, so the ranking still holds within a turn.
  return turns.sort((a, b) => a.turn - b.turn).map(({ item }) => item);
}

const compareTexts = (a: string, b: string) => (a < b ? -1 : a > b ? 1 : 0);

/** The fields of a catalogue offer that a notification needs. */
interface FollowedOffer {
  id: string | number;
  product: string;
  title: string;
  seller: number;
  sellerName: string;
  active: boolean;
  availableFrom?: string | null;
  availableUntil?: string | null;
  history?: readonly { at: string }[];
}

export interface Follow {
  id: number;
  alerts: boolean;
  since: string;
}

const MAX_NOTICES = 50;

/** Notifications about new offers by sellers for whom the user has turned on alerts. */
export function followedOfferNotices(
  offers: readonly FollowedOffer[],
  { follows }: { follows: readonly Follow[] },
  readIds: readonly string[],
  now: string,
) {
  const notices = offers.flatMap((offer) => {
    const { availableFrom: from, availableUntil: until } = offer;
    // The start is inclusive and the end exclusive. A missing limit doesn't restrict the offer.
    const isAvailable = offer.active && (!from || from <= now) && (!until || until > now);
    if (!isAvailable) return [];
    const follow = follows.find(({ id, alerts }) => alerts && id === offer.seller);
    // The later of the first history entry and the start of availability. With neither, the result
    // is undefined and the offer gives no notice.
    const startTime = [offer.history?.[0]?.at, from]
      .filter((time) => time != null)
      .sort()
      .at(-1);
    // Offers that began before the user followed the seller are not news.
    if (!follow || !startTime || startTime < follow.since || startTime > now) return [];
    // Built from the offer's id alone, so the same offer matches its entry in `readIds` each time.
    const id = `follow-offer:${offer.id}`;
    const { product, title, sellerName: seller } = offer;
    return [{ id, offer: offer.id, product, title, seller, read: readIds.includes(id) }];
  });
  // Beyond 50, the notices of the offers at the front of the list are dropped.
  return notices.slice(-MAX_NOTICES);
}
