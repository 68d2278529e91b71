import { colors } from '@/kit/look/theme';

/** The colour of the server's verdict on a price, which is free text: green up to the median price. */
export const verdictColor = (price: number, median: number): string =>
  price > median ? colors.ink : colors.ok;
