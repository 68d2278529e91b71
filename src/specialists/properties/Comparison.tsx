import { catBySlug } from '@/catalog/categories';
import { fieldsForSub } from '@/catalog/specFields';
import type { SpecialistListing } from '@/core/wire/specialists/listings';
import type { PropertyUnit } from '@/core/wire/specialists/properties';
import { num } from '@/kit/format';
import { card } from '@/kit/menu';
import { Box, Scroll } from '@/kit/primitives';
import { Text } from '@/kit/Text';
import { colors } from '@/kit/theme';
import { translate } from '@/locale/translate';

import { joined } from '../texts';
import { PropertyCosts } from './PropertyCosts';

interface ComparisonProps {
  chosen: readonly SpecialistListing[];
  units: ReadonlyMap<number, PropertyUnit>;
}

/** Two or three homes next to each other. */
export function Comparison({ chosen, units }: ComparisonProps) {
  return (
    <Box style={styles.box}>
      <Text accessibilityRole="header" weight="bold" size={17} style={styles.inset}>
        مقارنة العقارات المختارة
      </Text>
      <Scroll
        horizontal
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.columns}
      >
        {chosen.map((listing) => (
          <Box key={listing.id} style={styles.column}>
            <Text userContent weight="bold">
              {listing.title}
            </Text>
            <Text userContent>
              {joined(
                num(listing.price),
                `${specOf(listing, 'area')} م²`,
                `${specOf(listing, 'rooms')} غرف`,
                listing.city,
              )}
            </Text>
            <Text userContent size={13} color={colors.ink2}>
              {joined(...specsOf(listing))}
            </Text>
            <PropertyCosts property={units.get(listing.id)} />
          </Box>
        ))}
      </Scroll>
    </Box>
  );
}

const specOf = ({ attrs }: SpecialistListing, key: string) => String(attrs?.[key] || '—');

/** Each as its name and its value; never the system's own keys. */
function specsOf({ attrs = {}, subSlug = '' }: SpecialistListing): string[] {
  const fields = fieldsForSub(catBySlug('real-estate')?.attrs ?? [], subSlug);
  const labels = new Map(fields.map(({ key, label }) => [key, label]));
  return Object.entries(attrs)
    .filter(([key]) => !key.startsWith('_') && key !== 'currency')
    .map(([key, value]) => `${translate(labels.get(key) ?? key)}: ${translate(String(value))}`);
}

const styles = {
  box: { ...card, paddingVertical: 16, gap: 10 },
  inset: { paddingHorizontal: 16 },
  columns: { gap: 12, paddingHorizontal: 16 },
  column: { width: 262, gap: 8 },
} as const;
