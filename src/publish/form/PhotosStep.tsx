/*
 * Lets the seller add and remove the photos of a listing. Two lists share one limit: `keptImages`
 * holds paths of photos the listing already has, and `images` holds files picked on this phone.
 * Picked files are filtered, moved to the draft's folder if there is a draft, and then appended to
 * the form. Errors are thrown inside the action, so `action.run` receives them.
 */
import ImagePlus from 'lucide-react-native/icons/image-plus';
import X from 'lucide-react-native/icons/x';
import { ActivityIndicator } from 'react-native';

import { MAX_PHOTOS } from '@/classifieds/listing';
import { thumb } from '@/core/media';
import { RetryImage } from '@/kit/content/RetryImage';
import { Icon } from '@/kit/look/Icon';
import { Box, ItemNameContext, Tap } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { bgTone, colors, radius } from '@/kit/look/theme';
import { pickers } from '@/platform/pickers';
import { isAcceptedPicture } from '@/upload/isAcceptedPicture';

import { keepDraftImage, PHOTO_QUALITY, pickForDraft } from '../drafts';
import type { StepProps } from './formContext';

export function PhotosStep({ form: { images, keptImages }, context, set, action }: StepProps) {
  // Photos of both kinds use up slots: with a limit of 10, three kept and five new ones leave two.
  const freeSlots = MAX_PHOTOS - images.length - keptImages.length;
  // The key must be the one given to `action.run` below, or the spinner wouldn't belong to this
  // action.
  const picking = action.busyWith('photos');

  async function pick(): Promise<void> {
    // Stops before a picker opens with a limit of zero or less.
    if (freeSlots <= 0) throw new Error(`يمكنك إضافة ${MAX_PHOTOS} صور بحد أقصى.`);
    const { draftScope } = context;
    const openPicker = () =>
      pickers.media({ kind: 'image', quality: PHOTO_QUALITY, limit: freeSlots });
    // With a draft, pickForDraft leaves a mark while the picker is open, so that missedPhotos can
    // recover the choice after the app was killed. Without a draft there is no folder to recover
    // into, and the picker opens directly.
    const pickedFiles = await (draftScope ? pickForDraft(draftScope, openPicker) : openPicker());
    // Filters before it cuts, so a refused file takes no slot: with two free slots, one refused
    // and two accepted files still give two photos. The cut keeps the limit even if a picker
    // returns more than it was asked for.
    const pictures = pickedFiles.filter(isAcceptedPicture).slice(0, freeSlots);
    // Waits for every move and keeps the order in which the photos were picked.
    const newImages = await Promise.all(
      pictures.map((image) =>
        // A photo that can't be moved is uploaded from where it was picked.
        draftScope ? keepDraftImage(draftScope, image).catch(() => image) : image,
      ),
    );
    // The user may have removed some of the other photos meanwhile.
    if (newImages.length) set(({ images }) => ({ images: [...images, ...newImages] }));
    // Comes after `set`, so the accepted photos stay: of three files with one refused, two are
    // added and then the message follows.
    if (pictures.length < pickedFiles.length) {
      throw new Error('تُقبل صور JPG وPNG وWEBP حتى 8 ميجا للصورة.');
    }
  }

  // Kept photos come first and the numbering runs on: after two kept photos, the first new one is
  // number 3. Removal compares the path of a kept photo but the object of a new one, and filters
  // the list as it is at that moment, so quick taps don't undo each other. It changes only the
  // form and deletes no file.
  return (
    <>
      <Text accessibilityRole="header" weight="bold" size={16}>
        صور المنتج
      </Text>
      <Tap
        accessibilityLabel="رفع صور المنتج"
        busy={picking}
        onPress={() => void action.run('photos', pick)}
        style={styles.area}
      >
        {picking ? (
          <ActivityIndicator size={34} color={colors.navy} />
        ) : (
          <Icon of={ImagePlus} size={34} color={colors.navy} />
        )}
        <Text weight="bold" size={16} color={colors.navy}>
          رفع صور المنتج
        </Text>
        <Text size={13} color={colors.ink2}>
          {`حتى ${MAX_PHOTOS} صور، 8 ميجا للصورة`}
        </Text>
      </Tap>
      {images.length + keptImages.length ? (
        <Box style={styles.grid}>
          {keptImages.map((path, index) => (
            <ItemNameContext key={path} value={String(index + 1)}>
              <Thumbnail
                label="حذف الصورة الحالية"
                uri={thumb(path, 320)}
                onPress={() =>
                  set(({ keptImages }) => ({
                    keptImages: keptImages.filter((photo) => photo !== path),
                  }))
                }
              />
            </ItemNameContext>
          ))}
          {images.map((image, index) => (
            <ItemNameContext key={image.uri} value={String(keptImages.length + index + 1)}>
              <Thumbnail
                label="حذف الصورة المختارة"
                uri={image.uri}
                onPress={() =>
                  set(({ images }) => ({ images: images.filter((photo) => photo !== image) }))
                }
              />
            </ItemNameContext>
          ))}
        </Box>
      ) : null}
      <Text size={13} color={colors.ink2}>
        اختر صورًا واضحة تُظهر تفاصيل المنتج. اضغط على الصورة لإزالتها.
      </Text>
    </>
  );
}

/**
 * The whole tile is the remove button; the cross is only drawn on it. The image is hidden from
 * screen readers, which read the label of the button instead.
 */
function Thumbnail({
  label,
  uri,
  onPress,
}: {
  label: string;
  /**
   * Without an address the image stays empty, but the tile can still be pressed to remove the
   * photo.
   */
  uri: string | undefined;
  onPress: () => void;
}) {
  return (
    <Tap accessibilityLabel={label} onPress={onPress} style={styles.thumbnail}>
      <RetryImage source={{ uri }} contentFit="cover" style={styles.image} accessible={false} />
      <Box style={styles.cross}>
        <Icon of={X} size={14} color="#fff" />
      </Box>
    </Tap>
  );
}

/**
 * Three tiles take 93.9% of a row, and the remaining 6.1% must hold two gaps of 10. That needs a
 * grid about 328 wide; a narrower one wraps after two.
 */
const styles = {
  area: {
    minHeight: 150,
    alignItems: 'center',
    gap: 6,
    borderWidth: 1.5,
    borderStyle: 'dashed',
    borderColor: colors.navy,
    borderRadius: radius.surface,
    backgroundColor: colors.lightSoft,
  },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
  thumbnail: {
    width: '31.3%',
    aspectRatio: 1,
    borderRadius: radius.md,
    overflow: 'hidden',
    backgroundColor: bgTone('#EDF0F4'),
  },
  image: { width: '100%', height: '100%' },
  cross: {
    position: 'absolute',
    top: 6,
    end: 6,
    width: 24,
    height: 24,
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#000000A6',
  },
} as const;
