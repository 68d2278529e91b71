/*
 * Gives every member the same empty journeys: no requests, no settings and nothing unread,
 * whatever the state holds.
 */
import type { SpecialistsState } from '@/core/wire/specialists/document';

import type { State } from '../state';
import type { Family } from './family';

/** Services from the request to the rating. */
export function journeyFamily(_state: State): Family<Pick<SpecialistsState, 'journeys'>> {
  return { actions: {}, about: () => ({ journeys: { requests: [], settings: [], unread: 0 } }) };
}
