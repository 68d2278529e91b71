/** @jest-environment node */
import { readAddresses } from '@/core/wire/address';
import { readPriceWatch, readSavedSearches, readWatchedListings } from '@/core/wire/alerts';
import { readApplicants } from '@/core/wire/applicants';
import { readAreaGuide } from '@/core/wire/areaGuide';
import { readAuction, readBidResult } from '@/core/wire/auction';
import {
  readCarGuide,
  readFitments,
  readGarage,
  readNewCarPrices,
  readPartsResult,
} from '@/core/wire/autos';
import { readBanners } from '@/core/wire/banner';
import { readAccountAttributes } from '@/core/wire/business';
import { readCapabilities } from '@/core/wire/capabilities';
import { readCommute } from '@/core/wire/commute';
import { readArticlePage, readArticles, readCmsPage } from '@/core/wire/content';
import {
  readAutoReply,
  readConversations,
  readNewConversation,
  readThread,
} from '@/core/wire/conversation';
import { readDiscovery } from '@/core/wire/discovery';
import { readIdentityStatus } from '@/core/wire/identity';
import { readIntegrations } from '@/core/wire/integrations';
import {
  readFeedPage,
  readHeart,
  readHomeRails,
  readListingPageData,
  readListings,
  readListingsPage,
  readNewListingCount,
  readTotal,
} from '@/core/wire/listing';
import { readListingMedia } from '@/core/wire/listingMedia';
import { readBadges, readPlans } from '@/core/wire/listingTrust';
import { readMarket } from '@/core/wire/market';
import { readCatalogMeta } from '@/core/wire/meta';
import {
  readInboxChange,
  readNotificationPrefs,
  readNotifications,
  readQuietHours,
} from '@/core/wire/notification';
import { readNewOrder, readOrders } from '@/core/wire/orders';
import { readDuplicates, readListingMetrics, readOwnListings } from '@/core/wire/ownListings';
import {
  readImei,
  readPartnerQueue,
  readPartnerServices,
  readVin,
} from '@/core/wire/partnerServices';
import {
  readLatestPayment,
  readListingPayment,
  readPaymentMethods,
  readPurchase,
} from '@/core/wire/payments';
import { readPaymentsOverview } from '@/core/wire/paymentsOverview';
import { readAssetDocuments, readPublicPhoto, readResume } from '@/core/wire/privateFiles';
import { readProfileDetails } from '@/core/wire/profileDetails';
import {
  readDealReferences,
  readDeveloperPage,
  readDevelopers,
  readPriceTrend,
  readProjectPage,
} from '@/core/wire/propertyMarket';
import { readListingTools, readProjects, readValueEstimate } from '@/core/wire/propertyTools';
import { readPublishedListing } from '@/core/wire/publishing';
import { readRates } from '@/core/wire/rates';
import { readRelease } from '@/core/wire/release';
import { readRentals } from '@/core/wire/rentals';
import { readSaleOptions } from '@/core/wire/saleOptions';
import { readSearchIntent, readSuggestReply, readTrending } from '@/core/wire/search';
import {
  readContactPolicy,
  readEmailAdded,
  readSecurity,
  readSessions,
  readTwoFactor,
  readTwoFactorSetup,
} from '@/core/wire/security';
import { readFollow, readSellerProfile, readStores } from '@/core/wire/seller';
import { readBoughtItems, readFlashDeals } from '@/core/wire/shop/lists';
import { readShopProduct } from '@/core/wire/shop/product';
import { readSellerDesk } from '@/core/wire/shop/sellerDesk';
import { readAccessories, readCheckin, readShopper, readSpin } from '@/core/wire/shopper';
import { readAuthConfig, readOtpRequest, readSocialBegin } from '@/core/wire/signIn';
import { readSpecialists } from '@/core/wire/specialists/document';
import { readActivations, readAdminMenu } from '@/core/wire/staff';
import { readAdminDocument } from '@/core/wire/staffPage';
import { readStayCalendar } from '@/core/wire/stay';
import { readStories, readStoryFeed } from '@/core/wire/story';
import { readStudio } from '@/core/wire/studio/document';
import { readSuggestionList } from '@/core/wire/suggestion';
import { readSupport, readSupportUpload } from '@/core/wire/support';
import {
  readCandidates,
  readEmployerReviews,
  readQuickApplyInfo,
  readQuickBoard,
  readSalaries,
  readSkillBadges,
  readSkillTest,
  readSkillTests,
  readSuggestedJobs,
  readTalentProfile,
} from '@/core/wire/talent';
import { readTradeinInfo, readTradeinOffers } from '@/core/wire/tradeIn';
import { readUpload } from '@/core/wire/upload';
import {
  readBlock,
  readBlockedAccounts,
  readDeletion,
  readMe,
  readSignInReply,
} from '@/core/wire/user';
import { anything, type Reader } from '@/lib/read';

