/*
 * Draws the card of one seller's offer, from the store and price through delivery and the cart
 * button to the details and other ways to buy. It holds no state: the parent decides what can be
 * bought and passes callbacks, and the card reports presses through them. Missing or null parts of
 * the offer remove their piece of the card, so the same component serves plain offers, deals,
 * subscriptions, groups and samples.
 */
import BadgeCheck from 'lucide-react-native/icons/badge-check';
import ShieldCheck from 'lucide-react-native/icons/shield-check';

import { money } from '@/core/amounts';
import type { ShopOffer } from '@/core/wire/shop/offer';
import { Card } from '@/kit/content/Card';
import { Pill } from '@/kit/content/Pill';
import { Button } from '@/kit/controls/Button';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { counted } from '@/locale/counted';
import { joined } from '@/locale/joined';

import { Countdown } from '../deals/Countdown';
import { Arrival, OfferFacts, Shipping } from './OfferFacts';

interface OfferBoxProps {
  offer: ShopOffer;
  /** The governorate that shipping and delivery day were worked out for; empty if none was chosen. */
  governorate: string;
  /**
   * Gates the subscription and group buttons. The sample button doesn't depend on it, and the cart
   * button depends on `add`.
   */
  shopOpen: boolean;
  /**
   * Removes the subscription, group and sample buttons altogether.
   */
  isOwn: boolean;
  /** Undefined if the offer can't be bought, or if the bar under the page has the button. */
  add: (() => void) | undefined;
  adding: boolean;
  /**
   * Progress of the group button alone; `adding` is that of the cart button.
   */
  startingGroup: boolean;
  onGroup: () => void;
  onSubscribe: () => void;
  onSample: () => void;
}

/** The offer of one seller: price, delivery and the button first, then the details. */
export function OfferBox(props: OfferBoxProps) {
  const { offer, governorate, isOwn, add, adding } = props;
  return (
    <Card about={sellerOf(offer)}>
      <Store offer={offer} />
      <Price offer={offer} />
      <Arrival promise={offer.promise} />
      <Shipping offer={offer} governorate={governorate} />
      {add ? <Button title="أضف للسلة" busy={adding} onPress={add} /> : null}
      <OfferFacts offer={offer} />
      {isOwn ? null : <OtherWays {...props} />}
    </Card>
  );
}

/** The store's name and the variant, which tells the offers of one store apart. */
const sellerOf = ({ store, variant }: ShopOffer) =>
  [store.name, variant].filter(Boolean).join(' · ');

/**
 * One badge at most: an official store gets the official one even if it is also verified.
 */
function Store({ offer }: Pick<OfferBoxProps, 'offer'>) {
  const { store } = offer;
  return (
    <Box style={styles.store}>
      <Text userContent weight="bold" style={styles.name}>
        {sellerOf(offer)}
      </Text>
      {store.official ? (
        <Pill tone="green" icon={ShieldCheck} label="متجر رسمي" />
      ) : store.verified ? (
        <Pill icon={BadgeCheck} label="موثق" />
      ) : null}
    </Box>
  );
}

/**
 * A running deal shows its price in red with the normal price struck through beside it. An
 * upcoming deal is announced only while no deal is running, and the price above it stays the
 * normal one.
 */
function Price({ offer }: Pick<OfferBoxProps, 'offer'>) {
  const { price, currency, deal, upcomingDeal } = offer;
  return (
    <Box style={styles.prices}>
      <Box style={styles.price}>
        <Text weight="bold" size={24} color={deal ? colors.red : colors.navy}>
          {money(deal?.price ?? price, currency)}
        </Text>
        {deal ? (
          <Text color={colors.ink2} style={styles.before}>
            {money(price, currency)}
          </Text>
        ) : null}
      </Box>
      {deal ? <RunningDeal deal={deal} /> : null}
      {!deal && upcomingDeal ? (
        <>
          <Text size={13} color={colors.red}>
            {`عرض برق قادم: ${money(upcomingDeal.price, currency)}`}
          </Text>
          <Countdown compact starts={upcomingDeal.starts} ends={upcomingDeal.ends} />
        </>
      ) : null}
    </Box>
  );
}

/** When the deal ends, and how many pieces are left. */
function RunningDeal({ deal }: { deal: NonNullable<ShopOffer['deal']> }) {
  // `remaining` is compared with null, so 0 pieces left is still shown. When it is null the whole
  // line goes, including the limit per buyer, which is worded only if it is above 0.
  const { ends, remaining, perBuyer } = deal;
  return (
    <>
      <Countdown ends={ends} />
      {remaining === null ? null : (
        <Text size={12} color={colors.ink2}>
          {joined([
            `متبقي ${counted(remaining, 'قطعة')} بسعر العرض`,
            perBuyer > 0 && `حتى ${perBuyer} لكل مشترٍ`,
          ])}
        </Text>
      )}
    </>
  );
}

/** Buttons for a subscription, a group price and a sample. */
function OtherWays(props: OfferBoxProps) {
  const { offer, shopOpen, startingGroup, onSubscribe, onGroup, onSample } = props;
  // `subscribe` is a percentage where null and 0 differ: null hides the button, 0 offers a repeat
  // order without a saving, and 10 promises 10%. The group's size includes the shopper, so a group
  // of 5 says to share with 4. A sample with a fee of 0 is offered as free.
  const { subscribe, group, sample, currency } = offer;
  return (
    <>
      {shopOpen && subscribe !== null ? (
        <Button
          outline
          title={subscribe > 0 ? `اشترك ووفّر ${subscribe}%` : 'اشترك لطلب متكرر'}
          onPress={onSubscribe}
        />
      ) : null}
      {shopOpen && group ? (
        <Button
          outline
          title={`سعر المجموعة ${money(group.price, currency)} — شارك مع ${group.size - 1}`}
          busy={startingGroup}
          onPress={onGroup}
        />
      ) : null}
      {sample ? (
        <Button
          outline
          title={
            sample.fee > 0
              ? `اطلب عينة لون/قماش (${money(sample.fee, currency)} عند الاستلام)`
              : 'اطلب عينة لون/قماش مجانًا'
          }
          onPress={onSample}
        />
      ) : null}
    </>
  );
}

/**
 * `name` takes the free width, which keeps the badge at the end of the row. `prices` stacks the
 * price above its deal, and `price` may wrap when two long amounts don't fit side by side.
 */
const styles = {
  store: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  name: { flex: 1 },
  prices: { gap: 4 },
  price: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 10 },
  before: { textDecorationLine: 'line-through' },
} as const;
