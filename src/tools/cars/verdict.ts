import { colors } from '@/kit/look/theme';

/**
 * The colour of the server's verdict on a price: green up to the median price. The verdict itself is free
 * text.
 */
export const verdictColor = (price: number, median: number): string =>
  price > median ? colors.ink : colors.ok;
