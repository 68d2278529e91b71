/*
 * Renders the price and the market comparison of a listing card, each as one line of text. The
 * price comes from a conversion that the caller passes in, or else from the listing itself; the
 * comparison gets its wording from `signalLabel` and its colour from a table by kind.
 */
import type { ListingRecord } from '@/core/wire/listing';
import { fittingSize } from '@/kit/look/fittingSize';
import { Text } from '@/kit/look/Text';
import { colors, isDark } from '@/kit/look/theme';
import { say } from '@/locale/say';

import { ownPrice, signalLabel, type CardPrice, type MarketSignal } from './cardTexts';
import { isFree } from './sellingOptions';

// Parts that both layouts of the listing card share.

export function CardPriceText({
  item,
  viewPrice,
}: {
  item: ListingRecord;
  viewPrice: CardPrice | null;
}) {
  const free = isFree(item.attrs);
  const originalPrice = ownPrice(item);
  // "Free" wins over any price. A converted price such as "≈ 12,930 ج.م" already contains its
  // currency, so the separate small sign below is added only to the listing's own amount.
  const price = free ? 'مجاني' : (viewPrice?.main ?? originalPrice.amount);
  return (
    <Text
      weight="bold"
      size={fittingSize(18, price, viewPrice ? 16 : 13)}
      color={colors.navy}
      numberOfLines={1}
      adjustsFontSizeToFit
      minimumFontScale={0.75}
      style={styles.price}
    >
      {price}
      {free || viewPrice ? null : (
        <Text size={10} color={colors.ink2}>
          {` ${originalPrice.sign}`}
        </Text>
      )}
    </Text>
  );
}

export function CardSignal({ signal }: { signal: MarketSignal }) {
  return (
    <Text
      userContent
      size={10}
      color={SIGNAL_COLORS[signal.kind]}
      numberOfLines={1}
      accessibilityHint={say(SIGNAL_HINT.ar, SIGNAL_HINT.en)}
      style={styles.signal}
    >
      {signalLabel(signal)}
    </Text>
  );
}

const SIGNAL_HINT = {
  ar: 'مقارنة بمتوسط الإعلانات النشطة في القسم الفرعي نفسه؛ مؤشر استرشادي وليس تقييمًا رسميًا.',
  en: 'Compared with active listings in the same subcategory; an indicative average, not a valuation.',
};

/**
 * The colours are chosen once, when the module loads. The `Record` type makes a new kind of signal
 * a type error until it has a colour here.
 */
const SIGNAL_COLORS: Record<MarketSignal['kind'], string> = {
  below: colors.ok,
  above: isDark ? colors.mid : '#946219',
  fair: colors.ink2,
};

const styles = { price: { lineHeight: 25, flexShrink: 1 }, signal: { lineHeight: 15 } } as const;
