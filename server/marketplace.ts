/*
 * Builds a complete marketplace server in memory: seeded state, one Hono app that joins the routes
 * of the subsystems, and a layer around it that can spoil replies for tests. A request passes that
 * layer first, then the middleware identifies the caller and brings the state up to date, and
 * after the idempotency step a subsystem answers. The subsystems all work on the same state
 * object, so a change made through one shows in the others. Whatever they throw ends in one error
 * handler, which turns it into a JSON reply.
 */
import { Hono } from 'hono';

import type { Release } from '@/core/wire/release';

import { addresses } from './account/addresses';
import { accountAttributes } from './account/attributes';
import { oneTimeCodes, type Message } from './account/codes';
import { emailReset } from './account/emailReset';
import { identity } from './account/identity';
import { privacy } from './account/privacy';
import { profile } from './account/profile';
import { profileDetails } from './account/profileDetails';
import { security } from './account/security';
import { sessions } from './account/sessions';
import { signInRoutes } from './account/signIn';
import { socialSignIn } from './account/social';
import { twoFactor } from './account/twoFactor';
import { alerts } from './alerts';
import { appInfo } from './appInfo';
import { areaGuide } from './areaGuide';
import { categories } from './categories';
import { autoReply } from './chat/autoReply';
import { conversations } from './chat/conversations';
import { chatExtras } from './chat/extras';
import { chatMedia } from './chat/media';
import { drawnPictures } from './drawnPictures';
import { feed } from './feed';
import { files } from './files';
import { identify, Refusal, type HonoEnv } from './http';
import { idempotency } from './idempotency';
import { inbox } from './inbox/inbox';
import { marketNews } from './inbox/marketNews';
import { inboxPreferences } from './inbox/preferences';
import { runDueCallbacks } from './later';
import { auctions, closeAuctions } from './listing/auctions';
import { expireListings } from './listing/lifespan';
import { listings } from './listing/listings';
import { listingMedia } from './listing/media';
import { ownListings } from './listing/ownListings';
import { dropPrices } from './listing/priceDrops';
import { publishing } from './listing/publishing';
import { saleOptions } from './listing/saleOptions';
import { stock } from './listing/stock';
import { trust } from './listing/trust';
import { marketDocument } from './marketDocument';
import { misbehaviour, type MisbehaviourRule } from './misbehave';
import { partners } from './partners/partners';
import { orders } from './payments/orders';
import { payments } from './payments/payments';
import { rentals } from './rentals';
import { search } from './search/search';
import { publish, seedState } from './seed/seed';
import { sellers } from './sellers';
import { commerce } from './shop/commerce';
import { simulatedMembers } from './simulatedMembers';
import { applicants } from './specialists/applicants';
import { specialists } from './specialists/specialists';
import { staff } from './staff/staff';
import type { State } from './state';
import { stories } from './stories';
import { handleHubDeadlines } from './studio/hub/overdue';
import { integrations } from './studio/integrations';
import { handleShopDeadlines } from './studio/overdue';
import { studio } from './studio/studio';
import { visits } from './studio/visits';
import { contentRoutes } from './support/content';
import { reports } from './support/reports';
import { suggestions } from './support/suggestions';
import { tickets } from './support/tickets';
import { autos } from './topics/autos';
import { commute } from './topics/commute';
import { propertyTools } from './topics/propertyTools';
import { talent } from './topics/talent/talent';
import { uploads } from './uploads';

export { DEMO_ACCOUNTS } from './seed/people';

interface MarketplaceOptions {
  /** The marketplace's clock. The seed data is dated relative to the time at the start. */
  now?: () => number;
  /** Receives the messages that a real server would send by SMS or e-mail. */
  deliver?: (message: Message) => void;
  /** Whether simulated people make offers, ask questions and follow members now and then. */
  busy?: boolean;
}

