/*
 * Joins the actions on service requests into one part and builds each member's view of them. The
 * actions share one records object and work on the same state that the view is read from. A member
 * sees the requests in which they are the client or the provider.
 */
import type { SpecialistsState } from '@/core/wire/specialists/document';
import { isUnread } from '@/journeys/steps';

import { iso } from '../../http';
import type { State } from '../../state';
import type { SpecialistPart } from '../part';
import { offerActions } from './offers';
import { journeyRecords } from './records';
import { requestAction } from './requestAction';
import { requestFor, reviewActions } from './reviews';
import { journeySteps } from './steps';

/** Requests for services about a listing, until both sides have rated each other. */
export function journeyPart(state: State): SpecialistPart<Pick<SpecialistsState, 'journeys'>> {
  const { journeys, journeySettings } = state.specialists;
  const records = journeyRecords(state);
  const requestsOf = (accountId: number) =>
    journeys.filter(({ client, provider }) => client === accountId || provider === accountId);

  return {
    actions: {
      'journey.request': requestAction(state, records),
      ...journeySteps(state, records),
      ...reviewActions(state, records),
      ...offerActions(state, records),

      'journey.read'({ id: myId }, { id }) {
        // Searches only the member's own requests, so nobody can mark another's as read. An id
        // that isn't found changes nothing. The ids are compared as strings, so 7 and "7" match.
        const request = requestsOf(myId).find((request) => String(request.id) === String(id));
        if (request) request.read[myId] = request.revision;
      },
    },

    dataFor({ id: myId }) {
      const requests = requestsOf(myId);
      // Owners see their settings even when no service is enabled. Others see them only while a
      // service is enabled and the listing is active.
      return {
        journeys: {
          requests: requests.map((request) => requestFor(request, myId, iso(state.now()))),
          settings: [...journeySettings.values()].filter(
            ({ listing, owner, enabled }) =>
              owner === myId ||
              (enabled.length > 0 && state.listings.get(listing)?.status === 'active'),
          ),
          unread: requests.filter((request) => isUnread(request, myId)).length,
        },
      };
    },
  };
}
