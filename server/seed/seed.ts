/*
 * Builds the whole in-memory state of the marketplace from fixed texts and tables, with times
 * counted back from the current clock. `seedState` creates the empty state, then the accounts,
 * then the shop data and the listings, and last the records that refer to them. `publish` turns a
 * listing text into `Listing` objects and starts their auctions or price drops. Comments and bids
 * find their listings by title, so they can run only after the listings are published. An unknown
 * seller, city or auction throws, which stops the seeding.
 */
import type { MarketOptions } from '@/core/wire/listing';
import { DAY } from '@/lib/durations';
import type { MarketCode } from '@/locale/markets';
import { findMarketCity } from '@/locale/places';
import { REMOTE_CATS } from '@/publish/visibility';

import type { OneTimeCodes } from '../account/codes';
import { sectionOf } from '../categories';
import { liveStreams } from '../chat/live';
import { later, runDueCallbacks } from '../later';
import { bid } from '../listing/auctions';
import { newAuction } from '../listing/bidding';
import { paymentLedger } from '../payments/ledger';
import { pointsLedger } from '../shop/points';
import { emptySpecialistData } from '../specialists/data';
import type { Account, Listing, Place, State } from '../state';
import { emptyShops } from '../studio/database';
import { emptySupportData } from '../support/data';
import { BIDS } from './bids';
import { COMMENTS } from './comments';
import { seedDecisions } from './decisions';
import { CITIES } from './egypt';
import { seedHiring } from './hiring';
import { seedInspections } from './inspections';
import { seedJourneys } from './journeys';
import { listingByTitle } from './listingByTitle';
import { LISTINGS } from './listings';
import { BOOKSHOP } from './listings/books';
import { DEMO } from './listings/demo';
import { HOMES } from './listings/homes';
import { JOBS } from './listings/jobs';
import { PARTS } from './listings/parts';
import { PAST } from './listings/past';
import { readAge, readListings, type SeededListing } from './listingText';
import { createAccount, idOfPerson, PEOPLE, type PersonKey } from './people';
import { seedProfile } from './profiles';
import { seedProperty } from './property';
import { seedReports } from './reports';
import { seedShoppers } from './shoppers';
import { seedShopSettings } from './shopping/applySettings';
import { seedCatalogue } from './shopping/catalogue';
import { seedShopChats } from './shopping/chats';
import { seedShopOrders } from './shopping/orders';
import { seedPromotions } from './shopping/promotions';
import { seedProductQuestions } from './shopping/questions';
import { seedSampleRequests } from './shopping/samples';
import { seedWorkspace } from './shopping/workspace';
import { seedSupport } from './support';

/** The initial state of a marketplace, dated relative to now. */
export function seedState(now: () => number, codes: OneTimeCodes): State {
  // Read once, so that all accounts are dated from the same moment. `publish` and `seedBids` read
  // the clock again through `state.now()`.
  const startTime = now();
  let id = 5000;
  // Some of the callbacks below refer to `state` itself. They must not run before this object is
  // complete, because the constant can't be read until then.
  const state: State = {
    now,
    accounts: new Map(),
    tokens: new Map(),
    codes,
    listings: new Map(),
    auctions: new Map(),
    priceDrops: new Map(),
    finalPrices: new Map(),
    conversations: new Map(),
    live: liveStreams(() => runDueCallbacks(state)),
    payments: paymentLedger(now, (ms, callback) => later(state, ms, callback)),
    points: pointsLedger(),
    referrals: new Map(),
    specialists: emptySpecialistData(),
    inspections: [],
    deals: new Map(),
    payouts: new Map(),
    cashOrders: [],
    support: emptySupportData(),
    identityPapers: new Map(),
    scheduledCallbacks: [],
    inboxes: new Map(),
    demand: new Map([['EG', { at: startTime - 3 * DAY, answered: new Set<number>() }]]),
    uploads: new Map(),
    files: new Map(),
    favourites: new Map(),
    viewed: new Map(),
    follows: new Map(),
    reputations: new Map(),
    shops: new Map(),
    studio: emptyShops(),
    visits: [],
    details: new Map(),
    attributes: new Map(),
    cvs: new Map(),
    blocked: new Map(),
    autoReplies: new Map(),
    searches: new Map(),
    watches: new Map(),
    interests: new Map(),
    release: null,
    // The first id is 5001. Listings are numbered separately from 1001, so the two ranges stay
    // apart while there are at most 4000 listings.
    nextId: () => ++id,
  };

  const people = Object.keys(PEOPLE) as PersonKey[];
  // Account ids follow the order of the keys in `PEOPLE`, starting at 1. `publish` and
  // `seedProfile` count the same way, so moving a key changes the ids of the people after it.
  people.forEach((key, index) => {
    const account = createAccount(
      PEOPLE[key],
      index + 1,
      startTime,
      (name) => egyptianPlace(name).city,
    );
    state.accounts.set(account.id, account);
    // Everybody has chosen their interests already, so the app doesn't ask for them.
    state.interests.set(account.id, {
      configured: true,
      categories: [],
      personal: true,
      searchAlerts: true,
      demandAlerts: true,
    });
  });

  // Companies and offers come first: the shop settings look up companies by owner, and the shop
  // chats need both offers and orders.
  seedCatalogue(state);
  seedShopSettings(state);
  seedShopOrders(state);
  seedProductQuestions(state);
  seedSampleRequests(state);
  seedWorkspace(state);
  seedShopChats(state);
  // The blank line between the texts keeps the last listing of one from running into the first of
  // the next. The order of these calls decides the listing ids.
  publish(state, LISTINGS.join('\n\n'));
  publish(state, BOOKSHOP);
  publish(state, PAST);
  publish(state, DEMO);
  publish(state, JOBS);
  publish(state, PARTS);
  publish(state, HOMES);
  for (const { titleStart, from, rating, body } of COMMENTS) {
    const author = idOfPerson(from);
    // The listing is found by the beginning of its title, so changing a seeded title also means
    // changing its entry in `COMMENTS`.
    listingByTitle(state, titleStart).comments.push({ id: state.nextId(), author, rating, body });
  }
  seedPromotions(state);
  // Needs the auctions that `publish` started for the listings with the `auction` option.
  seedBids(state);
  seedShoppers(state);
  people.forEach((key, index) => seedProfile(state, key, index + 1));
  seedHiring(state);
  seedProperty(state);
  seedReports(state);
  seedJourneys(state);
  seedDecisions(state);
  seedSupport(state);
  seedInspections(state);
  return state;
}

