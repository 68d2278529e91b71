/*
 * Draws the second step of the story form, where the picture is chosen and cropped. The choice is
 * kept in the draft as `source`, either one of the listing's photos or a file from the device, so
 * choosing one replaces the other. The draft also supplies `imageUri`, and once it is there the
 * crop editor appears. That address is the editor's key, so another picture starts a new editor
 * instead of keeping the sizes measured for the last one.
 */
import ImagePlus from 'lucide-react-native/icons/image-plus';
import { ActivityIndicator } from 'react-native';

import { thumb } from '@/core/media';
import { RetryImage } from '@/kit/content/RetryImage';
import { useAction } from '@/kit/data/useAction';
import { Icon } from '@/kit/look/Icon';
import { Scroll, Tap } from '@/kit/look/primitives';
import { compactStyle } from '@/kit/look/scale';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { pickers } from '@/platform/pickers';
import type { PickedFile } from '@/platform/pickers/types';
import { isAcceptedPicture } from '@/upload/isAcceptedPicture';

import { CropEditor } from './CropEditor';
import { ChosenBadge } from './ListingStep';
import { Step, Tip } from './Step';
import type { StoryDraft } from './useStoryDraft';

export function ImageStep({ draft }: { draft: StoryDraft }) {
  const { photos, photosLoading, source, setSource, imageUri, crop, setCrop } = draft;
  // Errors thrown while picking end up in `run`, so `pickPicture` needs no handling of its own.
  const { run } = useAction({ alerts: true });
  // Photos of the listing are strings and picked files are objects, so the type tells them apart.
  // If this is set, the first tile shows the file instead of the icon.
  const pickedFile = typeof source === 'object' ? source : undefined;

  async function pickPicture(): Promise<void> {
    // Only the first file is used. With an empty list `file` is undefined, and the earlier choice
    // stays.
    const [file] = await pickers.media({ kind: 'image', quality: 0.85 });
    // The check runs before `setSource`, so a refused file leaves the draft as it was.
    if (file) setSource(checkedPicture(file));
  }

  return (
    <Step number={2} title="صورة الإعلان" note="من صور إعلانك أو من جهازك">
      <Scroll
        horizontal
        showsHorizontalScrollIndicator={false}
        style={styles.strip}
        contentContainerStyle={styles.row}
      >
        <Tap
          accessibilityLabel="من جهازك"
          onPress={() => void run(pickPicture)}
          style={pickedFile ? styles.chosen : styles.device}
        >
          {pickedFile ? (
            <RetryImage
              source={pickedFile.uri}
              contentFit="cover"
              accessible={false}
              style={picture}
            />
          ) : (
            <>
              <Icon of={ImagePlus} size={22} color={colors.accent} />
              <Text size={11} color={colors.ink2}>
                من جهازك
              </Text>
            </>
          )}
        </Tap>
        {photos.map((photo) => (
          <Tap
            key={photo}
            accessibilityRole="radio"
            accessibilityLabel="صورة من الإعلان"
            checked={photo === source}
            onPress={() => setSource(photo)}
            style={photo === source ? styles.chosen : styles.square}
          >
            <RetryImage
              source={thumb(photo, 320)}
              contentFit="cover"
              accessible={false}
              style={picture}
            />
            {photo === source ? <ChosenBadge /> : null}
          </Tap>
        ))}
        {photosLoading ? <ActivityIndicator color={colors.navy} /> : null}
      </Scroll>
      {imageUri ? (
        <CropEditor key={imageUri} src={imageUri} crop={crop} onChange={setCrop} />
      ) : null}
      <Tip text="يُفضَّل أن تكون الصورة طولية بمقاس 1080 × 1350 بكسل (نسبة 4:5) لتظهر باحترافية. كبّر الصورة بإصبعين أو بالأزرار، واسحبها حتى تملأ الإطار." />
    </Step>
  );
}

/**
 * Returns the file unchanged or throws, with a message that tells the user which formats and size
 * are accepted.
 */
function checkedPicture(file: PickedFile): PickedFile {
  if (!isAcceptedPicture(file)) throw new Error('اختر صورة JPG أو PNG أو WEBP حتى 8 ميجا.');
  return file;
}

/**
 * Shared by the picked file and the listing's photos, so both fill their tiles in the same way.
 */
const picture = compactStyle({ width: '100%', height: '100%' } as const);

/**
 * The border is there even when it can't be seen. Choosing a tile then changes only its color, and
 * the picture inside doesn't shrink by 2 points on each side.
 */
const square = {
  width: 72,
  height: 72,
  overflow: 'hidden',
  borderRadius: 12,
  borderWidth: 2,
  borderColor: 'transparent',
} as const;

/**
 * The strip extends 20 points beyond the step on both sides, and the row's padding takes the same
 * 20 back. The first tile thus lines up with the rest of the step, while scrolled tiles can run on
 * past that edge.
 */
const styles = {
  strip: { marginHorizontal: -20, flexGrow: 0 },
  row: { gap: 8, paddingHorizontal: 20 },
  square,
  chosen: { ...square, borderColor: colors.accent },
  device: {
    ...square,
    alignItems: 'center',
    borderStyle: 'dashed',
    borderColor: colors.accent,
  },
} as const;
