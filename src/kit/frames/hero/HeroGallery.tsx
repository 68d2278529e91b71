/*
 * Shows a listing's photos in a pager with a dark gradient, dots and a counter on top, or a plain
 * coloured area if there are none. `HeroGallery` holds the current index and hands it to both the
 * pager and the full-screen viewer, so a turn in one also moves the other. The viewer is mounted
 * once all photos are loaded, or earlier if a press opens it.
 */
import ImageIcon from 'lucide-react-native/icons/image';
import { useState, type ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { gradient } from '../../look/gradient';
import { Icon } from '../../look/Icon';
import { Box } from '../../look/primitives';
import { Text } from '../../look/Text';
import { colors } from '../../look/theme';
import { ui } from '../../look/ui';
import { TOP_BAR } from './FloatingBar';
import { SHEET_OVERLAP } from './HeroPage';
import { PhotoPager } from './PhotoPager';
import { PhotoViewer } from './PhotoViewer';

interface HeroGalleryProps {
  photos: readonly string[];
  /** False while more photos may still load. The counter is hidden then. */
  allLoaded: boolean;
  /** The listing's title. */
  title: string;
  height: number;
  /** The text if there are no photos. */
  emptyText?: string;
  /** Drawn on top of the photo. */
  children?: ReactNode;
}

/** The photos at the top of a listing. A press shows them full screen. */
export function HeroGallery({
  photos,
  allLoaded,
  title,
  height,
  emptyText = 'لا توجد صور',
  children,
}: HeroGalleryProps) {
  // The window's width serves for the first render, until `onLayout` reports the real one.
  const [width, setWidth] = useState(useWindowDimensions().width);
  const { top } = useSafeAreaInsets();
  const [chosenIndex, setIndex] = useState(0);
  const [open, setOpen] = useState(false);
  const count = photos.length;
  // Keeps the index valid if the list gets shorter: with 4 chosen and 3 photos left it becomes 2.
  // An empty list gives 0, not -1.
  const index = Math.max(0, Math.min(chosenIndex, count - 1));
  // Has to stay below the hooks: photos may arrive later, and React needs the same hooks in each
  // render.
  if (!count) {
    return (
      <NoPhotos height={height} text={emptyText}>
        {children}
      </NoPhotos>
    );
  }

  const pagerProps = { photos, index, onTurn: setIndex };
  // The upper shade ends 30 points below the bar, as a percentage of the height. With `top` 34 and
  // a height of 400 that is 120 / 400, so 30%. The limit of 45 keeps this stop above the one at
  // 70% in a low picture.
  const fadeEnd = Math.min(45, Math.round(((top + TOP_BAR + 30) / height) * 100));
  const scrim = gradient(
    `linear-gradient(rgba(8,22,34,.6), rgba(8,22,34,0) ${fadeEnd}%, rgba(8,22,34,0) 70%, rgba(8,22,34,.45))`,
  );
  // The overlay takes no touches, so a press on the dots, the counter or `children` still reaches
  // the pager.
  return (
    <View style={styles.ground}>
      <View
        style={[ui.column, styles.hero, { height }]}
        // In a browser, a page has the width 0 while another page is in front.
        onLayout={({ nativeEvent: { layout } }) => layout.width && setWidth(layout.width)}
      >
        <PhotoPager
          {...pagerProps}
          width={width}
          height={height}
          fit="cover"
          onPress={() => setOpen(true)}
        />
        <View pointerEvents="none" style={[StyleSheet.absoluteFill, scrim]}>
          {count > 1 ? <Dots count={count} index={index} /> : null}
          {allLoaded ? <Counter count={count} index={index} /> : null}
          {children}
        </View>
      </View>
      {allLoaded || open ? (
        <PhotoViewer {...pagerProps} visible={open} title={title} onClose={() => setOpen(false)} />
      ) : null}
    </View>
  );
}

/**
 * Limits the row's width: nine dots of 6, the current one of 18 and nine gaps of 5 make 117
 * points.
 */
const MAX_DOTS = 10;

function Dots({ count, index }: { count: number; index: number }) {
  return (
    <View style={styles.dots}>
      {Array.from({ length: Math.min(count, MAX_DOTS) }, (_, dot) => (
        <View key={dot} style={dot === index ? styles.currentDot : styles.dot} />
      ))}
    </View>
  );
}

/**
 * `index` starts at 0, so the third of 8 photos reads "3 / 8". A single photo has a counter too,
 * but no dots.
 */
function Counter({ count, index }: { count: number; index: number }) {
  return (
    <View style={styles.counter}>
      <Icon of={ImageIcon} size={14} color="#fff" />
      <Text natural userContent size={12} weight="bold" color="#fff" leftToRight>
        {`${index + 1} / ${count}`}
      </Text>
    </View>
  );
}

interface NoPhotosProps {
  height: number;
  text: string;
  children: ReactNode;
}

/**
 * The padding leaves out the bar at the top and the overlap at the bottom, so the content is
 * centred in the part between them. Here `children` follow the text in the column and can take
 * touches, unlike over a photo.
 */
function NoPhotos({ height, text, children }: NoPhotosProps) {
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.none, { height, paddingTop: top + TOP_BAR }]}>
      <Box style={styles.circle}>
        <Icon of={ImageIcon} size={28} color="#fff" />
      </Box>
      <Text weight="medium" color="#fff">
        {text}
      </Text>
      {children}
    </View>
  );
}

/**
 * Lifts the dots and the counter above the strip of `SHEET_OVERLAP` at the bottom of the picture.
 */
const aboveSheet = SHEET_OVERLAP + 12;

const styles = {
  ground: { backgroundColor: '#0B2036' },
  hero: { overflow: 'hidden' },
  dots: {
    position: 'absolute',
    bottom: aboveSheet + 4,
    start: 0,
    end: 0,
    flexDirection: 'row',
    justifyContent: 'center',
    gap: 5,
  },
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: 'rgba(255,255,255,0.55)' },
  currentDot: { width: 18, height: 6, borderRadius: 3, backgroundColor: '#fff' },
  counter: {
    position: 'absolute',
    bottom: aboveSheet,
    end: 12,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 5,
    height: 26,
    paddingHorizontal: 9,
    borderRadius: 13,
    backgroundColor: 'rgba(8,22,34,0.6)',
  },
  none: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: 10,
    paddingBottom: SHEET_OVERLAP,
    backgroundColor: colors.primary,
  },
  circle: {
    width: 64,
    height: 64,
    borderRadius: 32,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(255,255,255,0.14)',
  },
} as const;
