/*
 * Gives a list its data and the open page; goTo takes only the changed fields.
 */
import type { SpecialistsState } from '@/core/wire/specialists/document';

import type { JourneyPage } from '../page';

export interface JourneyListProps {
  state: SpecialistsState;
  me: number;
  page: JourneyPage;
  goTo: (change: Partial<JourneyPage>) => void;
  onOpen: (requestId: string) => void;
}
