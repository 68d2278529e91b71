import type { PersonKey } from './people';

interface Bidding {
  titleStart: string;
  bids: [from: PersonKey, minutesAgo: number, amount: number, ceiling?: number][];
}

/** Example bids that exist when the server starts; for each listing, the oldest first. */
export const BIDS: Bidding[] = [
  {
    titleStart: 'ساعة سيكو 5',
    bids: [
      ['ramy', 4100, 5400],
      ['tarek', 2900, 5600],
      ['ramy', 1440, 6000, 6600],
      ['karim', 55, 6300],
    ],
  },
  {
    titleStart: 'بلايستيشن 4 سليم',
    bids: [
      ['omar', 2600, 9800],
      ['yasmin', 700, 10200, 10800],
    ],
  },
];
