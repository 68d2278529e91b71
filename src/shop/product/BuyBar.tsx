/*
 * Renders the bar under a product page: the outcome of the last action on top, and below it the
 * price and cart button of a single offer. `offerInBar` decides whether there is such an offer;
 * without one, only the messages remain. The offer list asks the same function and leaves out its
 * own cart buttons when the bar has one, so the two must keep using the same rule.
 */
import { useRouter } from 'expo-router';

import { money } from '@/core/amounts';
import { ActionButton } from '@/kit/controls/ActionButton';
import { Chevron } from '@/kit/controls/menu';
import { Feedback } from '@/kit/data/states';
import { Box, Tap } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors, radius } from '@/kit/look/theme';

import { dayLabel } from '../dayLabel';
import { offerInBar, type ProductPage } from './productPage';
import { useAddToCart } from './useAddToCart';

interface BuyBarProps {
  page: ProductPage;
  /**
   * An error takes precedence over the cart link: if both are present, `Feedback` shows the error
   * and the notice, and the link is left out.
   */
  error: string;
  notice: string;
  /** Whether to link to the cart: something was added, and this build opens the cart. */
  hasCartLink: boolean;
}

/** The bar under a product page. If there is only one offer, it shows its price, delivery day and button. */
export function BuyBar({ page, error, notice, hasCartLink }: BuyBarProps) {
  // Called before the offer is known, because hooks must run on every render, even when the bar
  // has no button.
  const { add, isAdding } = useAddToCart(page);
  // A running deal replaces the normal price and turns it red: with a price of 500 and a deal at
  // 400, the bar shows 400. The delivery line appears only if the offer has a promise.
  const offer = offerInBar(page);
  return (
    <Box style={styles.column}>
      {hasCartLink && !error ? (
        <CartLink notice={notice} />
      ) : (
        <Feedback error={error} notice={notice} />
      )}
      {offer ? (
        <Box style={styles.row}>
          <Box style={styles.words}>
            <Text
              weight="black"
              size={18}
              color={offer.deal ? colors.red : colors.navy}
              numberOfLines={1}
            >
              {money(offer.deal?.price ?? offer.price, offer.currency)}
            </Text>
            {offer.promise ? (
              <Text size={12} color={colors.ok} numberOfLines={1}>
                {`يصلك ${dayLabel(offer.promise.date)}`}
              </Text>
            ) : null}
          </Box>
          <ActionButton
            flex={1}
            title="أضف للسلة"
            busy={isAdding(offer)}
            onPress={() => add(offer)}
          />
        </Box>
      ) : null}
    </Box>
  );
}

/** Says that the product was added, and leads to the cart. */
function CartLink({ notice }: { notice: string }) {
  // The notice inside the link is a live region, so a screen reader can announce it when it
  // changes, while the tap target keeps a label that names where it leads.
  const router = useRouter();
  return (
    <Tap
      accessibilityLabel="الذهاب إلى السلة"
      onPress={() => router.push({ pathname: '/studio', params: { section: 'cart' } })}
      style={styles.cart}
    >
      <Text accessibilityLiveRegion="polite" size={13} color={colors.ok} style={styles.notice}>
        {notice}
      </Text>
      <Text size={13} weight="bold" color={colors.ok}>
        الذهاب إلى السلة
      </Text>
      <Chevron color={colors.ok} />
    </Tap>
  );
}

/**
 * `words` doesn't shrink, so the price keeps its width and the button takes what is left. In the
 * link, `notice` grows and pushes the link text and the chevron to the far end.
 */
const styles = {
  column: { gap: 8 },
  cart: {
    flexDirection: 'row',
    gap: 4,
    paddingHorizontal: 14,
    borderRadius: radius.md,
    backgroundColor: colors.okSoft,
  },
  notice: { flex: 1 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  words: { flexShrink: 0 },
} as const;
