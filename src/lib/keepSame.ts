/**
 * What has come now, in which whatever says the same as before is the very thing that was there: what
 * is drawn from it stays as it is.
 */
export function keepSame<T>(before: unknown, now: T): T {
  if (before === now || !isData(before) || !isData(now)) return now;
  if (Array.isArray(before) !== Array.isArray(now)) return now;
  const kept = Object.entries(now).map(
    ([key, value]) => [key, keepSame(before[key], value)] as const,
  );
  const same =
    kept.length === Object.keys(before).length &&
    kept.every(([key, value]) => value === before[key]);
  if (same) return before as T;
  return (Array.isArray(now) ? kept.map(([, value]) => value) : Object.fromEntries(kept)) as T;
}

/** Rows and fields, as a server sends them. */
function isData(value: unknown): value is Record<string, unknown> {
  const kind: unknown = value && Object.getPrototypeOf(value);
  return kind === Object.prototype || kind === Array.prototype;
}
