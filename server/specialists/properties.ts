import type { SpecialistsState } from '@/core/wire/specialists/document';

import type { State } from '../state';
import type { Family } from './family';

/** What owners declare about their property. */
export function propertyFamily(
  state: State,
): Family<Pick<SpecialistsState, 'properties' | 'discovery'>> {
  return {
    actions: {},
    about: ({ id }) => ({
      properties: [],
      discovery: { personal: state.interests.get(id)?.personal ?? false },
    }),
  };
}
