import type { JourneyKind } from './kinds';

export type JourneyTab = 'discover' | 'requests' | 'manage';

/** A form that is shown in place of the lists, or of an open request. */
type JourneyForm =
  | { name: 'request'; listing: number; kind: JourneyKind }
  | { name: 'configure'; listing: number }
  | { name: 'quote' };

/** The part of the screen that is open. */
export interface JourneyPlace {
  tab: JourneyTab;
  /** Only services of this kind; an empty string for all. */
  kind: string;
  /** Only services on this listing; 0 for all. */
  listing: number;
  /** The id of the open request. */
  request?: string;
  form?: JourneyForm;
}
