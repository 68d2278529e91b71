/*
 * Draws one flash deal as a single link to its product page, with the photo on one side and the
 * price, countdown, sales bar, limits and store on the other. All of it comes from the `deal`
 * passed in; only the countdown changes by itself. Deals without a piece limit have `remaining`
 * set to null, which both `SoldBar` and `leftText` handle.
 */
import { useRouter } from 'expo-router';
import ShieldCheck from 'lucide-react-native/icons/shield-check';

import { money } from '@/core/amounts';
import type { FlashDealItem } from '@/core/wire/shop/lists';
import { card } from '@/kit/controls/menu';
import { Icon } from '@/kit/look/Icon';
import { Box, Tap } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { joined } from '@/locale/joined';

import { ProductImage } from '../ProductImage';
import { Countdown } from './Countdown';

export function FlashDealCard({ deal }: { deal: FlashDealItem }) {
  const router = useRouter();
  const { product, title, image, dealPrice, price, currency, percent } = deal;
  // The id is encoded so that a slash or similar character in it can't split the route. `starts`
  // is passed only for a deal that isn't live, so a live one counts down to its end.
  return (
    <Tap
      accessibilityRole="link"
      onPress={() => router.push(`/shop/${encodeURIComponent(product)}`)}
      style={styles.card}
    >
      <ProductImage image={image} size={96} />
      <Box style={styles.words}>
        <Text userContent weight="bold" numberOfLines={2}>
          {title}
        </Text>
        <Box style={styles.prices}>
          <Text weight="bold" size={18} color={colors.red}>
            {money(dealPrice, currency)}
          </Text>
          <Text size={12} color={colors.ink2} style={styles.before}>
            {money(price, currency)}
          </Text>
          <Text userContent size={12} color={colors.red}>{`−${percent}%`}</Text>
        </Box>
        <Countdown compact ends={deal.ends} starts={deal.live ? undefined : deal.starts} />
        <SoldBar deal={deal} />
        <Text size={12} color={colors.ink2}>
          {leftText(deal)}
        </Text>
        <Store store={deal.store} />
      </Box>
    </Tap>
  );
}

/**
 * Shows the sold share of the deal's pieces: 30 sold and 10 remaining fill 30 / 40 = 75%. With no
 * limit there is no total to measure against, so no bar is drawn.
 */
function SoldBar({ deal: { sold, remaining } }: { deal: FlashDealItem }) {
  if (remaining === null) return null;
  // `|| 1` applies to the whole sum. With 0 sold and 0 remaining it gives 0 / 1 = 0% instead of
  // NaN.
  const share = Math.round((sold / (sold + remaining || 1)) * 100);
  return (
    <Box style={styles.track}>
      <Box style={[styles.sold, { width: `${share}%` }]} />
    </Box>
  );
}

/**
 * A deal without its own limit shows the stock instead. The limit per buyer is mentioned only
 * above 0.
 */
const leftText = ({ remaining, stock, perBuyer }: FlashDealItem) =>
  joined([
    remaining === null ? `متاح ${stock}` : `متبقي ${remaining}`,
    perBuyer > 0 && `حتى ${perBuyer} لكل مشترٍ`,
  ]);

/**
 * An official store gets a shield icon and a label after its name; other stores show the bare
 * name.
 */
function Store({ store: { name, official } }: Pick<FlashDealItem, 'store'>) {
  if (!official) {
    return (
      <Text userContent size={12} color={colors.ink2}>
        {name}
      </Text>
    );
  }
  return (
    <Box style={styles.store}>
      <Icon of={ShieldCheck} size={14} color={colors.ok} />
      <Text size={12} color={colors.ok} style={styles.name}>
        {`${name} · متجر رسمي`}
      </Text>
    </Box>
  );
}

/**
 * `card` is spread first so that the values after it win. The track's `overflow` keeps the fill
 * inside its rounded ends, and `flexShrink` lets a long store name give way beside the icon.
 */
const styles = {
  card: { ...card, flexDirection: 'row', alignItems: 'flex-start', gap: 12, padding: 12 },
  words: { flex: 1, gap: 4 },
  prices: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 8 },
  before: { textDecorationLine: 'line-through' },
  track: { height: 6, borderRadius: 3, overflow: 'hidden', backgroundColor: colors.redSoft },
  sold: { height: 6, borderRadius: 3, backgroundColor: colors.red },
  store: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  name: { flexShrink: 1 },
} as const;
