/** 1 to 16 lower-case letters and digits, never empty: a piece of an identifier, not a secret. */
export function randomPart(): string {
  return Math.random().toString(36).slice(2, 18) || '0';
}

/** Different each time and on every phone: names one thing that is sent, however often it goes out. */
export const uniqueKey = () => `${Date.now()}-${randomPart()}-${randomPart()}`;
