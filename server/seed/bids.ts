import type { PersonKey } from './people';

interface Bidding {
  /** How the title of the listing begins. */
  about: string;
  bids: [from: PersonKey, minutesAgo: number, amount: number, ceiling?: number][];
}

/** What was bid before the marketplace opens, oldest first. */
export const BIDS: Bidding[] = [
  {
    about: 'ساعة سيكو 5',
    bids: [
      ['ramy', 4100, 5400],
      ['tarek', 2900, 5600],
      ['ramy', 1440, 6000, 6600],
      ['karim', 55, 6300],
    ],
  },
  {
    about: 'بلايستيشن 4 سليم',
    bids: [
      ['omar', 2600, 9800],
      ['yasmin', 700, 10200, 10800],
    ],
  },
];
