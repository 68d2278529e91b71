/*
 * Shows the photos in a modal, with a pager on a stage, arrows and a header over it, and a strip
 * of thumbnails. The caller owns the current index: swipes, arrows and thumbnails all report
 * through `onTurn`, and the new index comes back as a prop that moves both the pager and the
 * strip. The stage's measured size sets the size of a photo, and the length of strip that can be
 * seen follows from it. In landscape the strip stands beside the stage instead of below it.
 */
import { useNavigation } from 'expo-router';
import ChevronLeft from 'lucide-react-native/icons/chevron-left';
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import X from 'lucide-react-native/icons/x';
import { useEffect, useRef, useState } from 'react';
import { Pressable, ScrollView, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { thumb } from '@/core/media';
import { translate } from '@/locale/translate';
import { layoutDirection } from '@/platform/direction';

import { RetryImage } from '../../content/RetryImage';
import { gradient } from '../../look/gradient';
import { Icon, type Glyph } from '../../look/Icon';
import { Text } from '../../look/Text';
import { PageModal } from '../PageModal';
import { ScreenStatusBar } from '../ScreenStatusBar';
import { useSidePadding } from '../useSidePadding';
import { PhotoPager } from './PhotoPager';

interface PhotoViewerProps {
  photos: readonly string[];
  /**
   * Counts from 0; the header shows it plus one.
   */
  index: number;
  onTurn: (index: number) => void;
  /**
   * Has no effect while `photos` is empty: the modal then stays closed.
   */
  visible: boolean;
  onClose: () => void;
  /** The listing's title. */
  title?: string;
}

/** Shows photos full screen. The user swipes between them, and closes the viewer by pulling a photo down. */
export function PhotoViewer({ visible, ...rest }: PhotoViewerProps) {
  return (
    <PageModal
      transparent
      visible={visible && rest.photos.length > 0}
      animationType="fade"
      statusBarTranslucent
      navigationBarTranslucent
      onRequestClose={rest.onClose}
    >
      <Photos {...rest} />
    </PageModal>
  );
}

/**
 * The contents of the modal. The hooks are here and not in `PhotoViewer`, so the measured size and
 * the rotation setting last as long as these contents are mounted.
 */
function Photos({ photos, index, onTurn, onClose, title }: Omit<PhotoViewerProps, 'visible'>) {
  const { top, bottom } = useSafeAreaInsets();
  const window = useWindowDimensions();
  // The height is 0 until the first `onLayout`, so the photos take up no room before the stage is
  // measured. Later layouts, such as after a rotation, replace both numbers.
  const [{ width, height }, setStage] = useState({ width: window.width, height: 0 });
  // In landscape the thumbnails are beside the photo: below it they would take most of its height.
  const isLandscape = window.width > window.height;
  useAllowRotation();
  const count = photos.length;
  const rtl = layoutDirection.isRtl();
  // The next photo is on the left in a right-to-left layout, so the icons swap. The buttons need
  // no such case, because `start` and `end` already follow the direction.
  const [previousIcon, nextIcon] = rtl ? [ChevronRight, ChevronLeft] : [ChevronLeft, ChevronRight];

  // The arrows and the header come after the pager, so they lie above its full-size press area and
  // receive their own presses. `box-none` lets touches on the empty parts of the header through to
  // the photo. In landscape the strip takes 56 + 2 * 12 = 80 points of the width and the stage
  // gets the rest.
  return (
    <View style={[styles.layer, isLandscape && styles.row, useSidePadding()]}>
      <ScreenStatusBar style="light" />
      <View style={styles.stage} onLayout={(event) => setStage(event.nativeEvent.layout)}>
        <PhotoPager
          photos={photos}
          index={index}
          onTurn={onTurn}
          width={width}
          height={height}
          fit="contain"
          onClose={onClose}
        />
        {index < count - 1 ? (
          <DiscButton
            of={nextIcon}
            label="الصورة التالية"
            onPress={() => onTurn(index + 1)}
            style={[styles.beside, { end: 10 }]}
          />
        ) : null}
        {index > 0 ? (
          <DiscButton
            of={previousIcon}
            label="الصورة السابقة"
            onPress={() => onTurn(index - 1)}
            style={[styles.beside, { start: 10 }]}
          />
        ) : null}
        <View pointerEvents="box-none" style={[styles.header, { paddingTop: top + 8 }]}>
          <DiscButton of={X} label="إغلاق" onPress={onClose} />
          <Text natural userContent size={15} weight="bold" color="#fff" leftToRight>
            {`${index + 1} / ${count}`}
          </Text>
          {title ? (
            <Text userContent numberOfLines={1} color="rgba(255,255,255,0.8)" style={styles.title}>
              {title}
            </Text>
          ) : null}
        </View>
      </View>
      {count > 1 ? (
        <View
          style={[
            styles.strip,
            { marginBottom: bottom + BELOW_STRIP },
            isLandscape && { marginTop: top + ABOVE_STRIP, width: THUMB_SIZE },
          ]}
        >
          <Thumbnails
            photos={photos}
            index={index}
            onTurn={onTurn}
            horizontal={!isLandscape}
            visibleLength={
              isLandscape
                ? height - top - ABOVE_STRIP - bottom - BELOW_STRIP
                : width - 2 * SIDE_MARGIN
            }
          />
        </View>
      ) : null}
    </View>
  );
}

/** Lets the page rotate with the phone while the viewer is open. Other pages are always upright. */
function useAllowRotation() {
  const navigation = useNavigation();
  useEffect(() => {
    navigation.setOptions({ orientation: 'default' });
    // Without this cleanup the page behind would keep rotating after the viewer's contents
    // unmount.
    return () => navigation.setOptions({ orientation: 'portrait_up' });
  }, [navigation]);
}

/**
 * Also subtracted twice from the stage's width to get the visible length of a horizontal strip.
 */
const SIDE_MARGIN = 12;
/** The margins of the strip of thumbnails. */
const ABOVE_STRIP = 8;
/**
 * Added to the bottom safe area inset.
 */
const BELOW_STRIP = 12;
const THUMB_SIZE = 56;
const THUMB_GAP = 6;
/**
 * The distance between the starts of two neighbouring thumbnails, 62 points. The scroll position
 * relies on it, so the styles must use the same size and gap.
 */
const THUMB_STEP = THUMB_SIZE + THUMB_GAP;
/** Leaves about two thumbnails visible before the current one. */
const BEFORE_CURRENT = 120;

interface ThumbnailsProps extends Pick<PhotoViewerProps, 'photos' | 'index' | 'onTurn'> {
  /**
   * True in portrait, where the strip is a row; false in landscape, where it is a column.
   */
  horizontal: boolean;
  /** The visible length of the strip. */
  visibleLength: number;
}

/**
 * Scrolls itself to the current thumbnail whichever control changed the index.
 */
function Thumbnails({ photos, index, onTurn, horizontal, visibleLength }: ThumbnailsProps) {
  const strip = useRef<ScrollView>(null);
  // There is no gap after the last thumbnail: 10 photos take 10 * 62 - 6 = 614 points.
  const contentLength = photos.length * THUMB_STEP - THUMB_GAP;
  // With 614 points of content and 366 visible, the strip can scroll by 248. It is 0 if all
  // thumbnails fit.
  const maxScroll = Math.max(0, contentLength - visibleLength);
  // With a maximum of 248, index 1 gives 62 - 120 and stays at 0, index 5 gives 310 - 120 = 190,
  // and index 9 gives 438 and stops at 248. `maxScroll` is a dependency because it changes when
  // the stage is measured or the phone rotates, and the old position would no longer fit.
  useEffect(() => {
    const fromStart = Math.min(maxScroll, Math.max(0, index * THUMB_STEP - BEFORE_CURRENT));
    strip.current?.scrollTo({
      ...(horizontal ? { x: layoutDirection.scrollX(fromStart, maxScroll) } : { y: fromStart }),
      animated: true,
    });
  }, [horizontal, index, maxScroll]);

  // The keys are positions, so a photo that occurs twice in the list causes no clash. The 320
  // pixel pictures are the ones that the pager uses as placeholders for all photos but the first.
  return (
    <ScrollView
      ref={strip}
      horizontal={horizontal}
      showsHorizontalScrollIndicator={false}
      showsVerticalScrollIndicator={false}
      contentContainerStyle={styles.thumbs}
    >
      {photos.map((photo, position) => (
        <Pressable
          key={position}
          accessibilityRole="imagebutton"
          accessibilityLabel={`${translate('صورة')} ${position + 1}`}
          aria-selected={position === index}
          onPress={() => onTurn(position)}
          style={position === index ? styles.currentThumb : styles.thumb}
        >
          <RetryImage
            source={thumb(photo, 320)}
            contentFit="cover"
            accessible={false}
            style={styles.picture}
          />
        </Pressable>
      ))}
    </ScrollView>
  );
}

function DiscButton({
  of,
  label,
  onPress,
  style,
}: {
  of: Glyph;
  /**
   * The Arabic text before translation; the button translates it itself.
   */
  label: string;
  onPress: () => void;
  style?: React.ComponentProps<typeof View>['style'];
}) {
  // The caller's style comes last, so it can place the disc. `hitSlop` widens the touch area from
  // 44 to 64 points.
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={translate(label)}
      hitSlop={10}
      onPress={onPress}
      style={({ pressed }) => [styles.disc, pressed && styles.pressedDisc, style]}
    >
      <Icon of={of} size={24} color="#fff" />
    </Pressable>
  );
}

