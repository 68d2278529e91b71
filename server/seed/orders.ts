/** Earlier orders of the demo buyer, newest first; `age` in days. */
export const ORDERS = [
  { about: 'طقم كاوتش 195/65', age: 26, status: 'completed' },
  { about: 'هيونداي إلنترا 2019 بحالة جيدة', age: 61, status: 'cancelled' },
];
