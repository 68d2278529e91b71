import { MANAGER_ROLES, holdsRole, mayActFor, EMPLOYEE_ROLES } from '@/core/companies';
import type { CatalogOffer } from '@/core/wire/studio/catalogue';
import type { GrowthCampaign } from '@/core/wire/studio/growth';
import { isOfferOpen, isRunning } from '@/shop/rules/sales';
import type { Store } from '@/shop/rules/stores';

import { iso, refuse } from '../http';
import type { State } from '../state';
import { numberIn, periodIn, titleIn } from './growthInput';
import type { Act } from './part';

/** The price of one visit, in minor units of any currency. */
const VISIT_PRICE = 10;
const MAX_BUDGET = 1_000_000_000;
/** An order counts for a campaign if the buyer opened the promoted offer at most this long before. */
const ATTRIBUTED_MS = 7 * 86_400_000;

/** A campaign as its seller set it up. Its results are calculated from the visits and orders. */
export type Campaign = Omit<GrowthCampaign, 'spent' | 'metrics'> &
  Store & { id: string; offer: string };

export const campaignActions: Record<string, Act> = {
  'growth.campaign.save'({ db, me, now, newId }, input) {
    const offer =
      db.offers.find((offer) => offer.id === input.offer) ?? refuse(404, 'العرض غير متاح.');
    if (!mayActFor(db.companies, offer, me.id, MANAGER_ROLES)) {
      refuse(403, 'لا تملك صلاحية إدارة هذا العرض.');
    }
    const title = titleIn(input);
    const period = periodIn(input, now);
    const budget = numberIn(input.budget, VISIT_PRICE, MAX_BUDGET);
    const dailyBudget = numberIn(input.dailyBudget, VISIT_PRICE, budget);
    if (input.consent !== true) refuse(400, 'وافق على ميزانية الترويج التجريبية أولًا.');
    const { seller, company, currency } = offer;
    db.campaigns.unshift({
      id: newId(),
      title,
      offer: offer.id,
      seller,
      company,
      currency,
      ...period,
      budget,
      dailyBudget,
      active: true,
    });
  },
  'growth.campaign.pause'({ db, me }, { id, active }) {
    const campaign = db.campaigns.find((campaign) => campaign.id === id);
    if (!campaign || !mayActFor(db.companies, campaign, me.id, MANAGER_ROLES)) {
      return refuse(404, 'الحملة غير متاحة.');
    }
    campaign.active = active === true;
  },
};

/** The running campaign that led the visitor to the offer; undefined if the visitor belongs to the store. */
export function campaignOf(
  { studio }: State,
  campaignId: string | undefined,
  offerId: string,
  userId: number,
  time: string,
): Campaign | undefined {
  const campaign = studio.campaigns.find(
    (campaign) => campaign.id === campaignId && campaign.offer === offerId,
  );
  const isOwn =
    campaign?.seller === userId ||
    holdsRole(studio.companies, campaign?.company, userId, EMPLOYEE_ROLES);
  return campaign && !isOwn && isRunning(campaign, time) ? campaign : undefined;
}

/** The price of a visit: 0 if the member has already come that day, null if the budget is used up. */
export function visitPrice(
  state: State,
  { id, budget, dailyBudget }: Pick<Campaign, 'id' | 'budget' | 'dailyBudget'>,
  userId: number | undefined,
  time: string,
): number | null {
  const paidVisits = state.visits.filter(({ campaign, cost }) => campaign === id && cost > 0);
  const paidToday = paidVisits.filter((visit) => visit.at.slice(0, 10) === time.slice(0, 10));
  if (paidToday.some((visit) => visit.user === userId)) return 0;
  const isAffordable =
    (paidVisits.length + 1) * VISIT_PRICE <= budget &&
    (paidToday.length + 1) * VISIT_PRICE <= dailyBudget;
  return isAffordable ? VISIT_PRICE : null;
}

export function promotedOffers(
  state: State,
  time: string,
): { offer: CatalogOffer; campaign: string }[] {
  return state.studio.campaigns.flatMap((campaign) => {
    const offer = state.studio.offers.find(({ id }) => id === campaign.offer);
    const isShown =
      offer &&
      offer.stock > 0 &&
      isOfferOpen(offer, time) &&
      isRunning(campaign, time) &&
      visitPrice(state, campaign, undefined, time) !== null;
    return isShown ? [{ offer, campaign: campaign.id }] : [];
  });
}

/** Adds what the campaign has cost so far, and the visits and orders that it brought. */
export function withOutcome(state: State, campaign: Campaign): GrowthCampaign {
  const { offer: id, seller: _seller, company: _company, ...fields } = campaign;
  const visits = state.visits.filter((visit) => visit.campaign === campaign.id);
  const sales = state.studio.orders.flatMap((order) => {
    const line = order.lines.find(({ offer }) => offer === id);
    return line && lastCampaignId(state, id, order) === campaign.id ? [{ order, line }] : [];
  });
  const completed = sales.filter(({ order }) => order.status === 'completed');
  return {
    ...fields,
    spent: visits.reduce((sum, { cost }) => sum + cost, 0),
    metrics: {
      views: visits.filter(({ cost }) => cost > 0).length,
      contacts: visits.filter(({ kind }) => kind === 'contact').length,
      orders: sales.length,
      revenue: completed.reduce((sum, { line }) => sum + line.total - line.unit * line.returned, 0),
    },
  };
}

/** The campaign through which the buyer last came to the offer in the week before the order. */
function lastCampaignId(
  { visits }: State,
  offerId: string,
  { buyer, at }: { buyer: number; at: string },
): string | undefined {
  const since = iso(Date.parse(at) - ATTRIBUTED_MS);
  return visits.findLast(
    (visit) =>
      visit.user === buyer &&
      visit.target === offerId &&
      visit.campaign !== undefined &&
      visit.at <= at &&
      visit.at >= since,
  )?.campaign;
}
