/*
 * Plays the providers that nobody can sign in as. Each run goes through all requests, picks at
 * most one step for each from its status and times, and sends it through the same actions that
 * members use. A request therefore needs several runs to get from a quote to a rating, and the
 * client's steps in between are left to the client.
 */
import { journeyKind } from '@/journeys/kinds';
import { DAY } from '@/lib/durations';

import { sectionOf } from '../../categories';
import { iso } from '../../http';
import { DEMO_ACCOUNTS } from '../../seed/people';
import { PROVIDER_TEXTS } from '../../seed/seededJourneys';
import type { State } from '../../state';
import type { StoredJourney } from '../data';
import { journeyRecords } from './records';
import { reviewActions } from './reviews';
import { journeySteps } from './steps';

/** Returns a function that takes the next step of each request to a provider without a demo account. */
export function simulatedProviders(state: State): () => void {
  const records = journeyRecords(state);
  const actions = { ...journeySteps(state, records), ...reviewActions(state, records) };
  const demoPhones = new Set<string>(Object.values(DEMO_ACCOUNTS).map(({ phone }) => phone));

  return () => {
    for (const request of state.specialists.journeys) {
      const provider = state.accounts.get(request.provider);
      // Providers with a demo account are skipped, since a person takes their steps.
      if (!provider || demoPhones.has(provider.phone)) continue;
      // With no step to take, the empty list leaves verb undefined and the request is left alone.
      const [verb, fields] = nextStep(state, request) ?? [];
      const { id, revision } = request;
      if (verb) actions[`journey.${verb}`]!(provider, { id, revision, ...fields });
    }
  };
}

function nextStep(
  state: State,
  request: StoredJourney,
): [verb: string, fields: object] | undefined {
  const { status, kind, quantity, provider, listing, reviews } = request;
  // The empty defaults decide what happens without a time. An empty string sorts before any date,
  // so work without a start or end is started and delivered at once, while a missing reviewUntil
  // means no rating.
  const { start = '', end = '', reviewUntil = '' } = request;
  const now = iso(state.now());
  const { proof: needsProof = false } = journeyKind(kind) ?? {};
  if (status === 'requested') {
    const line = {
      label: 'الخدمة والمواد المشمولة',
      quantity: String(quantity),
      unitPrice: priceOf(state, listing),
    };
    return [
      'quote',
      {
        lines: [line],
        currency: 'EGP',
        terms: state.specialists.journeySettings.get(listing)?.terms,
        expires: iso(state.now() + 3 * DAY),
      },
    ];
  }
  // Must come before the next check, which would start an accepted request without its sample.
  if (status === 'accepted' && needsProof) return ['proof', { note: PROVIDER_TEXTS.proof }];
  if ((status === 'accepted' || status === 'approved') && start <= now) return ['start', {}];
  if (status === 'active' && end <= now) return ['deliver', { note: PROVIDER_TEXTS.deliver }];
  // The provider rates only in reply to the client, and only once, because its own rating makes
  // two.
  const hasOnlyClientReview = reviews.length === 1 && reviews[0]!.author !== provider;
  if (hasOnlyClientReview && now < reviewUntil) {
    return ['rate', { stars: 5, note: PROVIDER_TEXTS.rate }];
  }
  return undefined;
}

/** A service costs the price of its listing. Other things are rented out for a hundredth of the price. */
function priceOf(state: State, id: number): string {
  // The listing must still exist, or this throws. A rental is rounded up to a whole number: a
  // price of 4,550 gives 46.
  const { sub, price } = state.listings.get(id)!;
  return String(sectionOf(sub).cat.slug === 'services' ? price : Math.ceil(price / 100));
}
