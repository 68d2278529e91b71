import type { SpecialistsState } from '@/core/wire/specialists/document';

import type { JourneyPlace } from '../place';

export interface JourneyListProps {
  state: SpecialistsState;
  me: number;
  place: JourneyPlace;
  goTo: (change: Partial<JourneyPlace>) => void;
  onOpen: (request: string) => void;
}
