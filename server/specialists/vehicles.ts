import type { SpecialistsState } from '@/core/wire/specialists/document';

import type { State } from '../state';
import type { Family } from './family';

/** What sellers declare about their cars. */
export function vehicleFamily(_state: State): Family<Pick<SpecialistsState, 'vehicles'>> {
  return { actions: {}, about: () => ({ vehicles: [] }) };
}
