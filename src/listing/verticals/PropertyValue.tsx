/*
 * Requests a value estimate for the listing and shows it above a loan calculator that opens on
 * demand. The calculator starts from the listing's own price, not from the estimate, so it doesn't
 * depend on the request.
 */
import Calculator from 'lucide-react-native/icons/calculator';

import { vtGet } from '@/core/topics';
import type { ListingDetail } from '@/core/wire/listing';
import { readValueEstimate, type ValueEstimate } from '@/core/wire/propertyTools';
import { Section } from '@/kit/content/Section';
import { useResource } from '@/kit/data/useResource';
import { useShortWait } from '@/kit/data/useShortWait';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { counted } from '@/locale/counted';
import { MortgageCalculator } from '@/tools/loans/MortgageCalculator';

import { PriceRange } from './PriceRange';
import { Reveal } from './Reveal';

/** A property's value, estimated from similar listings, and a loan calculator. */
export function PropertyValue({ listing: { id, price } }: { listing: ListingDetail }) {
  const value = useResource(
    async () => readValueEstimate(await vtGet('property-tools', 'estimate', { listing: id })),
    [id],
  );
  // Draws nothing for a short while, so that the estimate can take its place above the button
  // first. If the reply takes longer, the calculator's button appears alone.
  if (useShortWait(value)) return null;
  return (
    <>
      {value.data ? <Estimate value={value.data} /> : null}
      <Reveal title="احسب قسط التمويل العقاري" icon={Calculator}>
        <MortgageCalculator price={price} />
      </Reveal>
    </>
  );
}

/**
 * The reply has one of two shapes: a `message` to show in place of numbers, or the range with its
 * median. The `in` check tells them apart for the compiler too.
 */
function Estimate({ value }: { value: ValueEstimate }) {
  return (
    <Section title="تقدير القيمة من إعلانات مماثلة">
      {'message' in value ? (
        <Text color={colors.ink2}>{value.message}</Text>
      ) : (
        <>
          <PriceRange low={value.low} high={value.high} median={value.estimate} />
          <Text size={13} color={colors.ink2}>
            {`${counted(value.n, 'إعلان مماثل')} · ${value.level}. تقدير إحصائي وليس تثمينًا.`}
          </Text>
        </>
      )}
    </Section>
  );
}
