import type { AdminDocument } from '@/core/wire/staffPage';
import { isRecord } from '@/lib/collections';
import { isEnglish } from '@/locale/language';

/** Words that mean something else to the staff than the dictionaries know from the market. */
const MEANINGS = new Map(
  Object.entries({
    إيقاف: 'Suspend',
    تفعيل: 'Activate',
    عرض: 'View',
    إعلان: 'Listing',
    الحالة: 'Status',
    الدور: 'Role',
    مفتوح: 'Open',
  }),
);

/** The members that are only shown: what a form sends is never among them. */
const SHOWN = ['title', 'head', 'label', 'k', 'x'];

/** The page with those words in the user's language. */
export const inStaffWords = (document: AdminDocument): AdminDocument =>
  isEnglish() ? (worded(document, '') as AdminDocument) : document;

function worded(value: unknown, name: string): unknown {
  if (typeof value === 'string') return (SHOWN.includes(name) && MEANINGS.get(value)) || value;
  if (Array.isArray(value)) return value.map((one) => worded(one, name));
  if (!isRecord(value) || name === 'hidden') return value;
  return Object.fromEntries(Object.entries(value).map(([key, one]) => [key, worded(one, key)]));
}
