import { useLayoutEffect, useState } from 'react';
import { Animated, Pressable, StyleSheet, View, type ViewStyle } from 'react-native';

import { media, thumb } from '@/core/media';
import { translate } from '@/locale/translate';
import { layoutDirection } from '@/platform/direction';

import { RetryImage } from '../../content/RetryImage';
import { useReducedMotion } from '../../look/motion';
import { photoMotion } from './motion';

interface PhotoPagerProps {
  photos: readonly string[];
  index: number;
  onTurn: (index: number) => void;
  width: number;
  height: number;
  /** Whether photos are cropped to fill the row or shown whole. */
  fit: 'cover' | 'contain';
  onPress?: () => void;
  /** If set, the user can pull a photo down to close it. */
  onClose?: () => void;
}

/** Shows one of several photos. The user swipes to see the others. */
export function PhotoPager({
  photos,
  index,
  onTurn,
  width,
  height,
  fit,
  onPress,
  onClose,
}: PhotoPagerProps) {
  const [motion] = useState(photoMotion);
  const reducedMotion = useReducedMotion();
  const rtl = layoutDirection.isRtl();
  const count = photos.length;
  useLayoutEffect(() =>
    motion.update({ index, count, width, rtl, reducedMotion, onTurn, onClose }),
  );

  const positionText = `${translate('صورة')} ${index + 1} / ${count}`;
  const pressProps = {
    accessibilityRole: 'imagebutton',
    accessibilityLabel: `${positionText} — ${translate('اضغط لعرض الصور بملء الشاشة')}`,
    onPress: () => !motion.wasDragged() && onPress?.(),
  } as const;
  const pictureProps = {
    accessible: true,
    accessibilityRole: 'image',
    accessibilityLabel: positionText,
  } as const;
  return (
    <View
      {...motion.panHandlers}
      style={[StyleSheet.absoluteFill, styles.row, onClose ? styles.everyWay : styles.sideways]}
    >
      <Animated.View
        style={{
          width,
          height,
          transform: [{ translateX: motion.translateX }, { translateY: motion.translateY }],
        }}
      >
        {photos.map((photo, position) =>
          // Also loads the previous and the next photo, before the user swipes to them.
          Math.abs(position - index) <= 1 ? (
            <RetryImage
              key={position}
              source={media(photo)}
              // Cards have already loaded the first photo at 640 pixels, so it is cached.
              placeholder={thumb(photo, position ? 320 : 640)}
              contentFit={fit}
              placeholderContentFit={fit}
              transition={180}
              accessible={false}
              style={{ position: 'absolute', top: 0, start: position * width, width, height }}
            />
          ) : null,
        )}
      </Animated.View>
      {/* Covers the photos, or a browser would drag them as files. */}
      <Pressable {...(onPress ? pressProps : pictureProps)} style={StyleSheet.absoluteFill} />
    </View>
  );
}

/** Lets the app handle drags that a browser would otherwise use for scrolling. */
const touchStyle = (touchAction: string) => ({ touchAction }) as ViewStyle;

const styles = {
  sideways: touchStyle('pan-y'),
  everyWay: touchStyle('none'),
  row: { overflow: 'hidden', userSelect: 'none' },
} as const;
