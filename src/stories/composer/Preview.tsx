/*
 * Draws a small imitation of the finished story from the draft, so that the seller sees the effect
 * of each choice while filling in the form. It only reads the draft and keeps no state, so every
 * change of picture, crop, caption or listing shows on the next render. The picture appears twice:
 * blurred across the whole background, and sharp in the middle with the chosen crop.
 */
import Sparkles from 'lucide-react-native/icons/sparkles';
import { StyleSheet } from 'react-native';

import { RetryImage } from '@/kit/content/RetryImage';
import { Icon } from '@/kit/look/Icon';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { say } from '@/locale/say';

import { CroppedImage } from '../CroppedImage';
import { featuredLabel, listingPrice } from '../texts';
import type { StoryDraft } from './useStoryDraft';

export function Preview({ draft }: { draft: StoryDraft }) {
  // The image address and crop are the draft's derived values, so a picture that was just swapped
  // in already comes with the default crop.
  const { imageUri, crop, caption, listing } = draft;
  // The order of the children is the stacking order. The blurred picture comes first, the veil
  // darkens it, and the content follows on top. The caption is trimmed before it is tested, so one
  // made of spaces adds no empty line.
  return (
    <Box style={styles.section}>
      <Text accessibilityRole="header" weight="bold" size={15}>
        {say('معاينة', 'Preview')}
      </Text>
      <Box style={styles.phone}>
        {imageUri ? (
          <RetryImage
            source={imageUri}
            blurRadius={24}
            contentFit="cover"
            accessible={false}
            style={StyleSheet.absoluteFill}
          />
        ) : null}
        <Box style={styles.veil} />
        <Box style={styles.bar} />
        <Box style={styles.stage}>
          <Box style={styles.chip}>
            <Icon of={Sparkles} size={11} color="#fff" />
            <Text userContent size={10} weight="bold" color="#fff">
              {featuredLabel(listing?.cat_name)}
            </Text>
          </Box>
          <CroppedImage src={imageUri} crop={crop} radius={10} style={styles.picture} />
          {caption.trim() ? (
            <Text userContent size={12} weight="black" color="#fff" style={styles.centred}>
              {caption.trim()}
            </Text>
          ) : null}
        </Box>
        {listing ? (
          <Box style={styles.card}>
            <Text userContent size={11} weight="bold" numberOfLines={1}>
              {listing.title}
            </Text>
            <Text userContent size={11} color={colors.navy} numberOfLines={1}>
              {listingPrice(listing)}
            </Text>
          </Box>
        ) : null}
        <Box style={styles.reply}>
          <Text size={10} color="#fff">
            ردّ على المعلن…
          </Text>
        </Box>
      </Box>
    </Box>
  );
}

/**
 * The phone's height follows from its width: 198 points wide gives 198 × 16 / 9 = 352 high. Its
 * hidden overflow cuts the blurred background to the rounded corners. The stage takes all the
 * height left over, which pushes the listing card and the reply field to the bottom.
 */
const styles = {
  section: { gap: 12 },
  phone: {
    width: '66%',
    aspectRatio: 9 / 16,
    alignSelf: 'center',
    overflow: 'hidden',
    gap: 6,
    padding: 10,
    borderRadius: 22,
    backgroundColor: '#0b1622',
  },
  veil: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(8,22,38,0.62)' },
  bar: { height: 2, borderRadius: 1, backgroundColor: 'rgba(255,255,255,0.8)' },
  stage: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 8 },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 8,
    borderRadius: 10,
    backgroundColor: 'rgba(255,255,255,0.16)',
  },
  picture: { width: '80%' },
  centred: { textAlign: 'center' },
  card: {
    paddingHorizontal: 8,
    paddingVertical: 3,
    borderRadius: 10,
    backgroundColor: colors.card,
  },
  reply: {
    paddingHorizontal: 10,
    paddingVertical: 2,
    borderRadius: 12,
    borderWidth: 1,
    borderColor: 'rgba(255,255,255,0.4)',
  },
} as const;
