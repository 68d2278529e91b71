/*
 * Lets both sides of a completed request rate each other, and decides when a rating becomes
 * visible. A rating is stored on the request at once, while the public profile gets the client's
 * one only when both have rated or the deadline in `reviewUntil` passes. Reading follows the same
 * rule, so neither side can adapt its rating to the other's. A correction doesn't edit a rating:
 * it opens a support ticket with the old and the proposed text.
 */
import type { JourneyRequest } from '@/core/wire/specialists/journeys';
import { HISTORY_EVENTS } from '@/journeys/history';
import { journeyKind } from '@/journeys/kinds';

import { iso, refuse, textUpTo } from '../../http';
import { later } from '../../later';
import { getOrCreate, type State } from '../../state';
import type { StoredJourney } from '../data';
import type { Act } from '../part';
import type { JourneyRecords } from './records';

/** Client and provider rate each other without seeing the other's rating first. */
export function reviewActions(state: State, records: JourneyRecords): Record<string, Act> {
  /** Adds the client's review to the provider's public profile. */
  function publish({ client, provider, kind, reviews }: StoredJourney): void {
    // The provider's rating of the client isn't added to a profile. If only the provider has rated
    // by the deadline, this finds nothing and returns.
    const review = reviews.find(({ author }) => author === client);
    if (!review) return;
    const emptyReputation = () => ({ reviews: [], serviceReviews: [], deals: 0 });
    getOrCreate(state.reputations, provider, emptyReputation).serviceReviews.unshift({
      id: state.nextId(),
      rating: review.stars,
      body: review.note,
      kind: journeyKind(kind)?.name ?? '',
    });
  }

  return {
    'journey.rate'(me, body) {
      const request = records.ownRequest(me, body);
      const { status, reviewUntil = '', reviews } = request;
      // The deadline itself is already too late, which matches `requestFor`, where the reviews
      // become visible at that same moment.
      if (status !== 'completed' || reviewUntil <= iso(state.now())) {
        refuse(409, 'التقييم غير متاح لهذا الطلب الآن.');
      }
      if (reviews.some(({ author }) => author === me.id)) refuse(409, 'سبق أن قيّمت هذه المعاملة.');
      reviews.push({ author: me.id, stars: readStars(body.stars), note: textUpTo(body.note, 400) });
      records.write(request, me.id, HISTORY_EVENTS.rated);
      // The second rating publishes at once. The first one sets a timer for the time that is left,
      // for example 3 days if 11 of the 14 have passed. The timer publishes only if there is still
      // one review, so the client's review can't appear twice.
      if (reviews.length === 2) publish(request);
      else {
        later(state, Date.parse(reviewUntil) - state.now(), () => {
          if (reviews.length === 1) publish(request);
        });
      }
    },

    'journey.reviewCorrection'(me, body) {
      const request = records.ownRequest(me, body);
      const review = request.reviews.find(({ author }) => author === me.id);
      if (!review) return refuse(409, 'لم تقيّم هذه المعاملة بعد.');
      // The limit is per request, not per member: after one side's correction, the other side
      // can't send one.
      if (request.corrections.length) refuse(409, 'سبق إرسال طلب تصحيح لهذه المعاملة.');
      const stars = readStars(body.stars);
      const note = textUpTo(body.note, 400);
      const reason = textUpTo(body.reason, 1000) || refuse(400, 'اكتب سبب التصحيح.');
      const ticketId = state.nextId();
      // Everything that can refuse has been read by now, so a refused correction leaves no ticket
      // behind.
      state.support.tickets.push({
        id: ticketId,
        at: state.now(),
        by: me.id,
        subject: `تصحيح تقييم: ${request.title}`,
        body: [`${review.stars}/5 · ${review.note}`, `${stars}/5 · ${note}`, reason].join('\n'),
        attachments: [],
        answer: null,
      });
      request.corrections.push({ ticket: ticketId });
      records.write(request, me.id, HISTORY_EVENTS.corrected);
    },
  };
}

/** Hides the other side's review until both have written one, or the time for it is over. */
export function requestFor(request: StoredJourney, viewerId: number, now: string): JourneyRequest {
  // `client` is taken out here so that `rest` doesn't carry it into the result.
  const { client: _client, reviews, reviewUntil = '', ...rest } = request;
  const areVisible = reviews.length > 1 || reviewUntil <= now;
  return {
    ...rest,
    ...(reviewUntil && { reviewUntil }),
    reviews: reviews.filter(({ author }) => areVisible || author === viewerId),
  };
}

function readStars(value: unknown): number {
  // Number text such as "4" is accepted. 0, 4.5 and 6 are refused, and so is null, which converts
  // to 0.
  const stars = Number(value);
  return Number.isInteger(stars) && stars >= 1 && stars <= 5
    ? stars
    : refuse(400, 'اختر تقييمًا من 1 إلى 5.');
}
