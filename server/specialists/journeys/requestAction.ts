/*
 * Turns a client's form into a stored request to the seller of a listing. The action first checks
 * the listing, any block between the two members and the kind of service, then builds the request,
 * whose field readers can still refuse. Only when nothing has refused does the request enter the
 * shared `journeys` list, and `records.write` then adds the first history entry and notifies the
 * seller. A full listing can still take a request if the client agrees to wait.
 */
import { HISTORY_EVENTS } from '@/journeys/history';
import { journeyKind, type JourneyKind } from '@/journeys/kinds';
import { isRecord } from '@/lib/collections';
import { timeOf } from '@/lib/dates';
import { readWhole } from '@/lib/digits';

import { iso, refuse, text, textUpTo } from '../../http';
import { listingOr404 } from '../../listing/listings';
import { hasBlocked, type State } from '../../state';
import type { StoredJourney } from '../data';
import { isYes } from '../formFields';
import type { Act } from '../part';
import { findObstacle, refuseObstacle } from './availability';
import type { JourneyRecords } from './records';

export const requestAction =
  (state: State, records: JourneyRecords): Act =>
  (me, body) => {
    const { journeys, journeySettings } = state.specialists;
    const listing = listingOr404(state, body.listing);
    const settings = journeySettings.get(listing.id);
    const kind = journeyKind(text(body.kind));
    if (listing.sellerId === me.id) refuse(400, 'لا يمكنك طلب خدمة من نفسك.');
    if (hasBlocked(state, listing.sellerId, me.id)) {
      refuse(403, 'لا يمكنك إرسال طلب إلى هذا المعلن.');
    }
    if (!kind || listing.status !== 'active' || !settings?.enabled.includes(kind.id)) {
      return refuse(409, 'هذه الخدمة غير متاحة لهذا الإعلان الآن.');
    }
    const request: StoredJourney = {
      id: state.nextId(),
      title: listing.title,
      kind: kind.id,
      listing: listing.id,
      client: me.id,
      provider: listing.sellerId,
      status: 'requested',
      quantity: readCount(body.quantity),
      values: readValues(kind, body.values),
      ...(kind.dated && readPeriod(body)),
      proof: '',
      delivery: '',
      history: [],
      read: {},
      revision: 0,
      reviews: [],
      corrections: [],
    };
    // Only dated kinds have a start, so others skip this check. A start equal to the current time
    // is already too late.
    if (request.start && request.start <= iso(state.now())) refuse(400, 'اختر موعدًا قادمًا.');
    const obstacle = findObstacle(request, settings, journeys);
    // Waiting helps only against `full`. Any other obstacle is refused even if the client ticked
    // the box.
    if (obstacle === 'full' && isYes(body.wait)) request.status = 'waitlisted';
    else refuseObstacle(obstacle);
    // New requests go to the front. `offerPlaces` walks the list from the back, so the client who
    // has waited longest is offered a place first.
    journeys.unshift(request);
    // `write` raises the revision from 0 to 1 and marks it as read by the client.
    records.write(request, me.id, HISTORY_EVENTS.asked);
  };

export function readCount(value: unknown): number {
  const count = readWhole(String(value ?? ''));
  // Zero is refused along with unreadable text, because both are falsy here. 100,000 is still
  // accepted, 100,001 is not.
  return count && count <= 100_000 ? count : refuse(400, 'اكتب العدد بالأرقام، 1 أو أكثر.');
}

export function readPeriod({ start, end }: Parameters<Act>[1]): { start: string; end: string } {
  const [from, until] = [timeOf(text(start)), timeOf(text(end))];
  // Compares with null because 0 is a valid time. An end equal to the start is refused, so a
  // period always has a length.
  if (from === null || until === null || until <= from) {
    return refuse(400, 'اختر موعد نهاية بعد موعد البداية.');
  }
  return { start: iso(from), end: iso(until) };
}

function readValues({ fields }: JourneyKind, values: unknown): Record<string, string> {
  const typedValues = isRecord(values) ? values : {};
  return Object.fromEntries(
    fields.map(({ key, label, required }) => {
      // Only keys that the kind defines are read, so extra ones in the body are dropped. A blank
      // optional field is kept as it is.
      const value = textUpTo(typedValues[key], 1000);
      return [key, value || !required ? value : refuse(400, `اكتب: ${label}`)];
    }),
  );
}
