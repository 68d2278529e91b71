/*
 * Saves the sellers' campaigns and bundles through the `growth` actions, then records a past of
 * searches, views and contacts. The visits come from two sources, the orders already in
 * `studio.orders` and 420 invented ones, which are merged by time and recorded step by step.
 * Orders, offers, listings and accounts therefore have to be in the state first, and the campaigns
 * have to be saved before the visits, which look them up. Nothing here is random: the invented
 * visits follow from their index, the clock and the state.
 */
import { DAY, HOUR } from '@/lib/durations';

import { iso } from '../../http';
import type { State } from '../../state';
import { contextOf } from '../../studio/context';
import { growth } from '../../studio/growth';
import { recordVisit } from '../../studio/visits';
import { accountOfPerson, type PersonKey } from '../people';

/** Promotions of sellers, with the days since they began and until they end. */
const PROMOTIONS: {
  [key in PersonKey]?: [action: string, fields: object, daysAgo: number, daysLeft: number][];
} = {
  seller: [
    [
      'growth.campaign.save',
      {
        title: 'سماعات العودة للدراسة',
        offer: 'wh-1000xm5-1',
        budget: 50_00,
        dailyBudget: 50,
        consent: true,
      },
      80,
      14,
    ],
    [
      'growth.campaign.save',
      {
        title: 'لابتوب الطلبة',
        offer: 'ideapad-slim-3-1',
        budget: 300_00,
        dailyBudget: 20_00,
        consent: true,
      },
      6,
      24,
    ],
    [
      'growth.bundle.save',
      {
        title: 'عدة الطالب',
        percent: 6,
        offers: [
          { id: 'ideapad-slim-3-1', quantity: 1 },
          { id: 'a1647-2', quantity: 1 },
        ],
      },
      4,
      56,
    ],
  ],
  phones: [
    [
      'growth.bundle.save',
      {
        title: 'هاتف بشاحنه المتنقل وسماعته',
        percent: 8,
        offers: [
          { id: 'redmi-note-13-1', quantity: 1 },
          { id: 'a1647-1', quantity: 1 },
          { id: 'sm-r510-1', quantity: 1 },
        ],
      },
      9,
      40,
    ],
  ],
};

export function seedPromotions(state: State): void {
  const { studio } = state;
  for (const [person, promotions] of Object.entries(PROMOTIONS)) {
    const me = accountOfPerson(state, person as PersonKey);
    let lastId = 0;
    // The count restarts for each person, and the person's key in the id keeps the ids apart:
    // `seller-promotion-1` and `phones-promotion-1`.
    const context = {
      ...contextOf(state, me, studio),
      newId: () => `${person}-promotion-${++lastId}`,
    };
    for (const [action, fields, daysAgo, daysLeft] of promotions) {
      const starts = iso(state.now() - daysAgo * DAY);
      const ends = iso(state.now() + daysLeft * DAY);
      growth.actions[action]!(context, { ...fields, starts, ends });
    }
  }

  // Sorted from the oldest to the newest, since the position becomes part of the visit's id and
  // the visits are recorded in this order.
  const visits = [...visitsBeforeOrders(state), ...inventVisits(state)].sort((a, b) => a.at - b.at);
  visits.forEach(({ user, target, kinds, at }, index) => {
    // The first campaign for the same offer, whatever its dates; undefined for a target that has
    // none.
    const campaign = studio.campaigns.find(({ offer }) => offer === target)?.id;
    kinds.forEach((kind, step) => {
      const event = {
        id: `visit-${index}-${step}`,
        trace: `journey-${index}`,
        target,
        kind,
        campaign,
      };
      // The steps of a visit are 40 seconds apart, so a contact comes 80 seconds after the search.
      recordVisit(state, user, event, iso(at + step * 40_000));
    });
  });
}

interface PastVisit {
  user: number;
  target: string;
  kinds: ('search' | 'view' | 'contact')[];
  at: number;
}

/**
 * One visit for each line of an order, an hour before it, so that a purchase has a search and a
 * view behind it.
 */
const visitsBeforeOrders = ({ studio }: State): PastVisit[] =>
  studio.orders.flatMap(({ buyer, at, lines }) =>
    lines.map(({ offer: target }) => ({
      user: buyer,
      target,
      kinds: ['search', 'view'],
      at: Date.parse(at) - HOUR,
    })),
  );

/** Invents searches, views and contacts. */
function inventVisits({ studio, listings, accounts, now }: State): PastVisit[] {
  // Each campaign adds its offer 12 more times, which makes advertised offers come up more often
  // than the others.
  const targets = [
    ...[...listings.values()]
      .filter(({ sellerId }) => sellerId <= 2)
      .map(({ id }) => `listing:${id}`),
    ...studio.offers.map(({ id }) => id),
    ...studio.campaigns.flatMap(({ offer }) => Array<string>(12).fill(offer)),
  ];
  return Array.from({ length: 420 }, (_, n) => {
    // Squared, so that most of them were in the last weeks.
    const days = (((n * 37) % 2000) / 2000) ** 2 * 85;
    // Skips the accounts 1 and 2: the remainder runs from 0 to `accounts.size - 3`, so the ids run
    // from 3 to `accounts.size`. This needs more than two accounts.
    return {
      user: 3 + ((n * 7) % (accounts.size - 2)),
      target: targets[(n * 13) % targets.length]!,
      kinds: kindsOf(n),
      at: now() - days * DAY - HOUR,
    };
  });
}

/** Some visits end with the search, and some go on to a contact. */
function kindsOf(n: number): PastVisit['kinds'] {
  // Tested first, so it wins where both rules match: 31 leaves 4 when divided by 9 and 3 when
  // divided by 4, and ends with a contact.
  if (n % 9 === 4) return ['search', 'view', 'contact'];
  if (n % 4 === 3) return ['search'];
  return ['search', 'view'];
}
