/*
 * Accepts new listings and edits of existing ones as form data. Both routes pass the form through
 * `readListing`, which refuses bad input before any listing changes, and finish with
 * `reviewIfNeeded`. A new listing is stored before its auction or price drops start, while an edit
 * writes into the stored object, so that pending reviews still act on the same listing. The
 * attributes `_mko` and `_mk` carry the visibility abroad: the first holds the markets asked for,
 * the second those that show the listing now, and `approve` copies one to the other.
 */
import { Hono } from 'hono';

import { MAX_PHOTOS } from '@/classifieds/listing';
import type { PublishedListing } from '@/core/wire/publishing';
import { readWhole } from '@/lib/digits';
import { DAY } from '@/lib/durations';
import { isMarket, marketOf, regions, type MarketCode } from '@/locale/markets';
import { normalizePhone, validPhone } from '@/locale/phones';
import { findMarketCity } from '@/locale/places';
import { applyContactPref } from '@/publish/contact';
import { checkedPlace } from '@/publish/form/place';
import { sanitizeOptions } from '@/publish/optionRules';
import {
  HIGHEST_PRICE,
  optionsFromFields,
  validateOptions,
  type ListingOptions,
} from '@/publish/options';
import { missingRequiredSpec, validateListingSpecs } from '@/publish/specRules';
import {
  DAILY_MULTI_LIMIT,
  needsReview,
  parseVisibility,
  requestedMarkets,
  visibilityAttrs,
  type MarketVisibility,
} from '@/publish/visibility';

import { fieldsOf, hasSection, sectionOf } from '../categories';
import { idOf, member, orRefuse, refuse, type Call, type HonoEnv } from '../http';
import { later } from '../later';
import { notify } from '../notices';
import { isVerifiedBusiness } from '../records';
import { CITIES } from '../seed/egypt';
import type { Account, Listing, Place, State } from '../state';
import { showAgain } from '../support/data';
import { startAuction } from './auctions';
import { ownListing } from './listings';
import { startPriceDrop } from './priceDrops';

const REVIEW_MS = 2 * 60_000;

type FieldReader = (name: string) => string;

export function publishing(state: State): Hono<HonoEnv> {
  return new Hono<HonoEnv>()
    .post('/api/listings', async (call) => {
      const seller = member(call);
      const field = await formReader(call);
      const { options, ...content } = readListing(state, seller, field);
      // Runs before an id is taken or the listing is stored, so a refused one doesn't count
      // towards the limit. Listings without `_mk` skip it.
      if (content.attrs._mk) checkAbroadLimit(state, seller);
      const now = state.now();
      const listing: Listing = {
        ...content,
        id: state.nextId(),
        status: 'active',
        createdAt: now,
        confirmedAt: null,
        sellerId: seller.id,
        featured: false,
        promotion: null,
        views: 0,
        calls: 0,
        history: [{ at: now, price: content.price }],
        inspected: false,
        agreed: [],
        comments: [],
      };
      state.listings.set(listing.id, listing);
      // An auction wins over price drops if the form has both, so only one of them starts here.
      if (options.auction) startAuction(state, listing, options.auction);
      else if (options.priceDrop) startPriceDrop(state, listing, options.priceDrop);
      return call.json(reviewIfNeeded(state, listing));
    })

    .put('/api/m/my/listings/:id', async (call) => {
      const listing = ownListing(state, call, call.req.param('id'));
      const field = await formReader(call);
      // An edit ignores the sent auction and price drop, which have their own route. The old
      // listing is passed so that its images and saved attributes can be kept.
      const { options: _options, ...content } = readListing(state, member(call), field, listing);
      // Taken before the assignment below, which replaces `attrs` with a new object that lacks
      // them.
      const { _auction, _pricedrop, _reserved } = listing.attrs;
      // Must come before the assignment, while the old price is still there to compare. An
      // unchanged price passes even during a live auction and adds nothing to the history.
      if (content.price !== listing.price) {
        if (state.auctions.get(listing.id)?.status === 'live') {
          refuse(409, 'لا يمكنك تغيير السعر أثناء المزاد.');
        }
        listing.history.push({ at: state.now(), price: content.price });
      }
      // The form has only the city's name. Unless that changes, the listing keeps its exact coordinates.
      const { place } = listing;
      const hasMoved = place.name !== content.place.name || place.region !== content.place.region;
      Object.assign(listing, content, hasMoved ? {} : { place });
      // These attributes are changed on other pages, and aren't in the form.
      if (_auction) listing.attrs._auction = _auction;
      if (_pricedrop) listing.attrs._pricedrop = _pricedrop;
      if (_reserved) listing.attrs._reserved = _reserved;
      return call.json(reviewIfNeeded(state, listing));
    });
}

