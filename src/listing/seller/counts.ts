/** A rating as it is written; halves of the last digit go up. */
export const oneDecimal = (value: number): string => (Math.round(value * 10) / 10).toFixed(1);