/**
 * Both thumbnail styles share this border width, so a thumbnail keeps its size when it becomes the
 * current one and only the colour and opacity change.
 */
const thumbnail = {
  width: THUMB_SIZE,
  height: THUMB_SIZE,
  borderRadius: 10,
  borderWidth: 2,
  overflow: 'hidden',
} as const;

/**
 * In `beside`, the margin of -22 is half the disc's height of 44, which centres the arrow on the
 * 50% line.
 */
const styles = {
  layer: { flex: 1, backgroundColor: '#000' },
  row: { flexDirection: 'row' },
  stage: { flex: 1 },
  beside: { position: 'absolute', top: '50%', marginTop: -22 },
  header: {
    position: 'absolute',
    top: 0,
    start: 0,
    end: 0,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingHorizontal: SIDE_MARGIN,
    paddingBottom: 16,
    // In landscape the header is over the photo, and needs a dark background.
    ...gradient('linear-gradient(rgba(0,0,0,0.7), rgba(0,0,0,0))'),
  },
  title: { flex: 1 },
  strip: { marginTop: ABOVE_STRIP, marginHorizontal: SIDE_MARGIN },
  thumbs: { gap: THUMB_GAP },
  thumb: { ...thumbnail, borderColor: 'transparent', opacity: 0.55 },
  currentThumb: { ...thumbnail, borderColor: '#fff' },
  picture: { flex: 1 },
  disc: {
    width: 44,
    height: 44,
    borderRadius: 22,
    alignItems: 'center',
    justifyContent: 'center',
    // Visible on black and on pale photos.
    backgroundColor: 'rgba(118,130,142,0.6)',
  },
  pressedDisc: { backgroundColor: 'rgba(170,180,190,0.75)' },
} as const;
