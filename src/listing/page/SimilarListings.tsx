/*
 * Shows similar listings as a strip of compact cards that scrolls sideways, under a title with
 * their number. The strip sits in a LazyPart whose placeholder gets its height from the same card
 * width and aspect ratio as the cards.
 */
import { ScrollView, useWindowDimensions, View } from 'react-native';

import { COMPACT_ASPECT_RATIO, ListingCard } from '@/classifieds/ListingCard';
import type { ListingRecord } from '@/core/wire/listing';
import { SectionTitle } from '@/kit/content/SectionTitle';
import { LazyPart } from '@/kit/data/lazy';
import { num } from '@/kit/look/format';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';

export function SimilarListings({ listings }: { listings: readonly ListingRecord[] }) {
  const { width } = useWindowDimensions();
  // This return must stay below the hook, which has to run on every render.
  if (!listings.length) return null;
  // Just under half the window, at most 190: a width of 360 gives 172.8, while 400 would give 192
  // and is capped.
  const cardWidth = Math.min(190, width * 0.48);
  return (
    <Box style={styles.section}>
      <SectionTitle title="إعلانات مشابهة">
        <Text size={13} color={colors.ink2}>
          {num(listings.length)}
        </Text>
      </SectionTitle>
      <LazyPart placeholderStyle={{ height: cardWidth / COMPACT_ASPECT_RATIO }}>
        <Box style={styles.toTheEdges}>
          <ScrollView
            horizontal
            keyboardShouldPersistTaps="handled"
            showsHorizontalScrollIndicator={false}
            contentContainerStyle={styles.cards}
          >
            {listings.map((listing) => (
              <View key={listing.id} style={{ width: cardWidth }}>
                <ListingCard compact item={listing} />
              </View>
            ))}
          </ScrollView>
        </Box>
      </LazyPart>
    </Box>
  );
}

/**
 * The negative margin and the padding cancel out at rest, so the first card lines up with the
 * title, yet cards can scroll to the edges.
 */
const styles = {
  section: { gap: 10 },
  toTheEdges: { marginHorizontal: -16 },
  cards: { gap: 10, paddingHorizontal: 16 },
} as const;
