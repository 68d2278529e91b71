import type { ListingAttrs, ListingRecord } from '@/core/wire/listing';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { bgTone, fgTone } from '@/kit/look/theme';

import { cardBadges } from './cardTexts';
import type { ListingBadge } from './sellingOptions';

interface ClassifiedBadgesProps {
  attrs: ListingAttrs | null | undefined;
  /** Needed for the discount badge, which comes first. */
  item?: ListingRecord;
  size?: number;
  max?: number;
  hideFree?: boolean;
}

/** Badges that tell how the item is sold: free, by auction, with delivery, at a discount. */
export function ClassifiedBadges({
  attrs,
  item,
  size = 10,
  max = 2,
  hideFree = false,
}: ClassifiedBadgesProps) {
  const badges = cardBadges(attrs, item, { max, hideFree });
  if (!badges.length) return null;
  return (
    <Box style={styles.row}>
      {badges.map(({ key, label, tone }) => (
        <Box key={key} style={[styles.badge, TONES[tone].background]}>
          <Text
            size={size}
            weight="bold"
            color={TONES[tone].text}
            // Larger badges would run into the heart in the photo's other corner.
            maxFontSizeMultiplier={1.3}
          >
            {label}
          </Text>
        </Box>
      ))}
    </Box>
  );
}

const toneColors = (background: string, text: string) => ({
  background: { backgroundColor: bgTone(background) },
  text: fgTone(text),
});

const TONES: Record<ListingBadge['tone'], ReturnType<typeof toneColors>> = {
  red: toneColors('#D73C49', '#FFFFFF'),
  green: toneColors('#E3F4EC', '#08754F'),
  blue: toneColors('#E6EEF8', '#1D4E89'),
  amber: toneColors('#FFF4DB', '#8A5A00'),
  violet: toneColors('#EFE9FB', '#5B3A9E'),
};

const styles = {
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 4 },
  badge: { borderRadius: 6, paddingHorizontal: 8, paddingVertical: 2 },
} as const;
