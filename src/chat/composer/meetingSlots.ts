/** Times that people can propose for a meeting. `days` counts from today. */
export const MEETING_SLOTS = [
  { label: 'اليوم 6 م', days: 0, hour: 18 },
  { label: 'غدًا 12 ظ', days: 1, hour: 12 },
  { label: 'غدًا 5 م', days: 1, hour: 17 },
  { label: 'بعد غد 1 ظ', days: 2, hour: 13 },
] as const;

/** The time of a slot by the phone's own clock. */
export function slotTime({ days, hour }: (typeof MEETING_SLOTS)[number], now: number): Date {
  const time = new Date(now);
  time.setDate(time.getDate() + days);
  time.setHours(hour, 0, 0, 0);
  return time;
}
