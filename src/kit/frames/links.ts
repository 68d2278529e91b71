import { API_URL } from '@/core/settings';
import { asciiDigits } from '@/lib/digits';
import { httpsUrl } from '@/lib/httpsUrl';
import { withCallingCode } from '@/locale/phones';
import { links } from '@/platform/links';

import { Alert } from './Alert';

/** Opens a web page outside the app, or shows an alert if that fails. */
export function openExternal(link: unknown): void {
  const safeLink = safeHttpsUrl(link) ?? ownServerLink(link);
  if (!safeLink) {
    Alert.alert('تعذّر فتح الرابط', 'هذا الرابط غير آمن أو غير صالح. نفتح روابط https فقط.');
    return;
  }
  links.open(safeLink).catch(() => {
    Alert.alert('تعذّر فتح الرابط', 'لا يوجد تطبيق على جهازك يفتح هذا الرابط.');
  });
}

/** Opens the dialler. Rejects with an error message for `notifyError`. */
export async function openPhone(number: unknown): Promise<void> {
  const digits = typeof number === 'string' ? asciiDigits(number).replace(/[^\d+]/g, '') : '';
  if (!/^\+?\d{6,16}$/.test(digits)) throw new Error('رقم الهاتف غير صالح.');
  await links.open(`tel:${withCallingCode(digits)}`);
}

/** Opens the map app at a position. Rejects with an error message for `notifyError`. */
export async function openMap(lat: unknown, lng: unknown): Promise<void> {
  const [north, east] = [coordinate(lat, 90), coordinate(lng, 180)];
  if (north === null || east === null) throw new Error('الموقع غير متاح لهذا الإعلان.');
  await links.open(`geo:${north},${east}?q=${north},${east}`);
}

/** Allows links to the app's own server, which has no https on a developer's machine. */
const ownServerLink = (link: unknown) =>
  typeof link === 'string' && link.startsWith(`${API_URL}/`) ? link : null;

/** The normalised link, or null if the app must not open it. */
export function safeHttpsUrl(text: unknown): string | null {
  if (typeof text !== 'string' || text.length > 2048) return null;
  return httpsUrl(text)?.href ?? null;
}

/** Returns a route that came from outside the app, or null if the app must not open it. */
export function safeRoute(text: unknown): string | null {
  if (typeof text !== 'string' || text.length > 512) return null;
  const route = text.trim();
  return /^\/(?!\/)[^\s\\]*$/.test(route) && !route.includes('://') ? route : null;
}

function coordinate(value: unknown, limit: number): number | null {
  if (value === null || value === undefined || value === '') return null;
  const degrees = Number(value);
  if (!(Math.abs(degrees) <= limit)) return null;
  // Tiny numbers would be written with an exponent, which map apps don't read.
  return Math.abs(degrees) < 1e-6 ? 0 : degrees;
}
