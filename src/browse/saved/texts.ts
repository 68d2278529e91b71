import type { SavedSearch, WatchedPrice } from '@/core/wire/alerts';
import { num } from '@/kit/format';

/** What a saved search is up to. */
export function searchStatus(search: SavedSearch): string {
  const { automatic, paused, available, matched = 0, fresh = 0 } = search;
  if (automatic) {
    return 'تنبيه تلقائي من بحثك الأخير (يستمر 30 يومًا). عدّل إعداداته ليصبح بحثًا محفوظًا دائمًا.';
  }
  if (paused) return 'التنبيه موقوف مؤقتًا — تظل النتائج الجديدة محسوبة هنا.';
  if (available) return 'ننبهك فور توفر ما يطابق هذا البحث.';
  const news = fresh ? `${num(fresh)} جديد منذ آخر زيارة` : 'لا جديد منذ آخر زيارة';
  return matched ? `${num(matched)} نتيجة طابقت منذ الحفظ · ${news}` : news;
}

/** What became of a price since somebody began to watch it; a sentence a piece. */
export function priceStatus(watched: WatchedPrice): string[] {
  const { price, base_price: base, target_price: target, status } = watched;
  return [
    `السعر الآن ${num(price)}`,
    price < base ? `انخفض ${num(base - price)} منذ التفعيل` : '',
    target ? `ننبهك عند ${num(target)}` : '',
    status === 'active' ? '' : 'الإعلان غير متاح الآن',
  ].filter(Boolean);
}
