/*
 * Serves a member's market document and the actions that change it, all on one path. A GET builds
 * the document from the shared state; a POST looks up the named action, runs it and answers with a
 * newly built document, so the caller sees the change at once. Follows, CVs, interests, applicants
 * and shop descriptions live in the shared state, while store settings, campaigns and drafts sit
 * in maps that belong to one call of the function. Store settings and campaigns are filled from
 * the seed data before the routes are returned.
 */
import { Hono } from 'hono';

import { initialDiscovery } from '@/browse/interests/discovery';
import type { MarketState } from '@/core/wire/market';
import { hasKey } from '@/lib/collections';
import { numberOf } from '@/lib/digits';
import { DAY } from '@/lib/durations';
import { sum } from '@/lib/figures';
import { isOpen } from '@/specialists/jobs/rules';

import { sectionOf } from './categories';
import { fields, idOf, iso, member, refuse, text, textUpTo, type Call, type HonoEnv } from './http';
import { inboxOf, notify } from './notices';
import { recordWriter, sellerName } from './records';
import { shownTo } from './search/query';
import { EXAMPLE_DRAFT } from './seed/drafts';
import { idOfPerson, type PersonKey } from './seed/people';
import { STORE_SETTINGS } from './seed/storeSettings';
import { NO_CV } from './specialists/cvs';
import { getOrCreate, hasBlocked, type Account, type Listing, type State } from './state';

const MAX_RECOMMENDED = 12;

type Body = Record<string, unknown>;
type StoreSettings = Pick<MarketState['store'], 'name' | 'discount' | 'reply' | 'plan' | 'expires'>;