/** The first subsystem with a matching route answers. `drawnPictures` is last: it draws any name. */
const SUBSYSTEMS = [
  signInRoutes,
  socialSignIn,
  emailReset,
  profile,
  profileDetails,
  accountAttributes,
  addresses,
  identity,
  security,
  twoFactor,
  sessions,
  privacy,
  categories,
  appInfo,
  search,
  feed,
  alerts,
  listings,
  stock,
  auctions,
  saleOptions,
  listingMedia,
  trust,
  orders,
  partners,
  rentals,
  payments,
  commerce,
  propertyTools,
  autos,
  commute,
  talent,
  publishing,
  marketDocument,
  ownListings,
  sellers,
  conversations,
  autoReply,
  chatExtras,
  chatMedia,
  tickets,
  reports,
  contentRoutes,
  suggestions,
  staff,
  inboxPreferences,
  inbox,
  stories,
  studio,
  integrations,
  visits,
  areaGuide,
  specialists,
  applicants,
  files,
  uploads,
  drawnPictures,
];

/** Handles everything that has become due since the last request. */
function passTime(state: State): void {
  // No timer runs these steps. What fell due between two requests is settled at the start of the
  // second, before its route reads the state. If a test moves the clock ahead by a day, the next
  // request deals with that whole day.
  closeAuctions(state);
  dropPrices(state);
  expireListings(state);
  runDueCallbacks(state);
  handleShopDeadlines(state);
  handleHubDeadlines(state);
}

/**
 * Derived from what the function returns, so a method added there joins the type by itself.
 */
export type Marketplace = ReturnType<typeof createMarketplace>;

/** Creates an independent marketplace in memory. */
export function createMarketplace({
  now = () => Date.now(),
  deliver = () => undefined,
  busy = false,
}: MarketplaceOptions = {}) {
  const faults = misbehaviour();
  // The seed data and the one-time codes get the same clock, so moving `now` moves both. The
  // default calls `Date.now` anew each time, so a replaced `Date.now` takes effect too.
  const state = seedState(now, oneTimeCodes(now, deliver));

  const notifyMembers = marketNews(state);
  const simulateMembers = busy ? simulatedMembers(state) : () => undefined;

  const app = new Hono<HonoEnv>();
  app.use(async (call, next) => {
    // The caller is identified first, and the state brought up to date before `next`, because the
    // routes read both. A listing that expires between two requests is therefore already handled
    // when the second one reaches its route.
    identify(state, call);
    passTime(state);
    simulateMembers();
    notifyMembers();
    await next();
  });
  // Hono runs middleware in the order of registration. Here the caller is already identified, and
  // the routes added below are still covered; registered after them, it wouldn't run before they
  // answer.
  app.use(idempotency());
  // Each subsystem is called once per marketplace, so the maps that one keeps in its closure, as
  // `marketDocument` does, aren't shared between marketplaces. The routes carry their full paths,
  // hence the mount at the root.
  for (const subsystem of SUBSYSTEMS) app.route('/', subsystem(state));
  app.notFound((call) => call.json({ error: 'ربما تغيّر الرابط أو لم يعد متاحًا.' }, 404));
  app.onError((failure) => {
    // A `Refusal` is an expected answer and isn't logged. Anything else is logged in full, while
    // the caller gets a general message with status 500 and no internal details.
    if (!(failure instanceof Refusal)) console.error(failure);
    const refusal =
      failure instanceof Refusal ? failure : new Refusal(500, 'حدث خطأ غير متوقع في الخدمة.');
    const headers = new Headers({ 'content-type': 'application/json' });
    // Compared with undefined rather than tested for truth, so a wait of 0 would still be sent.
    if (refusal.retryAfter !== undefined) headers.set('retry-after', String(refusal.retryAfter));
    return new Response(JSON.stringify({ error: refusal.message }), {
      status: refusal.status,
      headers,
    });
  });

  return {
    // The app is handed over as a function, so a fault can answer without running it or change
    // what it returns. The async wrapper makes the result a promise even when Hono answers
    // directly.
    fetch: (request: Request): Promise<Response> =>
      faults.spoil(request, async () => app.fetch(request)),
    /** Makes matching requests fail as the rule says, until the returned function is called. */
    misbehave: (rule: MisbehaviourRule): (() => void) => faults.add(rule),
    /** Ends every misbehaviour. */
    behave: () => faults.clear(),
    /** Adds listings, written as in `seed/listings`, and returns their ids. */
    publish: (text: string): number[] => publish(state, text).map(({ id }) => id),
    /** Sets the newest release, which the app asks for; null for none. */
    announceRelease: (release: Release | null): void => void (state.release = release),
  };
}
