/*
 * Stores the service settings of listings, then builds each seeded request by playing its steps
 * against the rules in `JOURNEY_STEPS`. `journeyOf` creates the request, adds a quote if there is
 * one, and hands every step to `takeStep`, which changes the status and history in place. Reviews
 * and read marks follow, as the marks depend on who acted last. A seeded step that the rules don't
 * allow stops the seeding with an error.
 */
import type { JourneySettings } from '@/core/wire/specialists/journeys';
import { HISTORY_EVENTS, historyNote } from '@/journeys/history';
import { journeyKind } from '@/journeys/kinds';
import { totalOf } from '@/journeys/quote';
import { JOURNEY_STEPS } from '@/journeys/steps';
import { DAY, HOUR } from '@/lib/durations';

import { iso } from '../http';
import type { StoredJourney } from '../specialists/data';
import type { State } from '../state';
import { toDaytime } from './daytime';
import { listingByTitle } from './listingByTitle';
import { idOfPerson } from './people';
import { JOURNEYS, SERVICES, type SeededJourney } from './seededJourneys';

/** Seeds the services that listings offer, and the requests for them. */
export function seedJourneys(state: State): void {
  const { journeys, journeySettings: settingsByListing } = state.specialists;
  const today = Math.floor(state.now() / DAY) * DAY;
  for (const { titleStart, kinds, capacity = 1, terms, closesInDays } of SERVICES) {
    const { id: listing, sellerId: owner } = listingByTitle(state, titleStart);
    // The closed period lasts two days and starts at midnight UTC: with 5, it runs from the start
    // of day 5 to the start of day 7. Zero counts as no closure.
    const blocks: JourneySettings['blocks'] = closesInDays
      ? [
          {
            id: state.nextId(),
            start: iso(today + closesInDays * DAY),
            end: iso(today + (closesInDays + 2) * DAY),
          },
        ]
      : [];
    const settings = { listing, owner, enabled: kinds, capacity, terms, blocks, revision: 1 };
    settingsByListing.set(listing, settings);
  }
  // Has to follow the loop above, because a quote copies its terms from the settings stored there.
  journeys.push(...JOURNEYS.map((seeded) => journeyOf(state, seeded)));
}

function journeyOf(state: State, seeded: SeededJourney): StoredJourney {
  const { titleStart, from, kind, daysAgo, quantity = 1, appointment, values } = seeded;
  const { quoteLines, warranty = '', steps = [], reviews = [], unseen } = seeded;
  const listing = listingByTitle(state, titleStart);
  const now = state.now();
  const requestedAt = now - daysAgo * DAY;
  const start = appointment && toDaytime(now + appointment.inHours * HOUR);
  // The revision is set in advance, one for the request and one per step, because `takeStep`
  // doesn't raise it. Two steps give revision 3.
  const journey: StoredJourney = {
    id: state.nextId(),
    title: listing.title,
    kind,
    listing: listing.id,
    client: idOfPerson(from),
    provider: listing.sellerId,
    status: 'requested',
    quantity,
    values,
    ...(start && { start: iso(start), end: iso(start + appointment.hours * HOUR) }),
    proof: '',
    delivery: '',
    history: [{ actor: idOfPerson(from), at: iso(requestedAt), note: HISTORY_EVENTS.asked }],
    read: {},
    revision: 1 + steps.length,
    reviews: [],
    corrections: [],
  };
  if (quoteLines) {
    const lines = quoteLines.map(([label, count, unitPrice]) => ({
      label,
      quantity: count,
      unitPrice,
    }));
    journey.quote = {
      lines,
      total: totalOf(lines),
      currency: 'EGP',
      terms: state.specialists.journeySettings.get(listing.id)?.terms ?? '',
      warranty,
      expires: iso(now + 3 * DAY),
    };
  }

  // The steps are spread evenly over the days since the request.
  steps.forEach(([verb, note = ''], index) => {
    // Dividing by one more than the number of steps keeps the last one before now. For a request 6
    // days old with two steps, they fall 4 and 2 days ago.
    const time = requestedAt + ((index + 1) * daysAgo * DAY) / (steps.length + 1);
    takeStep(journey, verb, note, time, now);
  });

  const reviewers = [journey.client, journey.provider];
  // The position decides the author: the first review is the client's and the second the
  // provider's, so there can be no more than two.
  reviews.forEach(([rating, note], index) =>
    journey.reviews.push({ author: reviewers[index]!, stars: rating, note }),
  );

  const lastActor = journey.history.at(-1)!.actor;
  for (const member of [journey.client, journey.provider]) {
    const hasNews = unseen && member !== lastActor;
    // Being one revision behind marks the request as having news. Only the member who didn't act
    // last can be behind; with no steps, that is the provider.
    journey.read[member] = hasNews ? journey.revision - 1 : journey.revision;
  }
  return journey;
}

/** Takes a step for the provider or the client. Throws if the request's status doesn't allow it. */
function takeStep(
  journey: StoredJourney,
  verb: string,
  note: string,
  time: number,
  now: number,
): void {
  const facts = { kind: journeyKind(journey.kind)!, now };
  // A verb can have several entries, so the current status and the optional condition narrow them
  // down, and the first that fits wins. The condition sees the time of seeding, not that of the
  // step.
  const step = JOURNEY_STEPS.filter((step) => step.verb === verb)
    .filter(({ from }) => from.some((status) => status === journey.status))
    .find(({ when }) => !when || when(facts));
  if (!step) throw new Error(`${journey.title}: no ${verb} after ${journey.status}`);
  // If both sides may take the step, the one named first is recorded as the actor.
  const actor = step.by[0] === 'provider' ? journey.provider : journey.client;
  journey.status = step.to || journey.status;
  journey.history.push({ actor, at: iso(time), note: historyNote(step.historyText, note) });
  if (verb === 'proof') journey.proof = note;
  if (verb === 'deliver') journey.delivery = note;
  if (verb === 'complete') journey.reviewUntil = iso(time + 14 * DAY);
}