/** Answers `/api/m/market`: a member's store, CV, drafts, follows and recommendations in one document. */
export function marketDocument(state: State): Hono<HonoEnv> {
  const storeSettings = new Map<number, StoreSettings>();
  const campaigns = new Map<number, MarketState['campaigns']>();
  const drafts = new Map<number, MarketState['drafts']>();
  // Gives a member a list of their own on first use. The array is new for each member, but the
  // example draft in it is shared, so it must be replaced rather than changed in place.
  const draftsOf = ({ id }: Account) => getOrCreate(drafts, id, () => [EXAMPLE_DRAFT]);

  for (const [
    key,
    { name, description, discount, reply, proDays, advertisedDays },
  ] of Object.entries(STORE_SETTINGS)) {
    const owner = idOfPerson(key as PersonKey);
    // Counts from the marketplace's clock during setup, so the date stays fixed: `proDays` of 30
    // ends 30 days after the marketplace was created. A missing or zero number of days gives no
    // plan and no campaign.
    const inDays = (days: number) => iso(state.now() + days * DAY);
    storeSettings.set(owner, {
      name: name ?? '',
      discount,
      reply,
      ...(proDays && { plan: 'pro', expires: inDays(proDays) }),
    });
    if (description) state.shops.set(owner, { company: null, description });
    if (advertisedDays) {
      campaigns.set(owner, [
        { id: `store-${owner}`, kind: 'store', expires: inDays(advertisedDays) },
      ]);
    }
  }

  const ACTIONS: Record<string, (me: Account, body: Body) => void> = {
    personal({ id }, { enabled }) {
      const interests = state.interests.get(id) ?? initialDiscovery;
      // Copies the interests, because `initialDiscovery` is shared by members who haven't set any.
      // Only a literal `true` switches personal recommendations on; a missing value or the text
      // 'true' switches them off.
      state.interests.set(id, { ...interests, personal: enabled === true });
    },

    'follow-alerts'({ id }, { seller }) {
      // A missing seller becomes NaN, which isn't among the followed ids, so it is refused like a
      // seller the member doesn't follow.
      if (!state.follows.get(id)?.has(Number(seller))) refuse(404, 'أنت لا تتابع هذا البائع.');
      const { muted } = inboxOf(state, id);
      const subject = subjectOf(Number(seller));
      if (muted.has(subject)) muted.delete(subject);
      else muted.add(subject);
    },

    follow({ id }, { seller }) {
      const followed = getOrCreate(state.follows, id, () => new Set<number>());
      const sellerId = idOf(seller);
      // Lets only other, existing accounts into the set. The document relies on this when it looks
      // up the name of each followed account.
      if (sellerId === null || sellerId === id || !state.accounts.has(sellerId)) {
        return refuse(404, 'الحساب غير موجود.');
      }
      if (followed.has(sellerId)) followed.delete(sellerId);
      else followed.add(sellerId);
    },

    'store-save'(me, body) {
      const discount = numberOf(body.discount);
      // Whole percentages only: 0 and 30 pass, while 31, 12.5 and NaN are refused. The checks come
      // before the first write, so a refused save changes nothing.
      if (!Number.isSafeInteger(discount) || discount < 0 || discount > 30) {
        refuse(400, 'الخصم من 0 إلى 30%.');
      }
      if (body.autoReply === true) {
        refuse(409, 'الرد التلقائي متاح في المعاينة فقط حاليًا؛ يمكنك استخدام قالب الرد يدويًا.');
      }
      const name = textUpTo(body.name, 100);
      const description = textUpTo(body.description, 4000);
      const reply = textUpTo(body.reply, 1000);
      // Business accounts are shown under their store's name.
      if (me.accountType === 'business') {
        me.businessName = name || refuse(400, 'اكتب اسم المتجر.');
      }
      // The spread keeps `plan` and `expires`, which this action doesn't take from the body. On a
      // first save there may be no settings yet, and spreading undefined adds nothing.
      storeSettings.set(me.id, { ...storeSettings.get(me.id), name, discount, reply });
      state.shops.set(me.id, { company: null, ...state.shops.get(me.id), description });
    },

    'cv-save'({ id }, body) {
      // A first CV gets a `files` array of its own, so adding to it can't reach the shared
      // `NO_CV`. An empty headline is refused while the object is being built, before it is
      // stored.
      state.cvs.set(id, {
        ...(state.cvs.get(id) ?? { ...NO_CV, files: [] }),
        headline: textUpTo(body.title, 1000) || refuse(400, 'اكتب المسمى المهني.'),
        experience: textUpTo(body.experience, 4000),
        skills: textUpTo(body.skills, 4000),
        contact: textUpTo(body.contact, 1000),
      });
    },

    apply(me, { listing: id, consent }) {
      const listing = state.listings.get(idOf(id) ?? 0);
      if (!listing || !canApplyFor(me, listing)) return refuse(404, 'الوظيفة غير متاحة.');
      if (consent !== true) refuse(400, 'وافق على مشاركة سيرتك لإرسال الطلب.');
      // The application gets a copy of these texts, so a later `cv-save` doesn't change what was
      // sent.
      const { headline, experience, skills, contact } = state.cvs.get(me.id) ?? NO_CV;
      if (!headline) refuse(400, 'أكمل سيرتك المهنية أولًا.');
      state.specialists.applicants.unshift({
        id: state.nextId(),
        owner: listing.sellerId,
        candidate: me.id,
        listing: listing.id,
        title: listing.title,
        name: me.name,
        cv: { title: headline, experience, skills, contact },
        status: 'قيد المراجعة',
      });
      notify(state, listing.sellerId, {
        title: 'طلب توظيف جديد',
        body: `${me.name} · ${listing.title}`,
        route: '/applicants',
        kind: 'business',
        tab: 'business',
        icon: 'briefcase',
        from: me.id,
      });
    },

    'draft-delete'(me, { id }) {
      drafts.set(
        me.id,
        draftsOf(me).filter((draft) => draft.id !== id),
      );
    },
  };

  /** Whether an account may apply for the job: it is open, somebody else's, and not applied for yet. */
  function canApplyFor(account: Account, job: Listing): boolean {
    // The catalogue and `apply` share this rule. Applying checks it again, since the job may have
    // closed after the document was sent.
    const hasApplied = state.specialists.applicants.some(
      ({ candidate, listing }) => candidate === account.id && listing === job.id,
    );
    return (
      sectionOf(job.sub).cat.slug === 'jobs' &&
      job.status === 'active' &&
      job.sellerId !== account.id &&
      !hasBlocked(state, job.sellerId, account.id) &&
      isOpen(state.specialists.jobs.get(job.id), iso(state.now())) &&
      !hasApplied
    );
  }

  function document(call: Call): MarketState {
    const me = member(call);
    const { id } = me;
    const toRecord = recordWriter(state, me);
    const listings = [...state.listings.values()]
      .filter(shownTo(state, call.var))
      .filter(({ status, sellerId }) => status === 'active' && sellerId !== id)
      .sort((a, b) => b.createdAt - a.createdAt);
    const { muted } = inboxOf(state, id);
    const personal = (state.interests.get(id) ?? initialDiscovery).personal;
    const { headline: title, experience, skills, contact } = state.cvs.get(id) ?? NO_CV;
    const settings = storeSettings.get(id);
    // Later entries win in `store`: first the defaults, then the saved settings, then the name,
    // description and `autoReply`. Recommendations are cut to 12 before they are turned into
    // records; the catalogue isn't cut.
    return {
      personal,
      recommendations: (personal ? sortByInterest(state, id, listings) : listings)
        .slice(0, MAX_RECOMMENDED)
        .map(toRecord),
      campaigns: campaigns.get(id) ?? [],
      follows: [...(state.follows.get(id) ?? [])].map((seller) => ({
        id: seller,
        name: sellerName(state.accounts.get(seller)!),
        alerts: !muted.has(subjectOf(seller)),
      })),
      store: {
        discount: 0,
        reply: '',
        ...settings,
        name: me.accountType === 'business' ? sellerName(me) : (settings?.name ?? ''),
        description: state.shops.get(id)?.description ?? '',
        autoReply: false,
      },
      cv: { title, experience, skills, contact },
      catalog: listings.filter((listing) => canApplyFor(me, listing)).map(toRecord),
      applications: state.specialists.applicants
        .filter(({ candidate }) => candidate === id)
        .map(({ id: application, title: job, status }) => ({
          id: application,
          title: job,
          status,
        })),
      analytics: figuresOf(state, id),
      drafts: draftsOf(me),
    };
  }

  return new Hono<HonoEnv>()
    .get('/api/m/market', (call) => call.json(document(call)))
    .post('/api/m/market', async (call) => {
      const me = member(call);
      const body = await fields(call);
      const action = text(body.action);
      if (!hasKey(ACTIONS, action)) return refuse(400, 'العملية غير مدعومة.');
      ACTIONS[action]!(me, body);
      return call.json(document(call));
    });
}

