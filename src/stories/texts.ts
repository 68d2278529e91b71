import { isFree } from '@/classifieds/sellingOptions';
import type { ListingRecord } from '@/core/wire/listing';
import type { Story } from '@/core/wire/story';
import { num } from '@/kit/look/format';
import { timeOf } from '@/lib/dates';
import { countedAfterPreposition } from '@/locale/counted';
import { currencyLabel } from '@/locale/markets';
import { say } from '@/locale/say';
import { translate } from '@/locale/translate';

// These texts are already translated: show them as `userContent`.

type Item = NonNullable<Story['item']>;

export const priceText = ({ free, price, currency }: Partial<Item>): string =>
  free ? translate('مجاني') : `${num(price)} ${translate(currencyLabel(currency))}`;

/** The price of a listing, for the preview of its story. */
export const listingPrice = (listing: ListingRecord): string =>
  priceText({ ...listing, free: isFree(listing.attrs) });

export const discountText = (percent: number): string => say(`خصم ${percent}٪`, `${percent}% off`);

/** The price of a plan, which is always in Egyptian pounds. */
export const poundsText = (amount: number): string => `${num(amount)} ${translate('ج.م')}`;

/** The age of a story in minutes or hours. */
export function storyAge(createdAt: string | undefined, now = Date.now()): string {
  const time = timeOf(createdAt);
  if (time === null) return '';
  const minutes = Math.max(0, Math.floor((now - time) / 60_000));
  if (minutes < 1) return say('الآن', 'now');
  if (minutes < 60) {
    return say(`منذ ${countedAfterPreposition(minutes, 'دقيقة')}`, `${minutes}m`);
  }
  const hours = Math.floor(minutes / 60);
  return say(`منذ ${countedAfterPreposition(hours, 'ساعة')}`, `${hours}h`);
}

/** The label above a story's picture. */
export const featuredLabel = (category: string | undefined): string =>
  [translate('إعلان مميز'), category && translate(category)].filter(Boolean).join(' · ');

export const categoryPath = ({
  cat_name,
  sub_name,
}: Pick<ListingRecord, 'cat_name' | 'sub_name'>) =>
  [cat_name, sub_name].flatMap((name) => (name ? translate(name) : [])).join(' › ');
