import type { SpecialistsState } from '@/core/wire/specialists/document';

import type { State } from '../state';
import type { Family } from './family';

/** What employers say about themselves. */
export function employerFamily(_state: State): Family<Pick<SpecialistsState, 'employers'>> {
  return { actions: {}, about: () => ({ employers: [] }) };
}
