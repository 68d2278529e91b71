/*
 * Builds the sentences around a bid: the summary for the confirmation and the terms below the
 * form. Both take the caller's price formatter, so amounts look the same as in the rest of the
 * panel, and both end in sentences, which translates the parts and joins them.
 */
import type { AuctionState } from '@/core/wire/auction';
import { momentText } from '@/kit/look/format';
import { countedAfterPreposition } from '@/locale/counted';
import { translate } from '@/locale/translate';

/**
 * Lets these functions stay free of any currency.
 */
type FormatPrice = (amount: number) => string;

/** The amounts of a bid. Users must confirm them before it is sent. */
export function bidSummary(
  bid: { amount: number; ceiling: number | null; minBid: number; hasReserve: boolean },
  formatPrice: FormatPrice,
): string {
  const { amount, ceiling, minBid, hasReserve } = bid;
  // Compares with null, as that is how the form passes on a missing ceiling. The reserve is
  // mentioned without its amount.
  return sentences(
    ceiling === null
      ? `مبلغك ${formatPrice(amount)}.`
      : `مبلغك ${formatPrice(amount)} وسقفك التلقائي ${formatPrice(ceiling)}.`,
    `الحد الأدنى ${formatPrice(minBid)}.`,
    hasReserve ? 'يشترط بلوغ السعر الاحتياطي للفوز.' : 'لا يوجد سعر احتياطي.',
  );
}

/** Explains what a bid means and when the auction ends. */
export function termsText(auction: AuctionState, formatPrice: FormatPrice): string {
  const { min_increment, extend_minutes, max_extensions, ends_at } = auction;
  const end = momentText(ends_at);
  const extension = countedAfterPreposition(extend_minutes, 'دقيقة');
  // The number of extensions is named only if the auction has a limit. With zero or no value, the
  // sentence leaves it out.
  return sentences(
    'المزايدة التزام أدبي بالشراء. لا دفع عبر تافريو: عند الفوز تُفتح محادثة مع البائع لإتمام الصفقة.',
    `خطوة الزيادة ${formatPrice(min_increment)}.`,
    max_extensions
      ? `المزايدة في آخر ${extension} تمدّد المزاد حتى ${countedAfterPreposition(max_extensions, 'مرة')}.`
      : `المزايدة في آخر ${extension} تمدّد المزاد.`,
    `إغلاق الخادم ${end}.`,
  );
}

/**
 * Translates each sentence after its amounts were filled in, so translate gets finished text, not
 * a template.
 */
const sentences = (...parts: string[]) => parts.map(translate).join(' ');