import { createMarketplace, DEMO_ACCOUNTS } from './marketplace';
import { idOfPerson } from './seed/people';

/**
 * One marketplace is shared by the setup here and the requests of the test, so a listing published
 * at load time can be edited, measured and paid for later on.
 */
const market = createMarketplace();
// Announced while the module loads, so the release is in place before `GET app-version` is asked.
market.announceRelease({ versionCode: 7, versionName: '1.2', notes: 'أسرع', prompt: true });

/**
 * The token of whoever is signed in, which `ask` reads afresh for each request. It starts out
 * empty, and the test replaces it after each sign-in. The list signs in as buyer, then staff, then
 * seller, so moving a request past one of those entries changes the account that asks it.
 */
let token = '';

/**
 * Sends one request written as "METHOD path" and returns the parsed JSON. The result is `unknown`
 * on purpose: only a reader gives it a type, both in the comparison and where the test picks out
 * an id or a token.
 */
async function ask(call: string, body?: object): Promise<unknown> {
  // An index into the split text may be undefined, so the defaults give both parts the type
  // `string`. The path is relative to `/api/m/`, which is added below.
  const [method = '', path = ''] = call.split(' ');
  // The request is handed straight to the marketplace's `fetch`; the host is there because
  // `Request` needs an absolute URL, which also percent-encodes the Arabic in the queries. A form
  // is passed on untouched so that `Request` can write the multipart header with its boundary,
  // while another object is sent as JSON text. Without a body the expression stays undefined,
  // which matters because `Request` throws for a GET that has one.
  const reply = await market.fetch(
    new Request(`http://market/api/m/${path}`, {
      method,
      headers: { authorization: `Bearer ${token}` },
      body: body instanceof FormData ? body : body && JSON.stringify(body),
    }),
  );
  // Checked before the body is read, so a refused request fails with its status rather than with a
  // confusing mismatch in a reader. Other success codes, such as 201, fail here as well.
  expect(reply.status).toBe(200);
  return reply.json();
}

/**
 * Builds the multipart body for the requests that send a file. A new form is made on each call, so
 * the requests do not share one. The text fields go in first and the file last, under the name
 * `file`.
 */
function formWithFile(type: string, fields: Record<string, string> = {}): FormData {
  const form = new FormData();
  for (const [name, value] of Object.entries(fields)) form.append(name, value);
  // The content is the same four characters whatever `type` says, so a form for `image/png`
  // differs from a PDF only in its declared type. A route that began to look at the first bytes
  // would need real image data here.
  form.append('file', new Blob(['%PDF'], { type }), 'a');
  return form;
}

/**
 * Shared by the CV and the asset document, whose forms declare this type for the file.
 */
const PDF = 'application/pdf';
/** A listing of the buyer's own. */
const [ownListing] = market.publish(
  'ساعة يد\nwatches | 900 | سموحة | buyer | 2h | wristwatch silver | auction reserve:950',
);
/**
 * The body for the PUT on the buyer's own listing. It has the section and price with which that
 * listing was published, 900 in `watches`, and a longer title. Form fields are text, so the price
 * and city are strings here, unlike the numbers in the JSON bodies.
 */