/** Limits how many listings a seller can show in other countries each day. */
function checkAbroadLimit(state: State, seller: Account): void {
  // The window is the last 24 hours, not the calendar day. With a limit of 5, a sixth listing is
  // refused until the oldest of the five is a day old. Listings count whatever their status is
  // now.
  const since = state.now() - DAY;
  const shownAbroad = [...state.listings.values()].filter(
    ({ sellerId, createdAt, attrs }) => sellerId === seller.id && createdAt > since && attrs._mk,
  );
  if (shownAbroad.length < DAILY_MULTI_LIMIT) return;
  refuse(
    429,
    `يمكنك عرض ${DAILY_MULTI_LIMIT} إعلانات في دول أخرى كل يوم. انشره في دولتك، أو حاول غدًا.`,
  );
}

/**
 * A body that can't be read as a form gives a reader that returns an empty string for every name,
 * the same as for a missing field. The checks in `readListing` then decide.
 */
async function formReader(call: Call): Promise<FieldReader> {
  const form = await call.req.formData().catch(() => null);
  return (name) => String(form?.get(name) ?? '').trim();
}

type ListingInput = Pick<
  Listing,
  | 'title'
  | 'body'
  | 'price'
  | 'market'
  | 'sub'
  | 'place'
  | 'images'
  | 'negotiable'
  | 'phone'
  | 'attrs'
> & { options: ListingOptions<number> };

/** Reads the sent form and checks it by the same rules as the app. */
function readListing(
  state: State,
  seller: Account,
  field: FieldReader,
  oldListing?: Listing,
): ListingInput {
  const sub = field('sub');
  if (!hasSection(sub)) refuse(400, 'اختر القسم الفرعي.');
  const cat = sectionOf(sub).cat.slug;
  const title = field('title');
  const body = field('body');
  if (title.length < 5 || title.length > 120) refuse(400, 'اكتب عنوانًا من 5 إلى 120 حرفًا.');
  if (body.length > 4000) refuse(400, 'الوصف أطول من 4000 حرف.');
  const phone = normalizePhone(field('phone'));
  if (!validPhone(phone)) refuse(400, 'أدخل رقم هاتف صحيحًا مع رمز الدولة للرقم الدولي.');

  const home = marketOf(field('sellerCountry'), marketOf(field('country')));
  const visibility = orRefuse(() =>
    parseVisibility(field('visibility') || '{}', {
      home,
      cat,
      business: isVerifiedBusiness(seller),
      isEgyptianCity: (id) => cityOf(id) !== undefined,
    }),
  );
  const market = visibility.item;
  const options = sanitizeOptions(optionsFromFields(field), cat, sub);
  // A free listing costs 0 whatever price was sent. Otherwise a price that `readWhole` can't read
  // becomes 0 and fails the next check, just as a sent 0 does.
  const price = options.free ? 0 : (readWhole(field('price')) ?? 0);
  if (!options.free && !(price > 0 && price <= HIGHEST_PRICE)) refuse(400, 'أدخل سعرًا صحيحًا.');
  const validOptions = orRefuse(() => validateOptions(options, price));
  const place = orRefuse(() => readPlace(market, field));
  const specs = orRefuse(() => readSpecs(sub, field('attrs'), oldListing));

  return {
    title,
    body,
    price,
    market,
    sub,
    place,
    images: readImages(state, seller, field, oldListing),
    negotiable: field('negotiable') === '1',
    // Null means the account's phone number, even if that changes later.
    phone: phone === seller.phone ? null : phone,
    attrs: {
      ...applyContactPref(specs, field('contactMode'), field('phoneDisplay'), oldListing?.attrs),
      ...(validOptions.free && { _free: '1' }),
      ...(validOptions.swap && { _swap: '1' }),
      ...(validOptions.delivery.length && { _delivery: validOptions.delivery.join(',') }),
      _market: market,
      _from: home,
      ...(market !== 'EG' && { _localCity: place.name, _region: place.region }),
      ...visibilityAttrs(visibility, immediateMarkets(state, visibility, cat, seller, home), home),
    },
    options: validOptions,
  };
}

/**
 * Saved attributes count only while the listing stays in the same section, because another section
 * may have other fields. A missing field throws a plain error, since the caller runs this inside
 * `orRefuse`.
 */
