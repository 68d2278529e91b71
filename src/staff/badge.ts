/** The number on a badge; none for nothing. */
export const badgeText = (count: number): string =>
  count > 99 ? '99+' : count > 0 ? String(count) : '';
