import type { SpecialistsState } from '@/core/wire/specialists/document';

import type { State } from '../state';
import type { Family } from './family';

/** Devices on offer, their condition, and who repairs them. */
export function deviceFamily(
  _state: State,
): Family<Pick<SpecialistsState, 'offers' | 'devices' | 'slots' | 'services'>> {
  return { actions: {}, about: () => ({ offers: [], devices: [], slots: [], services: [] }) };
}
