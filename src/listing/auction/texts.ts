import type { AuctionState } from '@/core/wire/auction';
import { momentText } from '@/kit/look/format';
import { countedAfter } from '@/locale/counted';
import { translate } from '@/locale/translate';

type FormatPrice = (amount: number) => string;

/** The question that users must confirm before a bid is sent. */
export function questionText(
  bid: { amount: number; ceiling: number | null; minBid: number; reserve: boolean },
  formatPrice: FormatPrice,
): string {
  const { amount, ceiling, minBid, reserve } = bid;
  return sentences(
    ceiling === null
      ? `مبلغك ${formatPrice(amount)}.`
      : `مبلغك ${formatPrice(amount)} وسقفك التلقائي ${formatPrice(ceiling)}.`,
    `الحد الأدنى ${formatPrice(minBid)}.`,
    reserve ? 'يشترط بلوغ السعر الاحتياطي للفوز.' : 'لا يوجد سعر احتياطي.',
  );
}

/** Explains what a bid means and when the auction ends. */
export function termsText(auction: AuctionState, formatPrice: FormatPrice): string {
  const { min_increment, extend_minutes, max_extensions, ends_at } = auction;
  const end = momentText(ends_at);
  const extension = countedAfter(extend_minutes, 'دقيقة');
  return sentences(
    'المزايدة التزام أدبي بالشراء. لا دفع عبر تافريو: عند الفوز تُفتح محادثة مع البائع لإتمام الصفقة.',
    `خطوة الزيادة ${formatPrice(min_increment)}.`,
    max_extensions
      ? `المزايدة في آخر ${extension} تمدّد المزاد حتى ${countedAfter(max_extensions, 'مرة')}.`
      : `المزايدة في آخر ${extension} تمدّد المزاد.`,
    `إغلاق الخادم ${end}.`,
  );
}

const sentences = (...parts: string[]) => parts.map(translate).join(' ');