function readSpecs(sub: string, json: string, oldListing?: Listing): Record<string, string> {
  const fields = fieldsOf(sub);
  const savedAttrs = oldListing?.sub === sub ? oldListing.attrs : null;
  const values = validateListingSpecs(parseJson(json || '{}'), fields, savedAttrs);
  const missingField = missingRequiredSpec(fields, values, savedAttrs);
  if (missingField) throw new Error(`أكمل حقل ${missingField.label}.`);
  // Keys with an underscore belong to the marketplace. Sellers can only set `_district` and `_street`.
  const maySet = (key: string) => !key.startsWith('_') || key === '_district' || key === '_street';
  // Empty values are dropped too. Of `brand`, `_street` and `_mk`, the first two stay and `_mk`
  // goes, so the sent attributes can't decide where a listing is shown.
  return Object.fromEntries(Object.entries(values).filter(([key, value]) => value && maySet(key)));
}

function readImages(
  state: State,
  seller: Account,
  field: FieldReader,
  oldListing?: Listing,
): string[] {
  const readList = (name: string) => {
    const list = parseJson(field(name) || '[]');
    return Array.isArray(list) ? list : refuse(400, 'تعذّر حفظ الصور. أضفها من جديد.');
  };
  // Only images that the listing already has can be kept, so a form can't bring in other paths. A
  // new listing has no old one and keeps none.
  const keptImages = readList('keepImages').filter((path) => oldListing?.images.includes(path));
  const addedImages = readList('uploadedImages').map((id) => {
    const upload = state.uploads.get(idOf(id) ?? 0);
    // The upload has to belong to this seller, be an image and have its `uri`. Otherwise the whole
    // form is refused, not just that image.
    if (upload?.owner !== seller.id || upload.kind !== 'image' || !upload.uri) {
      return refuse(400, 'لم يكتمل رفع إحدى الصور. حاول مجددًا.');
    }
    return upload.uri;
  });
  const images = [...keptImages, ...addedImages];
  if (images.length > MAX_PHOTOS) refuse(400, `يمكنك إضافة ${MAX_PHOTOS} صور بحد أقصى.`);
  return images;
}

function parseJson(json: string): unknown {
  try {
    return JSON.parse(json);
  } catch {
    return refuse(400, 'تعذّر حفظ الإعلان. راجع بياناته وحاول مجددًا.');
  }
}

/**
 * Form fields are strings, so the id is compared as one: '101' finds the city 101.
 */
const cityOf = (id: string): Place | undefined => CITIES.find(({ city }) => String(city) === id);

function readPlace(country: MarketCode, field: FieldReader): Place {
  if (country === 'EG') return cityOf(field('city')) ?? refuse(400, 'اختر المدينة.');
  const { localCity, region } = checkedPlace(country, field('localCity'), field('region'));
  // A city without known coordinates gets those of the market's main city.
  const { lat, lng } = findMarketCity(country, localCity) ?? regions[country];
  return { gov: null, city: null, region, name: localCity, lat, lng };
}

/** The markets that show the listing at once. In the others it has to be reviewed first. */
function immediateMarkets(
  state: State,
  visibility: MarketVisibility,
  cat: string,
  seller: Account,
  home: MarketCode,
): MarketCode[] {
  // Not rounded: an account opened 36 hours ago counts as 1.5 days.
  const accountDays = (state.now() - seller.createdAt) / DAY;
  return requestedMarkets(visibility, home).filter(
    (market) => !needsReview(market, visibility, { cat, accountDays }),
  );
}

/** Listings with links are reviewed before buyers see them. */
const LINK = /https?:\/\/|www\./i;

function reviewIfNeeded(state: State, listing: Listing): PublishedListing {
  const { id, title, body, attrs } = listing;
  // Markets that were asked for but don't show the listing yet. If `_mko.t` has SA and `_mk`
  // doesn't, SA is waiting. Listings without `_mko` give an empty list.
  const waitingMarkets = attrs._mko?.t?.filter((market) => !attrs._mk?.includes(market)) ?? [];
  const hasLink = LINK.test(`${title} ${body}`);
  // One review covers both reasons. The callback holds the listing itself, so it approves the
  // listing as it is when the time comes, with edits made in between.
  if (hasLink || waitingMarkets.length) later(state, REVIEW_MS, () => approve(state, listing));
  // Markets that still wait don't hide the listing elsewhere. Only a link changes its status.
  if (!hasLink) return { id, status: listing.status };
  listing.status = 'moderated';
  return { id, status: 'moderated', notice: 'في إعلانك رابط خارجي. نراجعه قبل ظهوره للمشترين.' };
}

function approve(state: State, listing: Listing): void {
  showAgain(state, listing);
  const { attrs, id, title, sellerId } = listing;
  // Only now do the waiting markets get the listing. `isMarket` drops codes that aren't markets,
  // and a listing held just for its link may have no `_mko`.
  if (attrs._mko?.t) attrs._mk = attrs._mko.t.filter(isMarket);
  notify(state, sellerId, {
    title: 'اكتملت مراجعة إعلانك',
    body: title,
    route: `/listing/${id}`,
    kind: 'listings',
    tab: 'mine',
  });
}