const listingForm = formWithFile('image/png', {
  sub: 'watches',
  title: 'ساعة يد فضية',
  price: '900',
  city: '101',
  phone: '01012345678',
});
/**
 * Used twice: sent as a search intent, and later nested as the `query` of a saved search.
 */
const phoneSearch = { country: 'EG', q: 'آيفون' };
/**
 * Spread into the order next to its listing, so these names are the fields of the request itself.
 */
const delivery = { name: 'سارة', phone: '01012345678', address: '٧ شارع النصر، الدور الثالث' };
/**
 * Spread into the `room.save` action beside the room's name. The measures are numbers and stay so
 * in the JSON.
 */
const kitchen = { width: 300, length: 250, height: 270, doorWidth: 80, doorHeight: 200 };
/**
 * Spread into the `tradein.quote` action. `answers` stays a nested object, which JSON carries but
 * a form built by `formWithFile` could not, since its fields are plain strings.
 */
const usedPhone = {
  brand: 'apple',
  model: 'iphone 13',
  answers: { screen: 'scratched', function: 'works' },
};
/**
 * A piece of a query string without a leading "?" or "&", so each request that uses it adds the
 * separators. It can then stand first, as in `area-guide`, or after another parameter, as in
 * `feed`.
 */
const position = 'lat=30.04&lng=31.24';

/** Placeholders in the requests below, each with a search whose first result replaces it. */
const PLACEHOLDERS = {
  LISTING: 'cat=mobiles',
  HOME: 'cat=villas',
  FLAT: 'cat=apartments-rent',
  CHALET: 'q=شاليه رأس البر',
  CAR: 'q=إلنترا',
  PART: 'cat=tyres-wheels',
  JOB: 'cat=drivers',
  AUCTION: 'q=دايسون',
};

