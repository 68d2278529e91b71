/*
 * Offers ways to widen a search that found nothing, each with the number of listings it would
 * find. `widerSearches` builds the candidate queries, `withCounts` asks the server about each one,
 * and a tap hands the chosen query to `onChange`.
 */
import { useLookup } from '@/kit/data/useLookup';
import { num } from '@/kit/look/format';
import { Box, Tap } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors, radius } from '@/kit/look/theme';
import { say } from '@/locale/say';

import { FeedApi } from '../feed';
import { searchKeyOf, type SearchQuery } from '../query';
import { widerSearches, type WiderSearch } from './model';

/** Suggests wider searches that have results, after one that has none. */
export function ZeroRecovery({
  value,
  onChange,
}: {
  value: SearchQuery;
  onChange: (wider: SearchQuery) => void;
}) {
  // Stays without a value until all counts are in, so the suggestions appear together or, if none
  // has results, not at all.
  const ways = useLookup(searchKeyOf(value), () => withCounts(widerSearches(value)));
  if (!ways?.length) return null;
  return (
    <Box style={styles.column}>
      <Text color={colors.ink2}>جرّب توسيع البحث:</Text>
      <Box style={styles.ways}>
        {ways.map(({ ar, en, query, count }) => (
          <Tap key={en} onPress={() => onChange(query)} style={styles.way}>
            <Text userContent weight="medium" color={colors.navy}>
              {`${say(ar, en)} (+${num(count)})`}
            </Text>
          </Tap>
        ))}
      </Box>
    </Box>
  );
}

/**
 * The counts keep the order of `ways`, so the index pairs them. A failed request counts as 0 and
 * drops only its own suggestion, where a rejection would lose them all: 0, 12 and a failure leave
 * just the second, shown with (+12).
 */
async function withCounts(ways: WiderSearch[]) {
  const counts = await Promise.all(
    ways.map(({ query }) => FeedApi.count({ ...query, observe: 1 }).catch(() => 0)),
  );
  return ways
    .map((way, index) => ({ ...way, count: counts[index] ?? 0 }))
    .filter(({ count }) => count > 0);
}

const styles = {
  column: { gap: 10, alignItems: 'center' },
  ways: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 8 },
  way: { borderRadius: radius.pill, backgroundColor: colors.light, paddingHorizontal: 16 },
} as const;
