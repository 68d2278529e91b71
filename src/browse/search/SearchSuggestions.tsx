/*
 * Offers texts to search for before the user types: the stored recent searches and the trending
 * ones of the market. Both go through the same list component, and a press on a word passes its
 * text to the parent.
 */
import type { ReactNode } from 'react';

import { Api } from '@/core/marketApi';
import { readTrending } from '@/core/wire/search';
import { SectionTitle } from '@/kit/content/SectionTitle';
import { useLookup } from '@/kit/data/useLookup';
import { Box, Scroll, Tap } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { bgTone, colors, radius } from '@/kit/look/theme';
import { usePreferences } from '@/locale/preferences';

import { clearRecentSearches, useRecentSearches } from '../recentSearches';

const MAX_TRENDING = 12;

/** The user's recent searches, and the most frequent ones of the market. */
export function SearchSuggestions({ onPick }: { onPick: (text: string) => void }) {
  const market = usePreferences((preferences) => preferences.market);
  const recentSearches = useRecentSearches();
  // The market is the lookup's key, so the words belong to the market they were loaded for. The
  // empty list stands in until they arrive.
  const trending = useLookup(market, loadTrending) ?? [];
  // Removed after the cut to MAX_TRENDING: if 3 of 12 trending texts are also recent, 9 remain.
  // Only identical texts count as the same.
  const moreSearches = trending.filter((text) => !recentSearches.includes(text));
  return (
    <>
      <SearchList title="عمليات بحث حديثة" searches={recentSearches} onPick={onPick}>
        <Tap onPress={clearRecentSearches}>
          <Text color={colors.red}>مسح</Text>
        </Tap>
      </SearchList>
      <SearchList title="الأكثر بحثًا" searches={moreSearches} onPick={onPick} />
    </>
  );
}

async function loadTrending(): Promise<string[]> {
  return readTrending(await Api.trendingSearches()).slice(0, MAX_TRENDING);
}

function SearchList({
  title,
  searches,
  onPick,
  children,
}: {
  title: string;
  searches: readonly string[];
  onPick: (text: string) => void;
  children?: ReactNode;
}) {
  // Hides the title along with the words, so the button that clears the recent searches shows only
  // when there are some.
  if (!searches.length) return null;
  return (
    <Box>
      <SectionTitle title={title}>{children}</SectionTitle>
      <Scroll
        horizontal
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.words}
      >
        {searches.map((text) => (
          <Tap key={text} onPress={() => onPick(text)} style={styles.word}>
            <Text userContent>{text}</Text>
          </Tap>
        ))}
      </Scroll>
    </Box>
  );
}

const styles = {
  words: { gap: 8, paddingVertical: 6 },
  word: {
    borderWidth: 1,
    borderColor: bgTone('#E5E7EB'),
    borderRadius: radius.pill,
    backgroundColor: bgTone('#fff'),
    paddingHorizontal: 16,
  },
} as const;
