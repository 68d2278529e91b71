import { historyNote, HISTORY_EVENTS } from '@/journeys/history';
import { sideIn } from '@/journeys/steps';

import { iso, refuse } from '../../http';
import { later } from '../../later';
import { notify } from '../../notices';
import type { Account, State } from '../../state';
import type { StoredJourney } from '../data';
import { findObstacle } from './availability';

const CONFIRMATION_MS = 15 * 60_000;

/** Finds members' service requests and records their steps. */
export interface JourneyRecords {
  /** Returns the member's own request; refuses if it has changed since they saw it. */
  ownRequest(me: Account, body: Readonly<Record<string, unknown>>): StoredJourney;
  /** Adds a step to the history, and notifies the other side. */
  write(request: StoredJourney, actor: number, event: string, note?: string): void;
  /** Offers the listing's free places to the requests on its waiting list, the oldest first. */
  offerPlaces(listing: number): void;
}

export function journeyRecords(state: State): JourneyRecords {
  const { journeys, journeySettings } = state.specialists;

  const write: JourneyRecords['write'] = (request, actor, event, note = '') => {
    request.revision++;
    request.read[actor] = request.revision;
    request.history.push({ actor, at: iso(state.now()), note: historyNote(event, note) });
    const recipient = actor === request.provider ? request.client : request.provider;
    const tab = sideIn(request, recipient) === 'provider' ? 'business' : 'orders';
    notify(state, recipient, {
      title: event,
      body: request.title,
      route: `/journeys?request=${request.id}`,
      kind: tab,
      tab,
      icon: 'handshake',
      from: actor,
    });
  };

  function offerPlaces(listingId: number): void {
    const settings = journeySettings.get(listingId);
    const now = iso(state.now());
    for (const request of journeys.toReversed()) {
      const isWaiting = request.listing === listingId && request.status === 'waitlisted';
      if (!settings || !isWaiting || request.start! <= now) continue;
      if (findObstacle(request, settings, journeys)) continue;
      if (request.quote && request.quote.expires > now) holdPlace(request);
      else request.status = 'requested';
      write(request, request.provider, HISTORY_EVENTS.placeFree);
    }
  }

  function holdPlace(request: StoredJourney): void {
    const until = iso(state.now() + CONFIRMATION_MS);
    Object.assign(request, { status: 'slot_offered', holdUntil: until });
    later(state, CONFIRMATION_MS, () => {
      if (request.status !== 'slot_offered' || request.holdUntil !== until) return;
      // The quoted price is still valid, but other clients can take the place now.
      request.status = 'quoted';
      delete request.holdUntil;
      write(request, request.provider, HISTORY_EVENTS.holdExpired);
      offerPlaces(request.listing);
    });
  }

  return {
    ownRequest(me, { id, revision }) {
      const request = journeys.find((request) => String(request.id) === String(id));
      if (!request || (request.client !== me.id && request.provider !== me.id)) {
        return refuse(404, 'الطلب غير موجود.');
      }
      return request.revision === revision ? request : refuse(409, CHANGED);
    },
    write,
    offerPlaces,
  };
}

export const CHANGED = 'تغيّرت البيانات منذ فتحت الصفحة. حدّثها ثم حاول مجددًا.';