/** Adds listings from a text in the format of `readListings`. */
export function publish(state: State, text: string): Listing[] {
  const people = Object.keys(PEOPLE);
  // Oldest first, so within one text a higher id means a newer listing. The returned array has
  // this order too, not that of the text.
  return readListings(text)
    .sort((a, b) => b.age - a.age)
    .map((seeded) => {
      // A seller missing from `PEOPLE` has index -1, which gives the id 0. No account has that id,
      // so the next line throws.
      const seller = state.accounts.get(people.indexOf(seeded.seller) + 1);
      if (!seller) throw new Error(`${seeded.title}: no such seller: ${seeded.seller}`);
      // The id comes from the size of the map before the listing is added: 1001 for an empty map,
      // then 1002. Removing a listing before a later `publish` could give an id that is already
      // taken.
      const listing = listingOf(seeded, 1001 + state.listings.size, seller, state.now());
      state.listings.set(listing.id, listing);
      startSale(state, listing, seeded.options);
      return listing;
    });
}

/** Starts a listing's auction or price reductions. "auction:9m" is an auction of nine minutes. */
function startSale(
  state: State,
  { id, price, attrs }: Listing,
  options: Map<string, string>,
): void {
  const now = state.now();
  if (attrs._auction) {
    // `||` also covers an `auction` option with an empty value, which then lasts three days.
    const end = now + readAge(options.get('auction') || '3d');
    // About two percent of the price, in multiples of 20: a price of 8,400 gives 8 × 20 = 160.
    // Prices below 500 round to 0, so the minimum of 1 applies.
    const step = Math.max(1, Math.round(price / 1000) * 20);
    // Without a reserve, `Number(undefined)` is NaN, which becomes null. A reserve of 0 becomes
    // null as well.
    state.auctions.set(id, newAuction(price, step, end, Number(options.get('reserve')) || null));
  }
  if (attrs._pricedrop) {
    // The floor is 80 percent of the price, so 1,250 can't be planned below 1,000. `nextAt` is
    // five days ahead, although `days` is seven.
    const floor = Math.round(price * 0.8);
    state.priceDrops.set(id, { pct: 5, days: 7, floor, nextAt: now + readAge('5d') });
  }
}

/**
 * Bids go through the same `bid` function as others, with a past time, in the order in which
 * `BIDS` lists them.
 */
function seedBids(state: State): void {
  for (const { titleStart, bids } of BIDS) {
    const listing = listingByTitle(state, titleStart);
    const auction = state.auctions.get(listing.id);
    if (!auction) throw new Error(`No such auction: ${titleStart}`);
    for (const [from, minutesAgo, amount, max] of bids) {
      const time = state.now() - minutesAgo * 60_000;
      bid(listing, auction, { bidder: idOfPerson(from), amount, max, at: time });
    }
  }
}