/** The order matters: later replies contain what earlier requests created. */
const requests: [call: string, read: Reader<unknown>, body?: object][] = [
  ['GET auth/config', readAuthConfig],
  ['POST auth/otp', readOtpRequest, { phone: '01155555555', purpose: 'register' }],
  ['POST auth/social', readSocialBegin, { action: 'begin', provider: 'google', mode: 'login' }],
  ['POST auth/login', readSignInReply, DEMO_ACCOUNTS.buyer],
  ['GET me', readMe],
  ['PUT profile-details', readProfileDetails, { headline: 'مهندسة وقارئة', skills: ['ترجمة'] }],
  ['GET profile-details', readProfileDetails],
  ['PUT account/attributes', readAccountAttributes, { gender: 'female' }],
  ['GET account/attributes', readAccountAttributes],
  ['GET account/security', readSecurity],
  ['POST account/security', readEmailAdded, { action: 'email.add', email: 'a@example.com' }],
  ['GET two-factor', readTwoFactor],
  [
    'POST two-factor',
    readTwoFactorSetup,
    { action: 'setup', password: DEMO_ACCOUNTS.buyer.password },
  ],
  ['GET sessions', readSessions],
  ['GET kyc', readIdentityStatus],
  ['POST addresses', anything, { details: '٧ شارع النصر', city: 101 }],
  ['GET addresses', readAddresses],
  ['POST contact-privacy', readContactPolicy, { policy: 'members' }],
  ['GET meta', readCatalogMeta],
  ['GET capabilities', readCapabilities],
  ['GET fx', readRates],
  ['GET app-version', readRelease],
  [`GET feed?since=1&${position}`, readFeedPage],
  ['GET feed/new-count?since=1', readNewListingCount],
  ['GET home', readHomeRails],
  ['GET banners?placement=home_top', readBanners],
  [`GET listings?${position}&q=ايفوم`, readListingsPage],
  ['GET listings?place=abroad', readListingsPage],
  ['GET listings?count=1', readTotal],
  ['GET search/suggest?q=شقة', readSuggestReply],
  ['GET search-intents', readTrending],
  ['POST search-intents', readSearchIntent, phoneSearch],
  ['GET listings/LISTING', readListingPageData],
  ['GET listings/LISTING/media', readListingMedia],
  ['GET listing-badges?listing=LISTING', readBadges],
  ['POST protection-plans', anything, { listing: 'LISTING', plan: 'full-12' }],
  ['GET protection-plans?listing=LISTING', readPlans],
  ['GET payments', readPaymentsOverview],
  ['GET payments?listing=LISTING', readListingPayment],
  [`GET payments?listing=${ownListing}`, readListingPayment],
  [
    'POST payments',
    readPurchase,
    { requestId: 'a', action: 'buy', product: 'bump-1', target: ownListing, method: 'instapay' },
  ],
  ['POST commerce', readCheckin, { action: 'checkin' }],
  ['POST commerce', readSpin, { action: 'spin' }],
  ['GET commerce/tradein', readTradeinInfo],
  ['POST commerce', readTradeinOffers, { action: 'tradein.quote', ...usedPhone }],
  ['POST commerce', anything, { action: 'room.save', name: 'المطبخ', ...kitchen }],
  ['POST commerce', anything, { action: 'device.save', brand: 'Sony', model: 'TV' }],
  ['GET commerce', readShopper],
  ['GET commerce/catalog?device=DEVICE', readAccessories],
  ['GET commerce/products/corner-6?gov=giza', readShopProduct],
  ['GET commerce/products/wh-1000xm5', readShopProduct],
  ['GET commerce/deals?country=EG', readFlashDeals],
  ['GET commerce/buy-again', readBoughtItems],
  ['POST orders', readNewOrder, { listing: 'LISTING', ...delivery }],
  ['GET orders', readOrders],
  [`GET auctions/${ownListing}`, readAuction],
  ['POST auctions/AUCTION', readBidResult, { amount: 9000 }],
  [`GET listings/${ownListing}/options`, readSaleOptions],
  ['GET market', readMarket],
  [`PUT my/listings/${ownListing}`, readPublishedListing, listingForm],
  ['GET my/listings', readOwnListings],
  [`GET metrics?listing=${ownListing}`, readListingMetrics],
  ['POST listings/check', readDuplicates, { title: 'ساعه يد رجالي', sub: 'watches', price: '900' }],
  ['POST image-uploads', readUpload, { key: 'a', size: 9 }],
  ['GET recently-viewed', readListings],
  ['POST favorites/LISTING', readHeart],
  ['GET favorites', readListings],
  ['POST saved-searches', readSavedSearches, { title: 'هاتف', query: phoneSearch }],
  ['POST price-watch', readPriceWatch, { listing: 'LISTING', on: true, target: 1 }],
  ['GET price-watch', readWatchedListings],
  ['GET discovery', readDiscovery],
  ['POST conversations', readNewConversation, { listing: 'LISTING', body: 'هل ما زال متاحًا؟' }],
  ['GET conversations/CHAT', readThread],
  ['GET conversations', readConversations],
  ['GET auto-reply', readAutoReply],
  ['GET notifications', readNotifications],
  ['POST notifications', readInboxChange, { all: true }],
  ['POST notifications/seen', readInboxChange],
  ['GET notification-prefs', readNotificationPrefs],
  ['GET notifications/settings', readQuietHours],
  ['POST specialists', readSpecialists, { action: 'career.watch', keyword: 'سائق' }],
  ['GET studio', readStudio],
  ['GET payments/methods?amount=9000', readPaymentMethods],
  ['GET payments/latest', readLatestPayment],
  [`GET area-guide?${position}`, readAreaGuide],
  [
    'POST specialists',
    readSpecialists,
    {
      action: 'area.save',
      name: 'بيت',
      lat: 30,
      lng: 31,
      radius: 2,
      polygon: [{ lat: 1, lng: 2 }],
    },
  ],
  ['GET property-tools?view=projects', readProjects],
  ['GET property-tools?view=listing&id=HOME', readListingTools],
  ['GET property-tools?view=estimate&listing=HOME', readValueEstimate],
  ['GET property-tools?view=stay&listing=CHALET', readStayCalendar],
  ['GET autos?view=guide&listing=CAR', readCarGuide],
  ['GET autos?view=fitments&listing=PART', readFitments],
  ['GET autos?view=garage', readGarage],
  ['GET autos?view=new-prices&make=تويوتا', readNewCarPrices],
  ['GET autos?view=guide&make=كيا&model=سيراتو&year=2020&price=900000', readCarGuide],
  ['GET autos?view=parts&part=58101-f2a00', readPartsResult],
  ['GET property-tools?view=estimate&sub=apartments-sale&gov=1&area=120', readValueEstimate],
  ['GET property-tools?view=trends&kind=sale&months=12', readPriceTrend],
  ['GET property-tools?view=references&sub=apartments-sale', readDealReferences],
  ['GET property-tools?view=developers', readDevelopers],
  ['GET property-tools?view=developer&id=1', readDeveloperPage],
  ['GET property-tools?view=project&id=1', readProjectPage],
  [`GET commute?${position}&minutes=45&mode=driving&cat=real-estate`, readCommute],
  ['GET talent?view=job&listing=JOB', readQuickApplyInfo],
  ['GET talent?view=profile', readTalentProfile],
  ['GET talent?view=suggested', readSuggestedJobs],
  ['GET talent?view=candidates', readCandidates],
  ['GET talent?view=salaries&city=101', readSalaries],
  ['GET talent?view=tests', readSkillTests],
  ['GET talent?view=test&id=1', readSkillTest],
  ['GET talent?view=badges&users=1', readSkillBadges],
  ['GET talent?view=quick', readQuickBoard],
  [`GET talent?view=reviews&employer=${idOfPerson('autohouse')}`, readEmployerReviews],
  ['GET partner-services', readPartnerServices],
  ['GET vin?vin=1HGCM82633A004352', readVin],
  ['GET imei?imei=490154203237518', readImei],
  ['GET rental-applications', readRentals],
  ['GET rental-applications?listing=FLAT', readRentals],
  ['POST cv-files', readResume, formWithFile(PDF)],
  [
    'POST asset-documents',
    readAssetDocuments,
    formWithFile(PDF, { kind: 'invoice', asset: 'ثلاجة' }),
  ],
  ['POST catalog-media', readPublicPhoto, formWithFile('image/png')],
  [`GET seller?id=${idOfPerson('books')}`, readSellerProfile],
  [`GET seller?id=${idOfPerson('repairs')}`, readSellerProfile],
  [`GET stories?seller=${idOfPerson('books')}`, readStories],
  ['GET stories', readStoryFeed],
  ['GET stores', readStores],
  ['GET pages/faq', readCmsPage],
  ['GET suggestions', readSuggestionList],
  ['POST support-media', readSupportUpload, formWithFile('image/png')],
  ['POST support', readSupport, { subject: 'صورة', body: 'لا تظهر' }],
  ['GET articles', readArticles],
  ['GET articles/used-car-check', readArticlePage],
  ['PATCH stores', readFollow, { seller: 2, following: true }],
  ['POST block', readBlock, { user: 2 }],
  ['GET blocked-users', readBlockedAccounts],
  ['DELETE me', readDeletion],
  ['POST auth/login', readSignInReply, DEMO_ACCOUNTS.staff],
  ['GET admin-app/nav', readAdminMenu],
  ['GET admin-app/page?path=/admin', readAdminDocument],
  ['GET admin-app/page?path=/admin/elements', readAdminDocument],
  ['GET activations?filter=all', readActivations],
  ['POST auth/login', readSignInReply, DEMO_ACCOUNTS.seller],
  ['GET specialists', readSpecialists],
  ['GET applicants', readApplicants],
  ['GET studio', readStudio],
  ['GET commerce/seller', readSellerDesk],
  ['GET integrations', readIntegrations],
  ['POST integrations', readIntegrations, { action: 'key.create', name: 'ERP', scope: 'read' }],
  ['GET partner-services?as=partner', readPartnerQueue],
  ['GET rental-applications?as=landlord', readRentals],
];

