/*
 * Shows a price guide for a car listing and, behind a reveal, a loan calculator that starts from
 * the listing's price. Both appear only for prices in pounds. The guide is fetched from the
 * server, which answers with either statistics or just a message, and `Guide` draws whichever
 * came.
 */
import Calculator from 'lucide-react-native/icons/calculator';

import { vtGet } from '@/core/topics';
import { readCarGuide, type CarPriceGuide } from '@/core/wire/autos';
import type { ListingDetail } from '@/core/wire/listing';
import { Section } from '@/kit/content/Section';
import { useResource } from '@/kit/data/useResource';
import { useShortWait } from '@/kit/data/useShortWait';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { counted } from '@/locale/counted';
import { verdictColor } from '@/tools/cars/verdict';
import { CarLoanCalculator } from '@/tools/loans/CarLoanCalculator';

import { inPounds } from './model';
import { PriceRange } from './PriceRange';
import { Reveal } from './Reveal';

/** The usual price of similar cars, and a loan calculator. */
export function CarSale({ listing }: { listing: ListingDetail }) {
  const { id, price } = listing;
  const isInPounds = inPounds(listing);
  // Other listings resolve to null without a request; the hook itself still has to run on every
  // render.
  const guide = useResource(
    async () => (isInPounds ? readCarGuide(await vtGet('autos', 'guide', { listing: id })) : null),
    [id, isInPounds],
  );
  const isWaiting = useShortWait(guide);
  // The calculator waits together with the guide. If the guide then has no data, the calculator
  // shows alone.
  if (!isInPounds || isWaiting) return null;
  return (
    <>
      {guide.data ? (
        <Section title="دليل السعر">
          <Guide guide={guide.data} price={price} />
        </Section>
      ) : null}
      <Reveal title="احسب قسط التمويل" icon={Calculator}>
        <CarLoanCalculator price={price} />
      </Reveal>
    </>
  );
}

/**
 * A missing price counts as 0 when the verdict's colour is chosen.
 */
function Guide({ guide, price = 0 }: { guide: CarPriceGuide; price?: number }) {
  // A reply with a message has no statistics, so it must be handled before they are read.
  if ('message' in guide) return <Text color={colors.ink2}>{guide.message}</Text>;
  const { stats, rating, n, level } = guide;
  return (
    <>
      {rating ? (
        <Text weight="bold" size={16} color={verdictColor(price, stats.median)}>
          {rating.label} — {rating.detail}
        </Text>
      ) : null}
      <PriceRange label="السعر المعتاد:" low={stats.p25} high={stats.p75} median={stats.median} />
      <Text size={13} color={colors.ink2}>
        {`${counted(n, 'سيارة مماثلة')} · ${level}`}
      </Text>
    </>
  );
}
