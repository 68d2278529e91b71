/*
 * Holds example inspection and ownership badges for two listings, as plain data without logic.
 * Each entry points to its listing by the start of the title and gives an age in days instead of a
 * date of issue.
 */
import type { ListingTrustBadge } from '@/core/wire/listingTrust';

interface SeededBadges {
  titleStart: string;
  /**
   * One age for the whole entry: both badges of the first listing share the 6 days.
   */
  daysAgo: number;
  /**
   * Without `issued_at`, because a fixed date would grow older while `daysAgo` stays relative.
   */
  badges: Omit<ListingTrustBadge, 'issued_at'>[];
}

/** Trust badges of the seeded listings. */
export const BADGES: SeededBadges[] = [
  {
    titleStart: 'آيفون 13 أزرق',
    daysAgo: 6,
    badges: [
      {
        kind: 'device-inspection',
        label: 'جهاز مفحوص',
        source: 'مركز فحص الأجهزة بمدينة نصر',
        coverage: [
          { label: 'الشاشة واللمس', status: 'سليم' },
          { label: 'الكاميرات', status: 'سليم' },
          { label: 'الرقم التسلسلي', status: 'مطابق' },
        ],
        battery: 87,
        report: 'خدش خفيف على الإطار الأيمن، ولا أثر لفتح سابق.',
      },
      { kind: 'owner', label: 'ملكية موثقة', source: '', coverage: [], report: '' },
    ],
  },
  {
    titleStart: 'هيونداي إلنترا AD',
    daysAgo: 12,
    badges: [
      {
        kind: 'car-inspection',
        label: 'سيارة مفحوصة',
        source: 'مركز القاهرة لفحص السيارات',
        coverage: [
          { label: 'المحرك والفتيس', status: 'سليم' },
          { label: 'الهيكل والشاسيه', status: 'فبريكا' },
          { label: 'العفشة', status: 'مساعدان خلفيان يحتاجان تغييرًا' },
        ],
        report: 'قراءة العداد تطابق سجل الصيانة.',
      },
    ],
  },
];
