import type { SpecialistsState } from '@/core/wire/specialists/document';

import type { State } from '../state';
import type { Family } from './family';

/** Who advertises property. */
export function brokerFamily(
  _state: State,
): Family<Pick<SpecialistsState, 'brokers' | 'brokerReviewable'>> {
  return { actions: {}, about: () => ({ brokers: [], brokerReviewable: [] }) };
}
