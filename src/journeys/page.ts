import type { JourneyKind } from './kinds';

export type JourneyTab = 'discover' | 'requests' | 'manage';

/** A form that is shown in place of the lists, or of an open request. */
type JourneyForm =
  | { name: 'request'; listingId: number; kind: JourneyKind }
  | { name: 'configure'; listingId: number }
  | { name: 'quote' };

/** The part of the screen that is open. */
export interface JourneyPage {
  tab: JourneyTab;
  /** Only services of this kind; an empty string for all. */
  kind: string;
  /** Only services on this listing; 0 for all. */
  listingId: number;
  /** The id of the open request. */
  requestId?: string;
  form?: JourneyForm;
}
