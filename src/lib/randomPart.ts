/** 1 to 16 lower-case letters and digits, never empty: a piece of an identifier, not a secret. */
export function randomPart(): string {
  return Math.random().toString(36).slice(2, 18) || '0';
}
