/*
 * Draws the picture of a story: a blurred, darkened copy behind everything, and in front the sharp
 * card with its label, discount and caption. `Stage` measures its own area and derives the card's
 * width from it. It doesn't track loading itself: it reports load and error events with the
 * picture's address, and the viewer hands back the `state` that decides what lies over the
 * picture.
 */
import Sparkles from 'lucide-react-native/icons/sparkles';
import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View, type LayoutRectangle } from 'react-native';

import { thumb } from '@/core/media';
import type { Story } from '@/core/wire/story';
import { RetryImage } from '@/kit/content/RetryImage';
import { Icon } from '@/kit/look/Icon';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';

import { STORY_RATIO } from '../crop';
import { CroppedImage } from '../CroppedImage';
import { discountText, featuredLabel } from '../texts';

const EDGE = 16;

/** A blurred copy of the picture, which fills the screen behind it. */
export function Backdrop({ image }: { image: string | undefined }) {
  // The veil is drawn even without a picture. It darkens the backdrop so that the white texts stay
  // readable on bright pictures.
  return (
    <>
      {image ? (
        <RetryImage
          // A small version is enough for the blur.
          source={thumb(image, 320)}
          // Keeps the old picture until the next one fades in.
          recyclingKey={null}
          blurRadius={28}
          contentFit="cover"
          transition={260}
          accessible={false}
          style={StyleSheet.absoluteFill}
        />
      ) : null}
      <View style={styles.veil} />
    </>
  );
}

interface StageProps {
  story: Story;
  /**
   * Undefined for a story without a picture; the viewer then passes `shown`, so no spinner waits
   * for it.
   */
  source: string | undefined;
  state: 'loading' | 'failed' | 'shown';
  /**
   * The address comes along so that the viewer can tell which picture the event belongs to: a late
   * event from an earlier one doesn't count for the current one.
   */
  onLoad: (source: string | undefined) => void;
  onError: (source: string | undefined) => void;
}

export function Stage({ story, source, state, onLoad, onError }: StageProps) {
  const { caption, crop, item } = story;
  // Undefined until the first layout. The card is left out until then, because its width can't be
  // calculated yet.
  const [area, setArea] = useState<LayoutRectangle>();
  // Height kept free for the label, the gaps and, if there is one, the caption.
  const textHeight = caption ? 136 : 60;
  // The card takes the smaller of two widths: the area without its side margins, and the width at
  // which its height still fits. Assume a ratio of 0.8 and an area of 390 by 600 with a caption:
  // 390 - 32 = 358 and (600 - 136) × 0.8 = 371, so it is 358 wide. In an area only 300 high the
  // second value is 131, and the minimum of 140 applies.
  const width =
    area &&
    Math.max(140, Math.min(area.width - 2 * EDGE, (area.height - textHeight) * STORY_RATIO));
  // The measured view fills the space it is given, so the width of the card inside doesn't change
  // the measurement.
  return (
    <View style={styles.stage} onLayout={({ nativeEvent }) => setArea(nativeEvent.layout)}>
      <Box style={styles.chip}>
        <Icon of={Sparkles} size={14} color="#fff" />
        <Text userContent size={12} weight="bold" color="#fff">
          {featuredLabel(item?.cat_name)}
        </Text>
      </Box>
      {width ? (
        <View style={[styles.card, { width }]}>
          {/* The key creates a new view: an existing one doesn't call `onLoad` for a cached picture. */}
          <CroppedImage
            key={source}
            src={source}
            crop={crop}
            onLoad={() => onLoad(source)}
            onError={() => onError(source)}
          >
            {item && item.discount !== null ? (
              <Box style={styles.discount}>
                <Text userContent size={12} weight="bold" color="#fff">
                  {discountText(item.discount)}
                </Text>
              </Box>
            ) : null}
            {state === 'shown' ? null : (
              <View style={styles.over}>
                {state === 'loading' ? (
                  <ActivityIndicator size="large" color="#fff" />
                ) : (
                  <Text color="#fff" style={styles.centred}>
                    تعذّر تحميل صورة الإعلان
                  </Text>
                )}
              </View>
            )}
          </CroppedImage>
        </View>
      ) : null}
      {caption ? (
        <Text
          userContent
          weight="bold"
          size={20}
          color="#fff"
          numberOfLines={2}
          style={styles.caption}
        >
          {caption}
        </Text>
      ) : null}
    </View>
  );
}

/**
 * The discount uses `start` instead of `left`, so it changes sides with the layout direction.
 */
const styles = {
  veil: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(8,22,38,0.62)' },
  stage: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 14 },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 12,
    paddingVertical: 3,
    borderRadius: 14,
    backgroundColor: 'rgba(255,255,255,0.16)',
  },
  card: {
    borderRadius: 20,
    shadowColor: '#000',
    shadowOpacity: 0.35,
    shadowRadius: 18,
    shadowOffset: { width: 0, height: 8 },
  },
  discount: {
    position: 'absolute',
    top: 12,
    start: 12,
    paddingHorizontal: 10,
    paddingVertical: 2,
    borderRadius: 10,
    backgroundColor: '#BA3038',
  },
  over: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 20,
  },
  centred: { textAlign: 'center' },
  caption: {
    textAlign: 'center',
    paddingHorizontal: EDGE,
    textShadowColor: 'rgba(0,0,0,0.45)',
    textShadowRadius: 8,
  },
} as const;
