import type { AdminDocument } from '@/core/wire/staffPage';
import { isRecord } from '@/lib/collections';
import { isEnglish } from '@/locale/language';

/** The English for words that mean something else in the staff area than in the rest of the app. */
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

/** The properties whose text is only displayed. Values that a form sends have other names. */
const SHOWN = ['title', 'head', 'label', 'k', 'x'];

/** Translates the words in `MEANINGS` on a page if the app is in English. */
export const inStaffWords = (document: AdminDocument): AdminDocument =>
  isEnglish() ? (worded(document, '') as AdminDocument) : document;

function worded(value: unknown, name: string): unknown {
  if (typeof value === 'string') return (SHOWN.includes(name) && MEANINGS.get(value)) || value;
  if (Array.isArray(value)) return value.map((one) => worded(one, name));
  if (!isRecord(value) || name === 'hidden') return value;
  return Object.fromEntries(Object.entries(value).map(([key, one]) => [key, worded(one, key)]));
}
