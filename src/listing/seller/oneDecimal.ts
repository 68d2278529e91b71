/** Rounds 4.35 to "4.4"; `toFixed` alone would make it "4.3". */
export const oneDecimal = (value: number): string => (Math.round(value * 10) / 10).toFixed(1);
