import { flag, list, maybe, number, or, record, text, type Read } from '@/lib/read';

import { readId } from '../id';

/** A promotion with a budget. Amounts are in minor units, times are ISO strings. */
export type GrowthCampaign = Read<typeof readCampaign>;
const readCampaign = record({
  id: readId,
  title: or(text, ''),
  active: or(flag, false),
  starts: or(text, ''),
  ends: or(text, ''),
  currency: or(text, 'EGP'),
  budget: or(number, 0),
  dailyBudget: or(number, 0),
  spent: or(number, 0),
  metrics: or(
    record({
      views: or(number, 0),
      contacts: or(number, 0),
      orders: or(number, 0),
      revenue: or(number, 0),
    }),
    { views: 0, contacts: 0, orders: 0, revenue: 0 },
  ),
});

/** A set of offers that costs less than the single offers. */
export type GrowthBundle = Read<typeof readBundle>;
const readBundle = record({
  id: readId,
  title: or(text, ''),
  percent: or(number, 0),
  offers: list(record({ id: text, quantity: or(number, 1) })),
  starts: or(text, ''),
  ends: or(text, ''),
  active: or(flag, false),
  /** The country where buyers see the bundle. */
  country: maybe(text),
});

export type Growth = Read<typeof readGrowth>;
export const readGrowth = record({
  /** The number of shoppers who reached each step from the search to the order. */
  funnel: or(
    record({
      search: or(number, 0),
      view: or(number, 0),
      contact: or(number, 0),
      order: or(number, 0),
    }),
    { search: 0, view: 0, contact: 0, order: 0 },
  ),
  campaigns: list(readCampaign),
  bundles: list(readBundle),
  publicBundles: list(readBundle),
});