/** The subject of notifications about a followed seller. The notification centre mutes the same one. */
const subjectOf = (seller: number) => `seller:${seller}`;

/** Moves listings to the front if the member has saved others of their category. */
function sortByInterest(state: State, account: number, listings: Listing[]): Listing[] {
  const categoryOf = ({ sub }: Listing) => sectionOf(sub).cat.slug;
  const likedCategories = new Set(
    [...(state.favourites.get(account) ?? [])].flatMap((id) => {
      const listing = state.listings.get(id);
      return listing ? [categoryOf(listing)] : [];
    }),
  );
  const rankOf = (listing: Listing) => Number(likedCategories.has(categoryOf(listing)));
  // The sort is stable, so each group stays newest first. With jobs liked, phone A, job B and
  // phone C have ranks 0, 1, 0 and come out as B, A, C. A copy is sorted, since the catalogue uses
  // the same array in date order.
  return listings.toSorted((a, b) => rankOf(b) - rankOf(a));
}

/**
 * Views and calls add up over all the account's listings, whatever their status, while `listings`
 * counts just the active ones. Each conversation with the account as seller is one lead: two
 * conversations of 3 and 5 messages give 2 leads and 8 messages.
 */
function figuresOf(state: State, account: number): Record<string, number> {
  const listings = [...state.listings.values()].filter(({ sellerId }) => sellerId === account);
  const conversations = [...state.conversations.values()].filter(
    ({ seller }) => seller === account,
  );
  return {
    views: sum(listings.map(({ views }) => views)),
    leads: conversations.length,
    messages: sum(conversations.map(({ messages }) => messages.length)),
    calls: sum(listings.map(({ calls }) => calls)),
    listings: listings.filter(({ status }) => status === 'active').length,
  };
}
