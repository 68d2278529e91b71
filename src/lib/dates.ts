/** Milliseconds since the epoch, or null for anything that is no time. */
export function timeOf(value: unknown): number | null {
  if (value === null || value === undefined || value === '') return null;
  const time = value instanceof Date ? value.getTime() : new Date(value as string).getTime();
  return Number.isFinite(time) ? time : null;
}

/** A date in the words of a locale; the empty text for anything that is no time. */
export function dateText(
  value: unknown,
  locale: string,
  options: Intl.DateTimeFormatOptions,
): string {
  const time = timeOf(value);
  return time === null ? '' : new Intl.DateTimeFormat(locale, options).format(time);
}
