/*
 * Joins three parts that share one motion object: the gesture canvas, the move buttons, and the
 * tile loading that follows the last rendered view. Panning and zooming happen inside the motion
 * object, and this component renders again when its store changes. Drawing mode is held here,
 * while the corners belong to the parent, which gets a new array for each edit and passes it back
 * as a prop. A tap comes from the canvas as a geographic point and either adds a corner or opens a
 * pin.
 */
import ArrowDown from 'lucide-react-native/icons/arrow-down';
import ArrowLeft from 'lucide-react-native/icons/arrow-left';
import ArrowRight from 'lucide-react-native/icons/arrow-right';
import ArrowUp from 'lucide-react-native/icons/arrow-up';
import Minus from 'lucide-react-native/icons/minus';
import Plus from 'lucide-react-native/icons/plus';
import { useEffect, useState } from 'react';
import { useStore } from 'zustand';

import { Button } from '@/kit/controls/Button';
import { IconButton } from '@/kit/controls/IconButton';
import { openExternal } from '@/kit/frames/links';
import { useReducedMotion } from '@/kit/look/motion';
import { Box, Tap } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { bgTone, colors, radius } from '@/kit/look/theme';
import { ui } from '@/kit/look/ui';
import type { Point } from '@/lib/distance';
import { ltr } from '@/lib/ltr';

import { MAP_LICENCE } from '../guide/model';
import { MapCanvas } from './MapCanvas';
import type { MapMarker } from './model';
import { DRAWN_MARGIN, mapMotion, type MapMotion } from './motion';
import { useTiles } from './useTiles';
import { MAP_HEIGHT, markerAt, pointOf, tilesIn } from './view';

/**
 * Further taps in drawing mode do nothing once the area has this many corners, until one is undone
 * or all are cleared.
 */
const MAX_CORNERS = 60;

interface AreaMapProps {
  /** The centre of the map when it opens. */
  initial: Point;
  /**
   * Order matters: where pins overlap, a tap opens the earliest one in this list.
   */
  markers: readonly MapMarker[];
  /**
   * Corners in the order they were tapped; the border closes from the last back to the first.
   */
  polygon: readonly Point[];
  /**
   * Gets a new array each time, never the old one changed in place, so the parent can detect edits
   * by identity.
   */
  onPolygon: (polygon: readonly Point[]) => void;
  onSelect: (id: number) => void;
}

/** A street map with listings, on which the user can draw a search area. */
export function AreaMap({ initial, markers, polygon, onPolygon, onSelect }: AreaMapProps) {
  const motion = useMotion(initial);
  // Changes on a new width, a new whole zoom level, a shift of `DRAWN_MARGIN` pixels or the end of
  // an animation. Smaller moves go straight to the animated transform and cause no render here.
  const view = useStore(motion.store);
  const size = { width: view.width, height: MAP_HEIGHT };
  // The margin has to cover the distance the map may move before the store updates; with less,
  // empty strips would show at the edges during a drag.
  const { tiles, failed } = useTiles(tilesIn(view.centre, view.zoom, size, DRAWN_MARGIN));
  const [drawing, setDrawing] = useState(false);
  // Taken from the rendered centre, so the coordinates shown can trail a moving map by less than
  // the margin. They catch up when the animation ends.
  const { lat, lng } = pointOf(view.centre);

  function tap(point: Point) {
    // Drawing mode takes every tap, even one on a pin or beyond the corner limit, so no listing
    // opens by accident while drawing.
    if (drawing) {
      if (polygon.length < MAX_CORNERS) onPolygon([...polygon, point]);
      return;
    }
    const marker = markerAt(point, markers, view.zoom);
    if (marker) onSelect(marker.id);
  }

  return (
    <Box style={styles.column}>
      <Text size={12} color={colors.ink2}>
        المواضع تقريبية لحماية الخصوصية. اضغط علامة لفتح الإعلان.
      </Text>
      <MoveButtons motion={motion} />
      <Box>
        <MapCanvas
          label={drawing ? 'اضغط لإضافة نقطة إلى حدود البحث' : 'خريطة مواقع تقريبية'}
          motion={motion}
          view={view}
          tiles={tiles}
          markers={markers}
          polygon={polygon}
          onTap={tap}
        />
        {failed ? (
          <Box pointerEvents="none" style={styles.failure}>
            <Text accessibilityLiveRegion="polite" size={13} color={colors.red}>
              تعذر تحميل خلفية الخريطة. يمكنك العودة للقائمة أو المحاولة لاحقًا.
            </Text>
          </Box>
        ) : null}
      </Box>
      <Box style={styles.under}>
        <Tap accessibilityRole="link" onPress={() => openExternal(MAP_LICENCE)}>
          <Text userContent size={11} color={colors.ink2}>
            {ltr('© OpenStreetMap contributors')}
          </Text>
        </Tap>
        <Text userContent size={11} color={colors.ink2}>
          {ltr(`${lat.toFixed(3)}, ${lng.toFixed(3)}`)}
        </Text>
      </Box>
      <Button
        outline={!drawing}
        title={drawing ? 'إنهاء الرسم' : 'ارسم حدود البحث'}
        onPress={() => setDrawing(!drawing)}
      />
      <Box style={styles.row}>
        <Box style={styles.fill}>
          <Button
            outline
            title="تراجع عن نقطة"
            repeats
            disabled={!polygon.length}
            onPress={() => onPolygon(polygon.slice(0, -1))}
          />
        </Box>
        <Box style={styles.fill}>
          <Button outline title="مسح الحدود" onPress={() => onPolygon([])} />
        </Box>
      </Box>
      <Text size={12} color={colors.ink2}>
        أضف نقاطًا حول المنطقة بالترتيب، ثم احفظها. يمكن أيضًا استخدام النطاق الدائري من شاشة
        العقارات.
      </Text>
    </Box>
  );
}

