/*
 * Shows the profile's two pictures with buttons to choose or remove them. Choosing one uploads it
 * and hands its server path to the parent through the change callback; removing one hands over an
 * empty path. The parent owns both the paths and the upload action, so nothing is remembered here.
 * Both uploads run through that one action, which is why a single error message at the end serves
 * them both.
 */
import type { ViewStyle } from 'react-native';

import { media } from '@/core/media';
import { API_URL } from '@/core/settings';
import { Uploads } from '@/core/uploadApi';
import { readUpload } from '@/core/wire/upload';
import { RetryImage } from '@/kit/content/RetryImage';
import { Button } from '@/kit/controls/Button';
import { Feedback } from '@/kit/data/states';
import type { Action } from '@/kit/data/useAction';
import { Box } from '@/kit/look/primitives';
import { bgTone, radius } from '@/kit/look/theme';
import { pickers } from '@/platform/pickers';
import { publishDraftScope } from '@/publish/drafts';
import { uploadListingImages } from '@/upload/uploadListingImages';

/**
 * Names the form field to change and also the running upload, so the right button shows that it is
 * busy.
 */
type Key = 'avatar' | 'cover';

interface ProfilePicturesProps {
  userId: number;
  avatar: string;
  cover: string;
  /** Whether the profile is being saved. No picture can be chosen then. */
  saving: boolean;
  /** The state of the uploads. The page's save button waits for them, too. */
  upload: Action;
  /**
   * An empty path means that the picture was removed.
   */
  onChange: (key: Key, path: string) => void;
}

/** Uploads a picture as soon as it is chosen. Other users see it once the profile is saved. */
export function ProfilePictures({
  userId,
  avatar,
  cover,
  saving,
  upload,
  onChange,
}: ProfilePicturesProps) {
  // Builds the buttons for one picture. Both choose buttons are disabled while either upload runs,
  // but only the one whose key is running looks busy. The crop is width to height: [1, 1] is a
  // square, [3, 1] a strip three times as wide as it is tall.
  const buttons = (key: Key, chooseTitle: string, removeTitle: string, crop: [number, number]) => (
    <Box style={styles.buttons}>
      <Button
        outline
        title={chooseTitle}
        busy={upload.busyWith(key)}
        disabled={saving || upload.busy}
        onPress={() =>
          void upload.run(key, async () => {
            const path = await uploadPicture(userId, crop);
            // Without a new path the current picture stays. Passing on an empty one would remove
            // it.
            if (path) onChange(key, path);
          })
        }
      />
      {(key === 'avatar' ? avatar : cover) ? (
        <Button outline title={removeTitle} onPress={() => onChange(key, '')} />
      ) : null}
    </Box>
  );

  return (
    <>
      <Box style={styles.portrait}>
        {avatar ? <Picture path={avatar} style={styles.avatar} /> : null}
        {buttons('avatar', 'اختيار صورة شخصية', 'إزالة الصورة الشخصية', [1, 1])}
      </Box>
      {cover ? <Picture path={cover} style={styles.cover} /> : null}
      {buttons('cover', 'اختيار صورة غلاف', 'إزالة الغلاف', [3, 1])}
      <Feedback error={upload.error} />
    </>
  );
}

/**
 * The coloured box gives the picture its size and stays visible behind it while it loads.
 */
function Picture({ path, style }: { path: string; style: ViewStyle }) {
  return (
    <Box style={[styles.picture, style]}>
      <RetryImage
        source={{ uri: media(path) }}
        contentFit="cover"
        style={styles.whole}
        accessible={false}
      />
    </Box>
  );
}

/** Lets the user pick a picture and returns its path on the server; undefined if none was picked. */
async function uploadPicture(userId: number, crop: [number, number]): Promise<string | undefined> {
  // The picker returns a list, of which only the first picture is used.
  const [picture] = await pickers.media({ kind: 'image', quality: 0.8, crop });
  if (!picture) return undefined;
  const scope = publishDraftScope('live', userId, API_URL);
  const [id = 0] = await uploadListingImages(scope, [picture]);
  // The upload yields only an id. The path that the profile stores has to be read from the status
  // of that upload.
  return readUpload(await Uploads.status(id)).uri;
}

/**
 * The picture fills its box, and the box clips it to the rounded corners.
 */
const styles = {
  portrait: { flexDirection: 'row', alignItems: 'center', gap: 14 },
  buttons: { flex: 1, gap: 8 },
  picture: { overflow: 'hidden', backgroundColor: bgTone('#EDF0F4') },
  avatar: { width: 80, height: 80, borderRadius: radius.lg },
  cover: { height: 140, borderRadius: radius.lg },
  whole: { width: '100%', height: '100%' },
} as const;
