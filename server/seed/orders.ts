/** Earlier orders of the demo buyer, newest first. */
export const ORDERS = [
  { titleStart: 'طقم كاوتش 195/65', daysAgo: 26, status: 'completed' },
  { titleStart: 'هيونداي إلنترا 2019 بحالة جيدة', daysAgo: 61, status: 'cancelled' },
];
