/*
 * Draws the picture of an article, or an icon in its place, within a frame of fixed proportions.
 */
import Newspaper from 'lucide-react-native/icons/newspaper';

import { thumb } from '@/core/media';
import { RetryImage } from '@/kit/content/RetryImage';
import { Icon } from '@/kit/look/Icon';
import { Box } from '@/kit/look/primitives';
import { colors } from '@/kit/look/theme';

/** The picture of an article, or an icon if it has none. */
export function Cover({ path }: { path: string | undefined }) {
  const uri = thumb(path);
  return (
    <Box style={styles.frame}>
      {uri ? (
        <RetryImage source={{ uri }} contentFit="cover" style={styles.image} accessible={false} />
      ) : (
        <Icon of={Newspaper} size={40} color={colors.ink3} />
      )}
    </Box>
  );
}

/**
 * The frame gets its height from its width, so 320 wide gives 180 high. It has that size before
 * the picture has loaded, and the text below does not move when it arrives.
 */
const styles = {
  frame: {
    width: '100%',
    aspectRatio: 16 / 9,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.light,
  },
  image: { width: '100%', height: '100%' },
} as const;
