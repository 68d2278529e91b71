/*
 * Gives a member the campaigns and bundles they manage, the bundles on offer to everyone, and a
 * funnel of visits and orders. For the funnel, each of the member's goods first gets a time from
 * which its visits count. The visits are then filtered once, and both the counts by kind and the
 * orders are worked out from that list.
 */
import { MANAGER_ROLES, mayActFor, planOf } from '@/core/companies';
import type { Growth, GrowthBundle } from '@/core/wire/studio/growth';
import { DAY } from '@/lib/durations';

import { iso } from '../http';
import { bundleActions, publicBundles, type Bundle } from './bundles';
import { campaignActions, withOutcome } from './campaigns';
import type { Context, StudioPart } from './part';

const MAX_REPORT_DAYS = 90;

/** Campaigns and bundles, and figures about visits to the seller's goods. */
export const growth: StudioPart = {
  actions: { ...campaignActions, ...bundleActions },

  dataFor(context) {
    const { state, db, me } = context;
    const isMine = (item: { seller: number; company?: string }) =>
      mayActFor(db.companies, item, me.id, MANAGER_ROLES);
    return {
      growth: {
        funnel: funnelOf(context),
        campaigns: db.campaigns.filter(isMine).map((campaign) => withOutcome(state, campaign)),
        bundles: db.bundles.filter(isMine).map(publicPart),
        publicBundles: publicBundles(context).map(publicPart),
      },
    };
  },
};

/**
 * Whatever isn't taken out here is sent to the browser, so a new internal field of `Bundle` has to
 * be added to this list.
 */
const publicPart = ({
  seller: _seller,
  company: _company,
  currency: _currency,
  ...bundle
}: Bundle): GrowthBundle => bundle;

/** The number of searches, views, contacts and orders of the member's goods. Each `trace` counts once. */
function funnelOf({ state, db, me }: Context): Growth['funnel'] {
  /** By listing or offer of the member: the time since when its visits count. */
  const since = new Map<string, string>();
  // Listings count only for the person who posted them. The prefix matches the form of a visit's
  // target and keeps their ids apart from offer ids.
  for (const { id, sellerId } of state.listings.values()) {
    if (sellerId === me.id) since.set(`listing:${id}`, iso(state.now() - MAX_REPORT_DAYS * DAY));
  }
  for (const offer of db.offers) {
    if (!mayActFor(db.companies, offer, me.id, MANAGER_ROLES)) continue;
    const company = db.companies.find(({ id }) => id === offer.company);
    // A company's plan can shorten the period but not extend it: 30 days stay 30, while 365 become
    // 90.
    const days = company ? Math.min(MAX_REPORT_DAYS, planOf(company).reportDays) : MAX_REPORT_DAYS;
    since.set(offer.id, iso(state.now() - days * DAY));
  }
  // A target missing from `since` isn't the member's. The times are ISO strings, which sort by
  // date when compared as text.
  const visits = state.visits.filter(({ target, at }) => {
    const start = since.get(target);
    return start !== undefined && at >= start;
  });
  // A trace counts once within a kind, but the same trace may count as a search, a view and a
  // contact.
  const countVisits = (kind: string) =>
    new Set(visits.filter((visit) => visit.kind === kind).map(({ trace }) => trace)).size;

  const orderTraces = new Set<string>();
  // Goes through the orders of all members. A line counts only if its buyer visited that offer
  // beforehand, and since `visits` holds just the member's goods within the period, other orders
  // and older ones drop out.
  for (const { buyer, at, lines } of db.orders) {
    for (const { offer } of lines) {
      const visit = visits.findLast(
        (visit) => visit.user === buyer && visit.target === offer && visit.at <= at,
      );
      if (visit) orderTraces.add(visit.trace);
    }
  }
  return {
    search: countVisits('search'),
    view: countVisits('view'),
    contact: countVisits('contact'),
    order: orderTraces.size,
  };
}
