/** 1 to 16 random lower-case letters and digits, for identifiers; not safe for secrets. */
export function randomPart(): string {
  return Math.random().toString(36).slice(2, 18) || '0';
}

/** The key of one request. The server sees by it that a repeated request is the same one. */
export const uniqueKey = () => `${Date.now()}-${randomPart()}-${randomPart()}`;
