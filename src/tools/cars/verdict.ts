import { colors } from '@/kit/look/theme';

/** The server's verdict is free text, so its colour follows the price: green up to the median. */
export const verdictColor = (price: number, median: number): string =>
  price > median ? colors.ink : colors.ok;
