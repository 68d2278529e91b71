/*
 * Finds the live flash deal among a product's offers and shows its price, countdown and remaining
 * pieces. Without one it renders nothing, so callers needn't check first.
 */
import { money } from '@/core/amounts';
import type { StudioState } from '@/core/wire/studio/document';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors, radius } from '@/kit/look/theme';
import { counted } from '@/locale/counted';

import { Countdown } from './Countdown';

interface DealBadgeProps {
  data: StudioState;
  /** The ids of a product's offers. */
  offers: readonly string[];
}

/** The flash deal that a product has now, if it has one. */
export function DealBadge({ data, offers }: DealBadgeProps) {
  // Deals that haven't begun or have ended are passed over. If several offers have a live deal,
  // the first in the document's order wins.
  const deal = data.commerce?.deals.find(({ offer, live }) => live && offers.includes(offer));
  if (!deal) return null;
  // The offer may be absent from the document; the badge then shows the deal's price without the
  // old one.
  const offer = data.offers.find(({ id }) => id === deal.offer);
  const price = money(deal.price, offer?.currency);
  // A `remaining` of null hides the count, whereas 0 is still shown.
  return (
    <Box style={styles.badge}>
      <Text weight="bold" color={colors.red}>
        {offer
          ? `عرض برق: ${price} بدل ${money(offer.price, offer.currency)}`
          : `عرض برق: ${price}`}
      </Text>
      <Countdown compact ends={deal.ends} />
      {deal.remaining === null ? null : (
        <Text size={12} color={colors.ink2}>{`متبقي ${counted(deal.remaining, 'قطعة')}`}</Text>
      )}
    </Box>
  );
}

const styles = {
  badge: {
    gap: 4,
    padding: 12,
    borderRadius: radius.md,
    borderWidth: 1,
    borderColor: colors.redSoft,
    backgroundColor: colors.redSoft,
  },
} as const;
