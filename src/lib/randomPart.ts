/** 1 to 16 random lower-case letters and digits, for identifiers; not safe for secrets. */
export function randomPart(): string {
  return Math.random().toString(36).slice(2, 18) || '0';
}

/** A key for one request, by which the server recognises it if it is sent again. */
export const uniqueKey = () => `${Date.now()}-${randomPart()}-${randomPart()}`;
