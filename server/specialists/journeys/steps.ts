/*
 * Moves a request through its life, with one action for each verb in `JOURNEY_STEPS`. An action
 * loads the member's request at the revision they saw, looks for the verb among the steps open to
 * their side in the current status, checks the note, and runs the step's additional effect. Then
 * it sets the status, records the step and offers any free places to the waiting list. Refusals
 * come before changes, since nothing here undoes a half-finished step.
 */
import { journeyKind, type JourneyStatus } from '@/journeys/kinds';
import { readLines, totalOf, type JourneyQuote, type TypedLine } from '@/journeys/quote';
import { JOURNEY_STEPS, sideIn, type JourneyStep } from '@/journeys/steps';
import { isRecord } from '@/lib/collections';
import { timeOf } from '@/lib/dates';
import { stepsFor } from '@/lib/steps';
import { TRADE_CURRENCIES } from '@/locale/markets';

import { iso, orRefuse, refuse, text, textUpTo } from '../../http';
import type { State } from '../../state';
import type { StoredJourney } from '../data';
import type { Act } from '../part';
import { findObstacle, refuseObstacle } from './availability';
import type { JourneyRecords } from './records';

/**
 * 14 days in milliseconds, counted from the completion of the request.
 */
const REVIEW_MS = 14 * 86_400_000;

/** An action for each step of a request. Only the side whose turn it is can take a step. */
export function journeySteps(state: State, records: JourneyRecords): Record<string, Act> {
  const { journeys, journeySettings } = state.specialists;
  // The `!` relies on `requestAction`, which creates a request only for a listing that has
  // settings.
  const obstacleTo = (request: StoredJourney) =>
    findObstacle(request, journeySettings.get(request.listing)!, journeys);

  /**
   * Additional effects of some steps. They must refuse before they change anything, and may return another
   * status than the step's.
   */
  const effects: Partial<Record<string, Effect>> = {
    quote(request, body) {
      // `readQuote` refuses before the assignment, so a bad quote leaves the previous one in
      // place.
      request.quote = readQuote(body, state.now());
      // A request on the waiting list stays there, now with a price.
      return request.status === 'waitlisted' && obstacleTo(request) ? 'waitlisted' : undefined;
    },
    accept(request) {
      const now = iso(state.now());
      // A quote that expires exactly now has already expired.
      if (!request.quote || request.quote.expires <= now) {
        refuse(409, 'انتهت صلاحية العرض. اطلب عرضًا جديدًا.');
      }
      if (request.start && request.start <= now) refuse(409, 'فات موعد هذا الطلب.');
      // Checks the place again, because a quote alone doesn't reserve it: once a hold has run out,
      // another client may have taken the place.
      refuseObstacle(obstacleTo(request));
      // The timer from `holdPlace` may still be running. It does nothing once the status or
      // `holdUntil` differs from what it set.
      delete request.holdUntil;
    },
    // `void` makes the effect return undefined. Without it the note would be returned and stored
    // as the request's status.
    proof: (request, _, note) => void (request.proof = note),
    deliver: (request, _, note) => void (request.delivery = note),
    // `journey.rate` accepts ratings until this time, and `requestFor` hides the other side's
    // rating until then.
    complete: (request) => void (request.reviewUntil = iso(state.now() + REVIEW_MS)),
  };

  const actionFor =
    (verb: string): Act =>
    (me, body) => {
      const request = records.ownRequest(me, body);
      const kind = journeyKind(request.kind)!;
      const step = stepsFor<'client' | 'provider', StepFacts, JourneyStep>(
        JOURNEY_STEPS,
        request.status,
        sideIn(request, me.id),
        { kind, start: request.start, now: state.now() },
      ).find((step) => step.verb === verb);
      // Covers an unsuitable status as well as a step that belongs to the other side.
      if (!step) return refuse(409, 'تغيّرت حالة الطلب، ولم تعد هذه الخطوة ممكنة.');
      const note = textUpTo(body.note, 2000);
      const message = MISSING_NOTES[verb];
      if (message && !note) refuse(400, message);
      // Runs while the request still has its old status, which `quote` needs to recognise a
      // request on the waiting list.
      const otherStatus = effects[verb]?.(request, body, note);
      // Steps without `to` don't change the status.
      request.status = otherStatus ?? (step.to || request.status);
      records.write(request, me.id, step.historyText, note);
      // A step such as a cancellation can free a place, so the waiting list is tried again after
      // every step. It comes last because it must see the new status.
      records.offerPlaces(request.listing);
    };

  return Object.fromEntries(JOURNEY_STEPS.map(({ verb }) => [`journey.${verb}`, actionFor(verb)]));
}

type StepFacts = Parameters<NonNullable<JourneyStep['when']>>[0];
type Effect = (
  request: StoredJourney,
  body: Parameters<Act>[1],
  note: string,
) => JourneyStatus | undefined | void;

/** The steps that need a note, with the message for a missing one. */
const MISSING_NOTES: Partial<Record<string, string>> = {
  proof: 'صف النموذج أو العينة في خانة التفاصيل.',
  deliver: 'اكتب تقرير التسليم في خانة التفاصيل.',
  revise: 'اكتب التعديل المطلوب في خانة التفاصيل.',
  note: 'اكتب التحديث في خانة التفاصيل.',
  dispute: 'اشرح المشكلة في خانة التفاصيل.',
  cancel: 'اكتب سبب الإلغاء في خانة التفاصيل.',
};

function readQuote(body: Parameters<Act>[1], now: number): JourneyQuote {
  // A body without an array of lines counts as having none, and a line that isn't a record becomes
  // a blank one. `readLines` then decides about them.
  const typedLines = (Array.isArray(body.lines) ? body.lines : []).map(
    (line: unknown): TypedLine => {
      const { label, quantity, unitPrice } = isRecord(line) ? line : {};
      return { label: textUpTo(label, 200), quantity: text(quantity), unitPrice: text(unitPrice) };
    },
  );
  const lines = orRefuse(() => readLines(typedLines));
  // Only a code from the list is taken. An unknown one gives undefined, which is refused below
  // while the quote is built.
  const currency = TRADE_CURRENCIES.find((code) => code === body.currency);
  const expires = timeOf(text(body.expires));
  if (!expires || expires <= now) return refuse(400, 'اختر تاريخ انتهاء قادمًا.');
  return {
    lines,
    total: totalOf(lines),
    currency: currency ?? refuse(400, 'اختر من القائمة.'),
    terms: textUpTo(body.terms, 2000),
    warranty: textUpTo(body.warranty, 500),
    expires: iso(expires),
  };
}
