/*
 * Turns a date into a short text for a row and into the day group that it's listed under.
 * `relTime` starts from the time that has passed, `dayGroup` from local midnight, and both have an
 * answer for a date that can't be read.
 */
import { dateText, timeOf } from '@/lib/dates';
import { DAY, MINUTE } from '@/lib/durations';

/** How long ago something happened, short enough for a row. */
export function relTime(date: string, en: boolean, now = Date.now()): string {
  const time = timeOf(date);
  if (time === null) return '';
  const minutes = Math.max(0, Math.round((now - time) / MINUTE));
  if (minutes < 1) return en ? 'now' : 'الآن';
  if (minutes < 60) return en ? `${minutes}m ago` : `منذ ${minutes} د`;
  const hours = Math.round(minutes / 60);
  // At 02:00, an entry from 23:00 reads '3h ago', but one from 18:00 is 8 hours old and gets
  // 'Yesterday'.
  if (hours < 6 || sameDay(time, now)) return en ? `${hours}h ago` : `منذ ${hours} س`;
  const locale = en ? 'en-GB' : 'ar-EG-u-nu-latn';
  if (sameDay(time, now - DAY)) {
    const clock = dateText(time, locale, { hour: 'numeric', minute: '2-digit' });
    return en ? `Yesterday ${clock}` : `أمس ${clock}`;
  }
  return dateText(time, locale, { day: 'numeric', month: 'short' });
}

export type DayGroup = 'today' | 'yesterday' | 'week' | 'older';

export const DAY_LABELS: Readonly<Record<DayGroup, string>> = {
  today: 'اليوم',
  yesterday: 'أمس',
  week: 'هذا الأسبوع',
  older: 'أقدم',
};

export function dayGroup(date: string, now = new Date()): DayGroup {
  const time = timeOf(date);
  const midnight = new Date(now).setHours(0, 0, 0, 0);
  // On the 10th, `week` covers the 4th to the 8th.
  if (time === null || time < midnight - 6 * DAY) return 'older';
  if (time >= midnight) return 'today';
  return time >= midnight - DAY ? 'yesterday' : 'week';
}

const sameDay = (a: number, b: number) => new Date(a).toDateString() === new Date(b).toDateString();
