import type { UserPreferences } from '@/locale/preferences';

type QuietHours = Pick<UserPreferences, 'quietEnabled' | 'quietStart' | 'quietEnd'>;

/** Whether a time is within the quiet hours, by the device's clock. They are over at `quietEnd` o'clock. */
export function inQuietHours(time: number, { quietEnabled, quietStart, quietEnd }: QuietHours) {
  if (!quietEnabled || quietStart === quietEnd) return false;
  const hour = new Date(time).getHours();
  return quietStart < quietEnd
    ? quietStart <= hour && hour < quietEnd
    : hour >= quietStart || hour < quietEnd;
}
