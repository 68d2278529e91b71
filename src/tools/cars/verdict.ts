import { colors } from '@/kit/look/theme';

/** The server words its verdict freely; on a price above the middle it is never good news. */
export const verdictColor = (price: number, median: number): string =>
  price > median ? colors.ink : colors.ok;
