/*
 * Answers requests about a listing's badges, its protection plans and calls to its seller. Badges
 * are worked out for each request from `earnedBadges` and the examples in `BADGES`. Plan choices
 * are kept in a map inside `trust`, not in `state`, so each set of routes has its own and starts
 * out empty. A masked call adds one to the listing's `calls`, and the reply has no phone number.
 */
import { Hono } from 'hono';

import type { ListingTrustBadge, ProtectionPlan } from '@/core/wire/listingTrust';
import { uniqueBy } from '@/lib/collections';
import { DAY } from '@/lib/durations';
import { CATEGORIES_WITH_PLANS } from '@/listing/trust/model';
import { contactOf } from '@/publish/contact';

import { sectionOf } from '../categories';
import { fields, iso, member, refuse, type HonoEnv } from '../http';
import { earnedBadges } from '../partners/earnedBadges';
import { BADGES } from '../seed/badges';
import { getOrCreate, hasBlocked, type Listing, type State } from '../state';
import { listingOr404 } from './listings';

const PLANS: ProtectionPlan[] = [
  {
    id: 'screen-6',
    name: 'حماية الشاشة',
    months: 6,
    price: 450,
    partner: 'درع للضمان',
    terms: 'استبدال الشاشة مرة واحدة عند الكسر العرضي، بعد معاينة الجهاز.',
  },
  {
    id: 'full-12',
    name: 'ضمان ممتد',
    months: 12,
    price: 1200,
    partner: 'درع للضمان',
    terms: 'يغطي أعطال التشغيل والبطارية، ولا يغطي السرقة أو أضرار السوائل.',
  },
];

/** Inspection badges, protection plans, and calls that hide both numbers. */
export function trust(state: State): Hono<HonoEnv> {
  /** The protection plan that a member chose for a listing, by account id and then by listing id. */
  const chosenPlans = new Map<number, Map<number, string>>();
  // Fixed when the routes are set up, so the dates of the example badges stay the same while the
  // clock runs.
  const start = state.now();

  const badgesOf = (listing: Listing): ListingTrustBadge[] => {
    const examples = BADGES.filter(({ titleStart }) => listing.title.startsWith(titleStart));
    const exampleBadges = examples.flatMap(({ daysAgo, badges }) =>
      badges.map((badge) => ({ ...badge, issued_at: iso(start - daysAgo * DAY) })),
    );
    // Earned and example badges can share a label, and each label is shown once.
    return uniqueBy([...earnedBadges(state, listing), ...exampleBadges], ({ label }) => label);
  };
  // The empty list for other categories also makes the POST below refuse every plan id there.
  const plansFor = (listing: Listing) =>
    CATEGORIES_WITH_PLANS.includes(sectionOf(listing.sub).cat.slug) ? PLANS : [];

  return new Hono<HonoEnv>()
    .get('/api/m/listing-badges', (call) =>
      call.json({ badges: badgesOf(listingOr404(state, call.req.query('listing'))) }),
    )

    .get('/api/m/protection-plans', (call) => {
      const listing = listingOr404(state, call.req.query('listing'));
      // Reading doesn't create an entry for a member who has chosen nothing.
      const plan_id = chosenPlans.get(member(call).id)?.get(listing.id);
      return call.json({ plans: plansFor(listing), selection: plan_id ? { plan_id } : null });
    })
    .post('/api/m/protection-plans', async (call) => {
      const plans = getOrCreate(chosenPlans, member(call).id, () => new Map<number, string>());
      const body = await fields(call);
      const listing = listingOr404(state, body.listing);
      const plan = plansFor(listing).find(({ id }) => id === body.plan);
      // A new choice replaces the old one and null clears it. Any other value that isn't a plan
      // for this listing is refused, and so is a missing one.
      if (plan) plans.set(listing.id, String(plan.id));
      else if (body.plan === null) plans.delete(listing.id);
      else refuse(400, 'هذه الخطة غير متاحة لهذا الإعلان.');
      return call.json({});
    })

    .post('/api/m/masked-call', async (call) => {
      const caller = member(call);
      const listing = listingOr404(state, (await fields(call)).listing);
      const seller = state.accounts.get(listing.sellerId);
      if (listing.sellerId === caller.id) refuse(400, 'لا يمكنك الاتصال بنفسك.');
      if (
        !seller ||
        listing.status !== 'active' ||
        contactOf(listing.attrs).contactMode === 'chat'
      ) {
        return refuse(409, 'لا يستقبل هذا المعلن مكالمات.');
      }
      if (hasBlocked(state, seller.id, caller.id)) {
        refuse(403, 'لا يمكن الاتصال بهذا المعلن.');
      }
      // Reached only after every check, so refused calls aren't counted.
      listing.calls++;
      return call.json({});
    });
}
