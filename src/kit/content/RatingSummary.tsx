import StarShape from 'lucide-react-native/icons/star';

import { Icon } from '../look/Icon';
import { Box } from '../look/primitives';
import { Text } from '../look/Text';
import { colors } from '../look/theme';
import { Stars } from './Stars';

interface RatingSummaryProps {
  /** Null before the first review. */
  average: number | null;
  /** The number of reviews as text, in the app's language. */
  countText: string;
  /** The number of reviews for each rating `n`, from the best rating to the worst. */
  counts: readonly { n: number; count: number }[];
  /** The number of reviews that fills a whole bar. */
  fullBarCount: number;
}

/** The average rating, and how often each rating was given. */
export function RatingSummary({ average, countText, counts, fullBarCount }: RatingSummaryProps) {
  return (
    <Box style={styles.summary}>
      <Box style={styles.average}>
        <Text userContent weight="black" size={34} color={colors.navy}>
          {average === null ? '—' : (Math.round(average * 10) / 10).toFixed(1)}
        </Text>
        <Stars value={average ?? 0} size={15} />
        <Text userContent size={12} color={colors.ink2}>
          {countText}
        </Text>
      </Box>
      <Box style={styles.bars}>
        {counts.map(({ n, count }) => (
          <Box key={n} style={styles.bar}>
            <Text size={12} color={colors.ink2} style={styles.digit}>
              {String(n)}
            </Text>
            <Icon of={StarShape} size={11} color={colors.star} fill={colors.star} />
            <Box style={styles.track}>
              <Box
                style={[styles.filled, { width: `${Math.round((count / fullBarCount) * 100)}%` }]}
              />
            </Box>
            <Text size={12} color={colors.ink2} style={styles.count}>
              {String(count)}
            </Text>
          </Box>
        ))}
      </Box>
    </Box>
  );
}

const styles = {
  summary: { flexDirection: 'row', alignItems: 'center', gap: 18 },
  average: { alignItems: 'center', gap: 2 },
  bars: { flex: 1, gap: 4 },
  bar: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  digit: { width: 9, textAlign: 'center' },
  track: { flex: 1, height: 7, borderRadius: 4, overflow: 'hidden', backgroundColor: colors.g3 },
  filled: { height: 7, borderRadius: 4, backgroundColor: colors.star },
  count: { minWidth: 18, textAlign: 'center' },
} as const;
