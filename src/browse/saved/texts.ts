/*
 * Builds the one-line status of a saved search or a watched listing. Texts that don't apply are
 * passed as false, and a shared helper drops them, translates the rest one by one and joins them
 * with dots.
 */
import type { SavedSearch, WatchedListing } from '@/core/wire/alerts';
import { num } from '@/kit/look/format';
import { counted } from '@/locale/counted';
import { translate } from '@/locale/translate';

// Status lines that join several short texts, in the app's language.

export function searchStatus(search: SavedSearch): string {
  const { automatic, paused, available, matched = 0, fresh = 0 } = search;
  // The order decides: an automatic search that is also paused gets only the automatic text.
  if (automatic) {
    return line(
      'تنبيه تلقائي من بحثك الأخير (يستمر 30 يومًا). عدّل إعداداته ليصبح بحثًا محفوظًا دائمًا.',
    );
  }
  if (paused) return line('التنبيه موقوف مؤقتًا — تظل النتائج الجديدة محسوبة هنا.');
  if (available) return line('ننبهك فور توفر ما يطابق هذا البحث.');
  return line(
    matched > 0 &&
      (matched === 2 ? 'نتيجتان طابقتا منذ الحفظ' : `${counted(matched, 'نتيجة')} طابقت منذ الحفظ`),
    fresh > 0 ? `${num(fresh)} جديد منذ آخر زيارة` : 'لا جديد منذ آخر زيارة',
  );
}

/**
 * With a price of 900, a base price of 1000 and a target of 850, the line gives 900, a drop of 100
 * and 850.
 */
export function priceStatus(watched: WatchedListing): string {
  const { price, base_price: base, target_price: target, status } = watched;
  return line(
    `السعر الآن ${num(price)}`,
    price < base && `انخفض ${num(base - price)} منذ التفعيل`,
    target != null && `ننبهك عند ${num(target)}`,
    status !== 'active' && 'الإعلان غير متاح الآن',
  );
}

const line = (...texts: (string | false)[]) =>
  texts
    .filter((text) => text !== false)
    .map(translate)
    .join(' · ');
