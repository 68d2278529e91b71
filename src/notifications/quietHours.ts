import type { UserPreferences } from '@/locale/preferences';

type QuietHours = Pick<UserPreferences, 'quietEnabled' | 'quietStart' | 'quietEnd'>;

/** Uses whole hours of the device's clock. The last hour is no longer quiet. */
export function inQuietHours(time: number, { quietEnabled, quietStart, quietEnd }: QuietHours) {
  if (!quietEnabled || quietStart === quietEnd) return false;
  const hour = new Date(time).getHours();
  return quietStart < quietEnd
    ? quietStart <= hour && hour < quietEnd
    : hour >= quietStart || hour < quietEnd;
}
