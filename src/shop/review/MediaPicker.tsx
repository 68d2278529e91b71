/*
 * Shows the files attached to a review as small tiles, with the upload progress and the two add
 * buttons below them. It holds no state: the paths, the progress and the busy flags come from the
 * parent, and each press goes back through a callback. The parent then passes a new list, from
 * which the tiles and the video limit are worked out again.
 */
import Camera from 'lucide-react-native/icons/camera';
import Video from 'lucide-react-native/icons/video';
import X from 'lucide-react-native/icons/x';

import { media as address } from '@/core/media';
import { isVideo } from '@/kit/content/attachments';
import { RetryImage } from '@/kit/content/RetryImage';
import { Button } from '@/kit/controls/Button';
import { UploadProgress } from '@/kit/data/UploadProgress';
import { Icon } from '@/kit/look/Icon';
import { Box, Tap } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors, radius, shadow } from '@/kit/look/theme';

/**
 * This limit applies within the total that filesLeft tracks. With two videos and three files left,
 * a photo can still be added but a video can't.
 */
const MAX_VIDEOS = 2;

interface MediaPickerProps {
  /** The paths of the uploaded files. */
  media: readonly string[];
  /** The uploaded share of the current video, from 0 to 1. */
  progress: number | undefined;
  /** How many more files can be added. */
  filesLeft: number;
  /**
   * The parent must run its uploads under these same two keys, or the buttons won't show that they
   * are busy.
   */
  busyWith: (kind: 'photo' | 'video') => boolean;
  onAddPhoto: () => void;
  onAddVideo: () => void;
  /**
   * Files are identified by path, which is also the React key of a tile, so the list must not
   * contain the same path twice.
   */
  onRemove: (path: string) => void;
}

/** The photos and videos of a review, with buttons that add and remove them. */
export function MediaPicker(props: MediaPickerProps) {
  const { media, progress, filesLeft, busyWith, onAddPhoto, onAddVideo, onRemove } = props;
  // Counted from the paths on each render, so removing a video makes the video button available
  // again without a separate counter.
  const videoCount = media.filter(isVideo).length;
  return (
    <Box style={styles.column}>
      {media.length ? (
        <Box style={styles.files}>
          {media.map((path) => (
            <FileTile key={path} path={path} onRemove={() => onRemove(path)} />
          ))}
        </Box>
      ) : null}
      {progress === undefined ? null : (
        <UploadProgress progress={progress} label="جارٍ رفع الفيديو" />
      )}
      <Box style={styles.buttons}>
        <Box style={styles.button}>
          <Button
            outline
            title="إضافة صورة"
            busy={busyWith('photo')}
            disabled={filesLeft <= 0}
            onPress={onAddPhoto}
          />
        </Box>
        <Box style={styles.button}>
          <Button
            outline
            title="إضافة فيديو"
            busy={busyWith('video')}
            disabled={filesLeft <= 0 || videoCount >= MAX_VIDEOS}
            onPress={onAddVideo}
          />
        </Box>
      </Box>
      <Box style={styles.note}>
        <Icon of={Camera} size={16} color={colors.ink2} />
        <Text size={13} color={colors.ink2} style={styles.button}>
          حتى 6 ملفات منها فيديوهان. لا تُظهر بيانات شخصية في الصور.
        </Text>
      </Box>
    </Box>
  );
}

/**
 * A video gets an icon on the coloured tile instead of a preview, so no video is loaded here. The
 * remove button comes after the picture in the tree, which draws it on top.
 */
function FileTile({ path, onRemove }: { path: string; onRemove: () => void }) {
  return (
    <Box style={styles.piece}>
      {isVideo(path) ? (
        <Icon of={Video} size={30} color="#fff" />
      ) : (
        <RetryImage
          source={{ uri: address(path) }}
          contentFit="cover"
          accessible={false}
          style={styles.picture}
        />
      )}
      <Tap accessibilityLabel="إزالة الملف" onPress={onRemove} style={styles.remove}>
        <Box style={styles.cross}>
          <Icon of={X} size={16} color={colors.red} />
        </Box>
      </Tap>
    </Box>
  );
}

/**
 * The cross is a circle: a 16 point icon with 4 points of padding on each side is 24 wide, and the
 * corner radius is half of that. The touch area adds 5 more on each side, which makes 34. The tile
 * hides its overflow so that the picture follows the rounded corners.
 */
const styles = {
  column: { gap: 12 },
  files: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
  piece: {
    width: 90,
    height: 90,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: radius.md,
    backgroundColor: colors.primary,
  },
  picture: { width: '100%', height: '100%' },
  /** The touch area around the small cross in the corner. */
  remove: {
    position: 'absolute',
    top: 0,
    end: 0,
    padding: 5,
    alignItems: 'flex-end',
    justifyContent: 'flex-start',
  },
  cross: { padding: 4, borderRadius: 12, backgroundColor: '#fff', ...shadow },
  buttons: { flexDirection: 'row', gap: 10 },
  button: { flex: 1 },
  note: { flexDirection: 'row', alignItems: 'center', gap: 8 },
} as const;