/** The ways in which buyers in other markets can get an item. */
function reachOf(sub: string): Pick<MarketOptions, 'f' | 'w'> {
  const cat = sectionOf(sub).cat.slug;
  // Returns before jobs are considered, so a job gets `w` only while its category is in
  // `REMOTE_CATS`.
  if (!REMOTE_CATS.includes(cat)) return { f: 'arrange' };
  return { f: 'remote', ...(cat === 'jobs' && { w: 'remote' }) };
}

function statusOf(options: Map<string, string>): Listing['status'] {
  // `sold` wins if a listing is also marked as moderated.
  if (options.has('sold')) return 'sold';
  return options.has('moderated') ? 'moderated' : 'active';
}

/**
 * Views, calls, picture numbers and the shift of the coordinates are computed from the id, without
 * randomness, so the same id gives the same values. Id 1001 gets 639 views and 7 calls, and its
 * latitude moves by 0.004 degrees. The shift is at most 0.01 degrees in either direction.
 */
function listingOf(
  seeded: SeededListing,
  id: number,
  { id: sellerId, market }: Account,
  startTime: number,
): Listing {
  const { options } = seeded;
  // The age counts back from now. A confirmed listing was confirmed after two thirds of its age:
  // one that is six days old was confirmed two days ago.
  const createdAt = startTime - seeded.age;
  // The prices before the current one, oldest first and nine days apart. With `was` at 900,800 and
  // a price of 700, the history has 900 at 18 days before creation, 800 at 9 days before, and 700
  // at creation.
  const earlierPrices = options.get('was')?.split(',').map(Number) ?? [];
  const otherMarkets = options.get('markets')?.split(',') ?? [];
  const hasOption = (name: string) => options.has(name);
  // The seller's market decides where the city is looked up. The place is spread into a new object
  // below, so shifting its coordinates leaves the shared entry in `CITIES` alone.
  const place = market === 'EG' ? egyptianPlace(seeded.city) : placeAbroad(market, seeded.city);
  return {
    id,
    title: seeded.title,
    body: seeded.body,
    price: seeded.price,
    market,
    status: statusOf(options),
    sub: seeded.sub,
    place: { ...place, lat: nearby(place.lat, id), lng: nearby(place.lng, id * 7) },
    images: seeded.pictures.map(
      (picture, index) => `/media/${picture.replace(/ /g, '-')}-${id + index * 31}.jpg`,
    ),
    createdAt,
    confirmedAt: hasOption('confirmed') ? startTime - seeded.age / 3 : null,
    sellerId,
    negotiable: hasOption('negotiable'),
    phone: null,
    featured: hasOption('featured'),
    promotion: hasOption('promoted') ? `camp-${id}` : null,
    attrs: {
      ...seeded.specs,
      ...(hasOption('free') && { _free: '1' }),
      ...(hasOption('swap') && { _swap: '1' }),
      ...(hasOption('auction') && { _auction: '1' }),
      ...(hasOption('drop') && { _pricedrop: '1' }),
      ...(hasOption('reserved') && { _reserved: true }),
      ...(hasOption('phone') && { _phone: 'shown' }),
      ...(hasOption('chat') && { _contact: 'chat' }),
      ...(hasOption('delivery') && { _delivery: options.get('delivery') }),
      _market: market,
      _from: market,
      ...(market !== 'EG' && { _localCity: place.name, _region: place.region }),
      ...(otherMarkets.length > 0 && {
        _mk: [market, ...otherMarkets],
        _mko: { v: 'plus', ...reachOf(seeded.sub), t: [market, ...otherMarkets] },
      }),
    },
    views: 20 + ((id * 7919) % 900),
    calls: (id * 31) % 14,
    // The price was higher before.
    history: [...earlierPrices, seeded.price].map((price, index) => ({
      at: createdAt - (earlierPrices.length - index) * 9 * DAY,
      price,
    })),
    inspected: hasOption('inspected'),
    agreed: [],
    comments: [],
  };
}

/** Moves a coordinate a little, so that the listings of a district aren't all at the same point. */
const nearby = (degrees: number, salt: number) =>
  Math.round((degrees + (((salt * 37) % 21) - 10) / 1000) * 10_000) / 10_000;

function egyptianPlace(name: string): Place {
  const place = CITIES.find((city) => city.name === name);
  // Throwing here exposes a misspelt city at the start, before a listing or account gets a place
  // without coordinates.
  if (!place) throw new Error(`No such city in Egypt: ${name}`);
  return place;
}

function placeAbroad(market: MarketCode, name: string): Place {
  const city = findMarketCity(market, name);
  if (!city) throw new Error(`No such city in ${market}: ${name}`);
  // `gov` and `city` are null outside Egypt, where the region and the name describe the place
  // instead.
  return { gov: null, city: null, region: city.region, name, lat: city.lat, lng: city.lng };
}