// Asks for each reply in turn, passes it through the app's reader and expects the same data back,
// so a field that the reader drops or changes shows up as a difference. It is one test because the
// requests build on each other; the first failure therefore ends the run, and the requests after
// it are not tried.
test('the app’s readers keep every field of the marketplace’s replies', async () => {
  // Maps a placeholder to its real id. The searches fill it before the list starts; `DEVICE` and
  // `CHAT` are added on the way, once a reply has shown their ids.
  const ids = new Map<string, number | string>();
  // These searches run before the first sign-in, so they must find their listings without an
  // account.
  for (const [name, query] of Object.entries(PLACEHOLDERS)) {
    const { items } = readListingsPage(await ask(`GET listings?${query}`));
    // A search without results makes this throw, which ends the test before any listed request is
    // sent. When the seeded listings change, each search must still find at least one, and its
    // first result must suit the requests that use the name.
    ids.set(name, items[0]!.id);
  }
  for (const [call, read, body] of requests) {
    // Placeholders are replaced in the call's text only, so a body that names a listing gets its
    // id here, and always that of `LISTING`. The copy leaves the entry in the list unchanged. A
    // form is passed on as it is, because `in` looks at the object's properties and not at the
    // form's fields. The purchase is untouched too, since it names its listing as `target`.
    const fullBody = body && 'listing' in body ? { ...body, listing: ids.get('LISTING') } : body;
    // Whole words in capitals are looked up, and those without an id stay as they are. If
    // `LISTING` is 12, "GET listings/LISTING/media" becomes "GET listings/12/media", as `GET` is
    // not in the map. The car's VIN is not even looked up, because its letters touch digits and so
    // form no word of capitals alone.
    const reply = await ask(
      call.replace(/\b[A-Z]+\b/g, (name) => String(ids.get(name) ?? name)),
      fullBody,
    );
    // The reader itself tells which reply this is, so each sign-in in the list takes effect from
    // the next request on, without a special entry.
    if (read === readSignInReply) token = readSignInReply(reply).token;
    // The first device exists because `device.save` comes earlier in the list. The catalog request
    // that follows needs this id.
    if (read === readShopper) ids.set('DEVICE', readShopper(reply).devices[0]!.id);
    // The thread request comes right after the one that starts the conversation, and would
    // otherwise ask for the literal word `CHAT`.
    if (read === readNewConversation) ids.set('CHAT', readNewConversation(reply).id);
    // An empty list would pass the comparison below without testing a single item, so the data
    // must give each such reply some content. Only a top-level `items` is checked; an empty list
    // under another name gets through. The call is part of both pairs so that a failure shows
    // which request it was.
    expect([call, reply]).not.toEqual([call, expect.objectContaining({ items: [] })]);
    // `toEqual` ignores properties that are undefined, so a reader may return an absent optional
    // field as undefined. Both sides go through `itemsIn`, because some readers return the bare
    // list where the reply wraps it.
    expect([call, itemsIn(read(reply))]).toEqual([call, itemsIn(reply)]);
  }
});

/** Readers return the list itself if a reply has only `items`. */
const itemsIn = (reply: unknown) => {
  // A reply of null would throw here, so each request in the list has to answer with an object or
  // a list.
  const fields = Object.entries(reply as object);
  // `{ items: [a] }` becomes `[a]`, while `{ items: [a], total: 1 }` stays whole, so a reader that
  // loses `total` is still caught. A list that a reader has already unwrapped is returned as it
  // is.
  return !Array.isArray(reply) && fields.length === 1 && fields[0]?.[0] === 'items'
    ? fields[0][1]
    : reply;
};