function useMotion(initial: Point): MapMotion {
  // The initialiser runs once, so a later change of `initial`, such as when a price filter changes
  // the first pin, doesn't make the map jump.
  const [motion] = useState(() => mapMotion(initial));
  const reducedMotion = useReducedMotion();
  // The flag is read at each animation step, so a change also affects a glide that is already
  // running.
  useEffect(() => motion.setReducedMotion(reducedMotion), [motion, reducedMotion]);
  // Returns `stop` as the cleanup: it cancels the pending animation frame when the map unmounts.
  useEffect(() => motion.stop, [motion]);
  return motion;
}

/** For users who can't drag. Screen readers always tap the middle of the map: these buttons move it. */
function MoveButtons({ motion: { zoomBy, panBy } }: { motion: MapMotion }) {
  // Zoom steps are whole levels and pan steps are half the view: at a width of 320, `panBy(1, 0)`
  // moves 160 pixels east. Vertical values grow southwards, so up is -1.
  const buttons = [
    { of: Plus, label: 'تكبير الخريطة', move: () => zoomBy(1) },
    { of: Minus, label: 'تصغير الخريطة', move: () => zoomBy(-1) },
    { of: ArrowLeft, label: 'تحريك الخريطة غربًا', move: () => panBy(-1, 0) },
    { of: ArrowRight, label: 'تحريك الخريطة شرقًا', move: () => panBy(1, 0) },
    { of: ArrowUp, label: 'تحريك الخريطة شمالًا', move: () => panBy(0, -1) },
    { of: ArrowDown, label: 'تحريك الخريطة جنوبًا', move: () => panBy(0, 1) },
  ];
  return (
    <Box style={styles.moves}>
      {buttons.map(({ of, label, move }) => (
        <IconButton
          key={label}
          of={of}
          label={label}
          size={20}
          onPress={move}
          style={styles.move}
        />
      ))}
    </Box>
  );
}

/**
 * The negative margin of `under` takes 8 from the column's gap of 12, which leaves 4 above and
 * below the attribution line.
 */
const styles = {
  column: { gap: 12 },
  row: { flexDirection: 'row', gap: 10 },
  fill: { flex: 1 },
  // Lies over the map instead of pushing the buttons down.
  failure: {
    position: 'absolute',
    bottom: 8,
    start: 8,
    end: 8,
    padding: 8,
    borderRadius: radius.md,
    backgroundColor: colors.card,
  },
  under: { ...ui.between, marginVertical: -8 },
  // West stays on the left in every language.
  moves: { direction: 'ltr', flexDirection: 'row', gap: 8 },
  move: {
    flex: 1,
    borderWidth: 1,
    borderColor: bgTone('#DDE5EA'),
    borderRadius: radius.md,
    backgroundColor: colors.card,
  },
} as const;
