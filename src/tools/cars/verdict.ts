import { colors } from '@/kit/look/theme';

/** The colour of the server's verdict, whose text is free: a price above the median is never good news. */
export const verdictColor = (price: number, median: number): string =>
  price > median ? colors.ink : colors.ok;
