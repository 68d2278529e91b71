/*
 * Holds the fixed list of governorates and derives from it a lookup by slug, the choices for
 * pickers and a check for unknown values. An entry added to the list reaches all three without
 * further changes.
 */
import { choicesOf, hasKey } from '@/lib/collections';

/** Egypt's governorates, in the order in which pickers show them. The slug is stored, the name is shown. */
export const GOVERNORATES: readonly { slug: string; name: string }[] = [
  { slug: 'cairo', name: 'القاهرة' },
  { slug: 'giza', name: 'الجيزة' },
  { slug: 'alexandria', name: 'الإسكندرية' },
  { slug: 'qalyubia', name: 'القليوبية' },
  { slug: 'dakahlia', name: 'الدقهلية' },
  { slug: 'sharqia', name: 'الشرقية' },
  { slug: 'gharbia', name: 'الغربية' },
  { slug: 'monufia', name: 'المنوفية' },
  { slug: 'beheira', name: 'البحيرة' },
  { slug: 'kafr-elsheikh', name: 'كفر الشيخ' },
  { slug: 'damietta', name: 'دمياط' },
  { slug: 'port-said', name: 'بورسعيد' },
  { slug: 'ismailia', name: 'الإسماعيلية' },
  { slug: 'suez', name: 'السويس' },
  { slug: 'north-sinai', name: 'شمال سيناء' },
  { slug: 'south-sinai', name: 'جنوب سيناء' },
  { slug: 'fayoum', name: 'الفيوم' },
  { slug: 'beni-suef', name: 'بني سويف' },
  { slug: 'minya', name: 'المنيا' },
  { slug: 'assiut', name: 'أسيوط' },
  { slug: 'sohag', name: 'سوهاج' },
  { slug: 'qena', name: 'قنا' },
  { slug: 'luxor', name: 'الأقصر' },
  { slug: 'aswan', name: 'أسوان' },
  { slug: 'red-sea', name: 'البحر الأحمر' },
  { slug: 'new-valley', name: 'الوادي الجديد' },
  { slug: 'matrouh', name: 'مطروح' },
];

/**
 * Maps each slug to its name, so 'giza' gives 'الجيزة'. A repeated slug would silently keep the
 * last name.
 */
const names: Readonly<Record<string, string>> = Object.fromEntries(
  GOVERNORATES.map(({ slug, name }) => [slug, name]),
);

/**
 * Built from the lookup, whose text keys keep the order of the list above.
 */
export const GOVERNORATE_ITEMS = choicesOf(names);

/**
 * Takes any value, so a field of a request can be tested before its type is known. It narrows to
 * string rather than to a known slug, which is why govName still needs a fallback for its lookup.
 */
export const isGov = (value: unknown): value is string => hasKey(names, value);

/** The name of a governorate; empty for an unknown slug. */
export const govName = (slug: unknown): string => (isGov(slug) ? (names[slug] ?? '') : '');
