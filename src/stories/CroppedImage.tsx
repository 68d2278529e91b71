import { useState, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import type { StoryCrop } from '@/core/wire/story';
import { RetryImage } from '@/kit/content/RetryImage';
import { compactStyle } from '@/kit/look/scale';
import { bgTone } from '@/kit/look/theme';

import { clampCrop, cropBox, STORY_RATIO, type Size } from './crop';

interface CroppedImageProps {
  src: string | null | undefined;
  crop?: StoryCrop;
  radius?: number;
  style?: StyleProp<ViewStyle>;
  onLoad?: () => void;
  onError?: () => void;
  /** Called with the picture's original size. */
  onSize?: (width: number, height: number) => void;
  /** Drawn over the picture. */
  children?: ReactNode;
}

/** A story's picture. It shows the part that the seller has chosen, and fills the available width. */
export function CroppedImage({
  src,
  crop,
  radius = 20,
  style,
  onLoad,
  onError,
  onSize,
  children,
}: CroppedImageProps) {
  const [frameSize, setFrameSize] = useState<Size | null>(null);
  const [pictureSize, setPictureSize] = useState<Size | null>(null);
  return (
    <View
      onLayout={({ nativeEvent: { layout } }) =>
        // One point more than measured: browsers round sizes, which could leave a dark line at the edge.
        setFrameSize({ width: layout.width + 1, height: layout.height + 1 })
      }
      style={[styles.frame, compactStyle({ borderRadius: radius }), style]}
    >
      {src ? (
        <View style={styles.picture}>
          <RetryImage
            source={src}
            contentFit="cover"
            transition={200}
            style={
              frameSize && pictureSize
                ? [styles.placed, cropBox(frameSize, pictureSize, clampCrop(crop))]
                : StyleSheet.absoluteFill
            }
            onLoad={({ source }) => {
              if (source?.width && source.height) {
                setPictureSize({ width: source.width, height: source.height });
                onSize?.(source.width, source.height);
              }
              onLoad?.();
            }}
            onError={onError}
          />
        </View>
      ) : null}
      {children}
    </View>
  );
}

const styles = {
  frame: {
    width: '100%',
    aspectRatio: STORY_RATIO,
    overflow: 'hidden',
    backgroundColor: bgTone('#0b1622'),
  },
  /** Crops are measured from the left in every language. */
  picture: { ...StyleSheet.absoluteFill, direction: 'ltr' },
  placed: { position: 'absolute' },
} as const;
