import type { SpecialistsState } from '@/core/wire/specialists/document';
import { isUnread } from '@/journeys/steps';

import { iso } from '../../http';
import type { State } from '../../state';
import type { SpecialistPart } from '../part';
import { askForService } from './asking';
import { journeyRecords } from './records';
import { offerActions } from './offers';
import { reviewActions, seenBy } from './reviews';
import { journeySteps } from './steps';

/** Requests for services about a listing, until both sides have rated each other. */
export function journeyPart(state: State): SpecialistPart<Pick<SpecialistsState, 'journeys'>> {
  const { journeys, journeyOffers } = state.specialists;
  const records = journeyRecords(state);
  const requestsOf = (account: number) =>
    journeys.filter(({ client, provider }) => client === account || provider === account);

  return {
    actions: {
      'journey.request': askForService(state, records),
      ...journeySteps(state, records),
      ...reviewActions(state, records),
      ...offerActions(state, records),

      'journey.read'({ id: me }, { id }) {
        const request = requestsOf(me).find((request) => String(request.id) === String(id));
        if (request) request.read[me] = request.revision;
      },
    },

    dataFor({ id: me }) {
      const requests = requestsOf(me);
      return {
        journeys: {
          requests: requests.map((request) => seenBy(request, me, iso(state.now()))),
          settings: [...journeyOffers.values()].filter(
            ({ listing, owner, enabled }) =>
              owner === me ||
              (enabled.length > 0 && state.listings.get(listing)?.status === 'active'),
          ),
          unread: requests.filter((request) => isUnread(request, me)).length,
        },
      };
    },
  };
}
