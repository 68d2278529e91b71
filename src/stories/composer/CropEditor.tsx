/*
 * Lets the user move and zoom a picture within the story's frame, by touch or with buttons. The
 * crop itself belongs to the parent: gestures and buttons only report a new one through
 * `onChange`, and the picture moves once it comes back as a prop. The editor's own state is the
 * measured size of the frame and of the picture, which the gestures need along with the crop. A
 * transparent layer over the picture receives the touches.
 */
import Minus from 'lucide-react-native/icons/minus';
import Plus from 'lucide-react-native/icons/plus';
import Undo2 from 'lucide-react-native/icons/undo-2';
import { useLayoutEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { StoryCrop } from '@/core/wire/story';
import { IconButton } from '@/kit/controls/IconButton';
import { Icon } from '@/kit/look/Icon';
import { Box, Tap } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { bgTone, colors } from '@/kit/look/theme';
import { translate } from '@/locale/translate';

import { clampCrop, DEFAULT_CROP, ZOOM_MAX, type Size } from '../crop';
import { CroppedImage } from '../CroppedImage';
import { cropGestures } from './cropGestures';

interface CropEditorProps {
  src: string;
  crop: StoryCrop;
  /**
   * Has to lead to a new `crop` prop, or nothing changes on screen.
   */
  onChange: (crop: StoryCrop) => void;
}

/** Lets the seller choose which part of a picture the story shows. */
export function CropEditor({ src, crop, onChange }: CropEditorProps) {
  // Not zero, so that there is a valid size even before the first layout.
  const [frameSize, setFrameSize] = useState<Size>({ width: 1, height: 1 });
  // Null until the picture has loaded and `CroppedImage` reports its size. The gestures are given
  // the null as well.
  const [pictureSize, setPictureSize] = useState<Size | null>(null);
  // The function is passed, not called: React calls it for the first render and keeps the result.
  // New gestures in each render would lose a drag in progress, since every move causes a render.
  const [gestures] = useState(cropGestures);
  // The gestures are created only once, so they get the current values after each render.
  useLayoutEffect(() =>
    gestures.update({ crop, frame: frameSize, picture: pictureSize, onChange }),
  );
  return (
    <Box style={styles.editor}>
      <View onLayout={({ nativeEvent }) => setFrameSize(nativeEvent.layout)} style={styles.frame}>
        <CroppedImage
          src={src}
          crop={crop}
          radius={16}
          onSize={(width, height) => setPictureSize({ width, height })}
        >
          <Box pointerEvents="none" style={styles.hint}>
            <Text size={12} color="#fff">
              اسحب لتحريك الصورة · كبّر بإصبعين
            </Text>
          </Box>
        </CroppedImage>
        {/* Covers the picture, which a browser would otherwise drag away as a file. */}
        <View
          {...gestures.touchHandlers}
          accessible
          accessibilityLabel={translate('إطار الصورة: اسحب لتحريكها، وكبّر بإصبعين')}
          style={styles.touched}
        />
      </View>
      <ZoomButtons crop={crop} onChange={onChange} />
    </Box>
  );
}

/**
 * The zoom runs from 1, where the minus button is disabled, to `ZOOM_MAX`, where the plus button
 * is. The bar between them shows the current position but takes no touches.
 */
function ZoomButtons({ crop, onChange }: Pick<CropEditorProps, 'crop' | 'onChange'>) {
  // Pinching can leave any zoom, so a step may overshoot: from 1.1, minus gives 0.85. The result
  // therefore goes through `clampCrop` before it is reported. The rest of the crop is carried
  // over.
  const zoom = (change: number) => onChange(clampCrop({ ...crop, z: crop.z + change }));
  // Zoom starts at 1, not 0, so 1 is subtracted on both sides. If `ZOOM_MAX` were 3, a zoom of 2
  // would give 1 / 2 and fill half of the bar.
  const share = (crop.z - 1) / (ZOOM_MAX - 1);
  return (
    <Box style={styles.row}>
      <IconButton
        of={Minus}
        label="تصغير"
        size={18}
        disabled={crop.z <= 1}
        onPress={() => zoom(-0.25)}
        style={styles.round}
      />
      <Box style={styles.track}>
        <Box style={[styles.zoomed, { width: `${share * 100}%` }]} />
      </Box>
      <IconButton
        of={Plus}
        label="تكبير"
        size={18}
        disabled={crop.z >= ZOOM_MAX}
        onPress={() => zoom(0.25)}
        style={styles.round}
      />
      <Tap onPress={() => onChange(DEFAULT_CROP)} style={styles.reset}>
        <Icon of={Undo2} size={16} color={colors.navy} />
        <Text size={13} weight="medium" color={colors.navy}>
          ضبط تلقائي
        </Text>
      </Tap>
    </Box>
  );
}

/**
 * The frame has no height of its own; it takes that of the `CroppedImage` inside, which keeps the
 * story's ratio. The touch layer fills the same frame.
 */
const styles = {
  editor: { gap: 12 },
  frame: { width: '84%', alignSelf: 'center' },
  // Keeps browsers from scrolling the page and selecting text during a drag.
  touched: { ...StyleSheet.absoluteFill, touchAction: 'none', userSelect: 'none' } as object,
  hint: {
    position: 'absolute',
    bottom: 12,
    alignSelf: 'center',
    paddingHorizontal: 12,
    paddingVertical: 3,
    borderRadius: 14,
    backgroundColor: 'rgba(8,22,34,0.6)',
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  round: { width: 44, height: 44, borderRadius: 22, backgroundColor: colors.g1 },
  track: {
    flex: 1,
    height: 6,
    overflow: 'hidden',
    borderRadius: 3,
    backgroundColor: bgTone('#E5E7EB'),
  },
  zoomed: { height: 6, backgroundColor: colors.accent },
  reset: {
    flexDirection: 'row',
    gap: 6,
    paddingHorizontal: 14,
    borderRadius: 22,
    backgroundColor: colors.g1,
  },
} as const;
