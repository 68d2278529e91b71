import type { SpecialistsState } from '@/core/wire/specialists/document';

import type { State } from '../state';
import type { Family } from './family';

/** Decision files. */
export function expertFamily(
  _state: State,
): Family<Pick<SpecialistsState, 'expert' | 'expertShares'>> {
  return { actions: {}, about: () => ({ expert: [], expertShares: [] }) };
}
