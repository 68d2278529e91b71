/*
 * Lets a list read the state and report page changes or an opened request upwards.
 */
import type { SpecialistsState } from '@/core/wire/specialists/document';

import type { JourneyPage } from '../place';

export interface JourneyListProps {
  state: SpecialistsState;
  me: number;
  page: JourneyPage;
  goTo: (change: Partial<JourneyPage>) => void;
  onOpen: (requestId: string) => void;
}
