/*
 * Draws the square at the start of a notification row, choosing between picture, avatars and icon.
 * lookOf supplies the icon and colors, which serve as the whole visual or as a small badge in the
 * corner. All of it is hidden from screen readers, since the row's label already carries the
 * words.
 */
import { thumb } from '@/core/media';
import type { NotificationItem } from '@/core/wire/notification';
import { Avatar } from '@/kit/content/Avatar';
import { RetryImage } from '@/kit/content/RetryImage';
import { Icon } from '@/kit/look/Icon';
import { Box } from '@/kit/look/primitives';
import { compactLength } from '@/kit/look/scale';
import { bgTone, colors } from '@/kit/look/theme';

import { lookOf } from './look';

/**
 * NotificationRow indents its action buttons by 72, which includes this 48, so the two must change
 * together.
 */
const SIZE = 48;

/** The notification's picture, else the avatars of the people it is about, else its icon. */
export function Visual({ item }: { item: NotificationItem }) {
  const { Icon: glyph, color, bg } = lookOf(item);
  const uri = thumb(item.image, 320);
  // Further actors are ignored. An actor without a name gets a dot as the name for its avatar.
  const [first, second] = item.actors;
  // Here the icon fills the circle, so no badge is added; a picture or an avatar does not show the
  // kind and needs one.
  if (!uri && !first) {
    return (
      <Box aria-hidden style={[styles.circle, { backgroundColor: bg }]}>
        <Icon of={glyph} size={22} color={color} />
      </Box>
    );
  }
  return (
    <Box aria-hidden style={styles.frame}>
      {uri ? (
        <RetryImage source={{ uri }} contentFit="cover" style={picture} accessible={false} />
      ) : (
        <>
          <Avatar name={first?.name || '•'} image={first?.avatar} size={second ? 34 : SIZE} />
          {second ? (
            <Box style={styles.second}>
              <Avatar name={second.name || '•'} image={second.avatar} size={34} />
            </Box>
          ) : null}
        </>
      )}
      <Box style={styles.sign}>
        <Icon of={glyph} size={12} color={color} />
      </Box>
    </Box>
  );
}

const picture = { width: compactLength(SIZE), height: compactLength(SIZE), borderRadius: 10 };

/**
 * The second avatar is 34 wide plus a border of 2 on both sides, so 38, and its radius of 19 makes
 * the border round. Placed 2 beyond the end, it covers 12 to 50 of the frame and overlaps the
 * first avatar, which covers 0 to 34.
 */
const styles = {
  frame: { width: SIZE, height: SIZE },
  circle: {
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  second: {
    position: 'absolute',
    bottom: -2,
    end: -2,
    borderRadius: 19,
    borderWidth: 2,
    borderColor: bgTone('#fff'),
  },
  sign: {
    position: 'absolute',
    bottom: -3,
    end: -3,
    width: 20,
    height: 20,
    borderRadius: 10,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: bgTone('#fff'),
    borderWidth: 1,
    borderColor: colors.line,
  },
} as const;
