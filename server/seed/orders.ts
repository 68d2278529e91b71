/** Earlier orders of the demo buyer, newest first; `age` in days. */
export const ORDERS = [
  { titleStart: 'طقم كاوتش 195/65', age: 26, status: 'completed' },
  { titleStart: 'هيونداي إلنترا 2019 بحالة جيدة', age: 61, status: 'cancelled' },
];
