import BadgeCheck from 'lucide-react-native/icons/badge-check';
import ShieldCheck from 'lucide-react-native/icons/shield-check';

import { money } from '@/core/amounts';
import type { ShopOffer } from '@/core/wire/shop/offer';
import { Button } from '@/kit/Button';
import { card } from '@/kit/menu';
import { Pill } from '@/kit/Pill';
import { Box } from '@/kit/primitives';
import { Text } from '@/kit/Text';
import { colors } from '@/kit/theme';
import { joined } from '@/locale/joined';

import { Countdown } from '../deals/Countdown';
import { ProductImage } from '../ProductImage';
import { OfferFacts, Promise, Shipping } from './OfferFacts';

export interface OfferBoxProps {
  offer: ShopOffer;
  /** The one that shipping and promise were counted for; empty for none. */
  governorate: string;
  /** The offer shows another picture than the page. */
  picture: boolean;
  buying: boolean;
  own: boolean;
  /** "cart" or "group" */
  busyWith: (what: string) => boolean;
  onAdd: () => void;
  onGroup: () => void;
  onSubscribe: () => void;
  onSample: () => void;
}

/** What one seller asks, when it comes, and the button: the rest stands below. */
export function OfferBox(props: OfferBoxProps) {
  const { offer, governorate, picture, buying, own, busyWith, onAdd } = props;
  return (
    <Box style={styles.box}>
      <Box style={styles.row}>
        {picture ? <ProductImage image={offer.image} size={76} /> : null}
        <Box style={styles.words}>
          <Store offer={offer} />
          <Price offer={offer} />
        </Box>
      </Box>
      <Promise promise={offer.promise} />
      <Shipping offer={offer} governorate={governorate} />
      {buying && !own && offer.stock > 0 ? (
        <Button title="أضف للسلة" busy={busyWith('cart')} onPress={onAdd} />
      ) : null}
      <OfferFacts offer={offer} />
      {own ? null : <OtherWays {...props} />}
    </Box>
  );
}

function Store({ offer: { store, variant } }: Pick<OfferBoxProps, 'offer'>) {
  return (
    <Box style={styles.store}>
      <Text userContent weight="bold" style={styles.name}>
        {[store.name, variant].filter(Boolean).join(' · ')}
      </Text>
      {store.official ? (
        <Pill tone="green" icon={ShieldCheck} label="متجر رسمي" />
      ) : store.verified ? (
        <Pill icon={BadgeCheck} label="موثق" />
      ) : null}
    </Box>
  );
}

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
      {deal ? (
        <>
          <Countdown ends={deal.ends} />
          {deal.remaining === null ? null : (
            <Text size={12} color={colors.ink2}>
              {joined([
                `متبقي ${deal.remaining} قطعة بسعر العرض`,
                deal.perBuyer > 0 && `حتى ${deal.perBuyer} لكل مشترٍ`,
              ])}
            </Text>
          )}
        </>
      ) : upcomingDeal ? (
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

/** Regularly, together with others, or a sample first. */
function OtherWays(props: OfferBoxProps) {
  const { offer, buying, busyWith, onSubscribe, onGroup, onSample } = props;
  const { subscribe, group, sample, currency } = offer;
  return (
    <>
      {buying && subscribe !== null ? (
        <Button
          outline
          title={subscribe > 0 ? `اشترك ووفّر ${subscribe}%` : 'اشترك لطلب متكرر'}
          onPress={onSubscribe}
        />
      ) : null}
      {buying && group ? (
        <Button
          outline
          title={`سعر المجموعة ${money(group.price, currency)} — شارك مع ${group.size - 1}`}
          busy={busyWith('group')}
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

const styles = {
  box: { ...card, padding: 16, gap: 10 },
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: 12 },
  words: { flex: 1, gap: 10 },
  store: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  name: { flex: 1 },
  prices: { gap: 4 },
  price: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 10 },
  before: { textDecorationLine: 'line-through' },
} as const;
