/*
 * Grey shapes that hold the place of the seller's page while it loads, read by a screen reader as
 * one element with a loading label.
 */
import { Box } from '@/kit/look/primitives';
import { bgTone, colors } from '@/kit/look/theme';
import { translate } from '@/locale/translate';

import { AVATAR_SIZE } from './SellerAvatar';

export function SellerSkeleton() {
  return (
    <Box accessible accessibilityLabel={translate('جارٍ التحميل')} style={styles.column}>
      <Box style={styles.avatar} />
      <Box style={[styles.shape, { width: '55%', height: 22 }]} />
      <Box style={[styles.shape, { width: '40%', height: 14 }]} />
      <Pair height={50} />
      <Box style={[styles.shape, { width: '100%', height: 74 }]} />
      <Pair height={220} />
    </Box>
  );
}

/**
 * The full width is needed because the column centres its children: without it the row would
 * shrink to its content, and the two `flex: 1` halves have none.
 */
function Pair({ height }: { height: number }) {
  return (
    <Box style={styles.pair}>
      <Box style={[styles.shape, styles.half, { height }]} />
      <Box style={[styles.shape, styles.half, { height }]} />
    </Box>
  );
}

/**
 * The avatar's negative margin outweighs the page's padding of 16, which puts its top 52 above the
 * padded box.
 */
const styles = {
  column: { alignItems: 'center', gap: 14 },
  avatar: {
    width: AVATAR_SIZE,
    height: AVATAR_SIZE,
    borderRadius: AVATAR_SIZE / 2,
    borderWidth: 4,
    borderColor: bgTone('#fff'),
    backgroundColor: colors.g3,
    marginTop: -68,
  },
  shape: { borderRadius: 12, backgroundColor: colors.g3 },
  pair: { flexDirection: 'row', gap: 10, width: '100%' },
  half: { flex: 1 },
} as const;
