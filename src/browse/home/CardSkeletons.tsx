/*
 * Draws a pulse-free placeholder grid for listing cards, two rows deep whatever the column count,
 * with spacing and corner sizes taken from the shared theme.
 */
import { Box } from '@/kit/look/primitives';
import { colors, listingLayout, radius } from '@/kit/look/theme';
import { translate } from '@/locale/translate';

/**
 * The outer box is one accessible element with a loading label, so a screen reader announces one
 * progress bar rather than a set of blank boxes. With 2 columns the loop makes 4 cells, each 50%
 * wide.
 */
export function CardSkeletons({ columns }: { columns: number }) {
  return (
    <Box
      accessible
      role="progressbar"
      accessibilityLabel={translate('جارٍ التحميل')}
      style={styles.grid}
    >
      {Array.from({ length: columns * 2 }, (_, index) => (
        <Box key={index} style={{ width: `${100 / columns}%`, ...styles.cell }}>
          <Box style={styles.card}>
            <Box style={styles.photo} />
            <Box style={styles.price} />
            <Box style={styles.title} />
          </Box>
        </Box>
      ))}
    </Box>
  );
}

/**
 * Each cell pads half a `columnGap` on both sides, so the grid takes that half off `edge`. If
 * `edge` were 16 and `columnGap` 8, the grid would pad 12 and the cell 4: cards start 16 from the
 * side and stand 8 apart.
 */
const { edge, columnGap, rowGap } = listingLayout;
const line = { height: 12, marginStart: 12, borderRadius: radius.sm, backgroundColor: colors.g1 };

const styles = {
  grid: { flexDirection: 'row', flexWrap: 'wrap', paddingHorizontal: edge - columnGap / 2 },
  cell: { paddingHorizontal: columnGap / 2, paddingBottom: rowGap },
  card: { overflow: 'hidden', borderRadius: radius.surface, backgroundColor: colors.card },
  photo: { width: '100%', aspectRatio: 1.08, backgroundColor: colors.g1 },
  price: { ...line, width: '45%', marginTop: 18 },
  title: { ...line, width: '75%', marginTop: 14, marginBottom: 18 },
} as const;
