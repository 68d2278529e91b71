import type { JourneyKind } from './kinds';

export type JourneyTab = 'discover' | 'requests' | 'manage';

/** A form that stands over the lists, or over an open request. */
type JourneyForm =
  | { name: 'request'; listing: number; kind: JourneyKind }
  | { name: 'configure'; listing: number }
  | { name: 'quote' };

/** Where somebody is on the screen. */
export interface JourneyPlace {
  tab: JourneyTab;
  /** Only services of this kind; the empty text for all. */
  kind: string;
  /** Only services on this listing; 0 for all. */
  listing: number;
  /** The open request. */
  request?: string;
  form?: JourneyForm;
}
