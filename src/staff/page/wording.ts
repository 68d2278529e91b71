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
const TEXT_FIELDS = ['title', 'head', 'label', 'k', 'x'];

/** Translates the words in `MEANINGS` on a page if the app is in English. */
export const inStaffWords = (document: AdminDocument): AdminDocument =>
  isEnglish() ? (translated(document, '') as AdminDocument) : document;

function translated(value: unknown, name: string): unknown {
  if (typeof value === 'string')
    return (TEXT_FIELDS.includes(name) && MEANINGS.get(value)) || value;
  if (Array.isArray(value)) return value.map((item) => translated(item, name));
  if (!isRecord(value) || name === 'hidden') return value;
  return Object.fromEntries(
    Object.entries(value).map(([key, field]) => [key, translated(field, key)]),
  );
}
