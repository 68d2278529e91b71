/*
 * Requests a value estimate for a listing and shows the price range, the median and the number of
 * similar listings behind it. If the server sends a message, that is shown in place of the
 * numbers.
 */
import { egp, fmt } from '@/core/amounts';
import { vtGet } from '@/core/topics';
import { readValueEstimate } from '@/core/wire/propertyTools';
import { Text } from '@/kit/Text';
import { colors } from '@/kit/theme';
import { useQuietResource } from '@/kit/useResource';

import { Section } from '../frame/Section';

/** What property like this is offered for. */
export function ValueEstimate({ listing }: { listing: number }) {
  const { data: value } = useQuietResource(
    async () => readValueEstimate(await vtGet('property-tools', 'estimate', { listing })),
    [listing],
  );
  // No section, not even its title, is drawn until there is a value.
  if (!value) return null;
  return (
    <Section title="تقدير القيمة من إعلانات مماثلة">
      {'message' in value ? (
        <Text color={colors.ink2}>{value.message}</Text>
      ) : (
        <>
          <Text weight="bold" size={16}>
            {`${fmt(value.low)} – ${fmt(value.high)} ج.م (الوسيط ${egp(value.estimate)})`}
          </Text>
          <Text size={13} color={colors.ink2}>
            {`${value.n} إعلانًا مماثلًا · ${value.level}. تقدير إحصائي وليس تثمينًا.`}
          </Text>
        </>
      )}
    </Section>
  );
}
