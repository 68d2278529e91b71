/*
 * Draws a tappable row that lets the user pick one image and hands it to the parent. The row keeps
 * no photo of its own: a tap runs `pick` through `useAction`, the file leaves through `onPick`,
 * and the thumbnail changes only once the parent passes a new `uri`. While `useAction` reports an
 * error, its text takes the place of the hint or the "chosen" text.
 */
import Camera from 'lucide-react-native/icons/camera';

import type { LocalFile } from '@/core/requests';
import { say } from '@/locale/say';
import { translate } from '@/locale/translate';
import { pickers } from '@/platform/pickers';
import type { MediaOptions } from '@/platform/pickers/types';

import { RetryImage } from '../content/RetryImage';
import { useAction } from '../data/useAction';
import { Icon } from '../look/Icon';
import { Box, Tap } from '../look/primitives';
import { Text } from '../look/Text';
import { bgTone, colors } from '../look/theme';

interface PhotoFieldProps extends Pick<MediaOptions, 'crop'> {
  label: string;
  /** The current photo: the URI of a picked file, or a full URL on the server. */
  uri?: string | null;
  /** Shown below the label while there is no photo. */
  hint?: string;
  /**
   * Only turns the border red. The message itself has to be shown by the parent.
   */
  faulty?: boolean;
  /** The file name if the photo has none. */
  fileName: string;
  onPick: (photo: LocalFile) => void;
}

/** Lets the user pick a photo from the phone, and shows its thumbnail. */
export function PhotoField({ label, uri, hint, crop, faulty, fileName, onPick }: PhotoFieldProps) {
  const { run, busy, error } = useAction();

  async function pick(): Promise<void> {
    // Only the first item of the returned list is used.
    const [photo] = await pickers.media({ kind: 'image', quality: 0.8, crop });
    // An empty list ends the action without calling `onPick`, so the parent keeps its current
    // photo.
    if (!photo) return;
    // The fallbacks apply only to null or undefined: a photo without a name or type goes out under
    // `fileName` as "image/jpeg", while an empty name would stay empty.
    onPick({ uri: photo.uri, name: photo.name ?? fileName, type: photo.type ?? 'image/jpeg' });
  }

  return (
    <Tap
      userContent
      accessibilityLabel={say(`اختيار ${label}`, `Choose photo: ${translate(label)}`)}
      busy={busy}
      onPress={() => void run(pick)}
      style={[styles.row, faulty && styles.faulty]}
    >
      <Box style={styles.thumbnail}>
        {uri ? (
          <RetryImage source={{ uri }} contentFit="cover" style={styles.image} accessible={false} />
        ) : (
          <Icon of={Camera} size={22} color={colors.ink3} />
        )}
      </Box>
      <Box style={styles.words}>
        <Text weight="bold">{label}</Text>
        <Text size={13} color={error ? colors.red : colors.ink2}>
          {error || (uri ? 'تم الاختيار — اضغط للتغيير' : (hint ?? 'اختر صورة من هاتفك'))}
        </Text>
      </Box>
    </Tap>
  );
}

const styles = {
  row: {
    flexDirection: 'row',
    gap: 12,
    padding: 10,
    borderWidth: 1,
    borderRadius: 18,
    borderColor: bgTone('#E5E7EB'),
    backgroundColor: bgTone('#fff'),
  },
  faulty: { borderColor: colors.red },
  thumbnail: {
    width: 72,
    height: 52,
    borderRadius: 10,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: bgTone('#EDF0F4'),
  },
  image: { width: '100%', height: '100%' },
  words: { flex: 1, gap: 2 },
} as const;
