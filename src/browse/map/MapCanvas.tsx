import { useLayoutEffect, useRef } from 'react';
import { Animated, PixelRatio, StyleSheet, View, type GestureResponderEvent } from 'react-native';
import { Circle, Path, Svg } from 'react-native-svg';

import { bgTone, isDark, lightColors, radius } from '@/kit/look/theme';
import type { Point } from '@/lib/distance';
import { translate } from '@/locale/translate';
import { ImageView } from '@/platform/image';

import type { MapMarker } from './model';
import { DRAWN_MARGIN, type DrawnView, type MapMotion } from './motion';
import type { LoadedTile } from './useTiles';
import { MAP_HEIGHT, offset, spotOf, WORLD_WIDTH, type Spot } from './view';

interface MapCanvasProps {
  /** In Arabic, for screen readers. */
  label: string;
  motion: MapMotion;
  view: DrawnView;
  tiles: readonly LoadedTile[];
  markers: readonly MapMarker[];
  polygon: readonly Point[];
  /** Called when the user taps the map. */
  onTap: (point: Point) => void;
}

/** The map's tiles, pins and search area. It isn't scaled like other views, nor mirrored in Arabic. */
export function MapCanvas({ label, motion, view, tiles, markers, polygon, onTap }: MapCanvasProps) {
  const touchHandlers = useTouchHandlers(motion, view, onTap);
  // The drawing and its position have to change in the same frame.
  useLayoutEffect(() => motion.alignDrawing(), [motion, view]);

  return (
    <View
      {...touchHandlers}
      accessible
      accessibilityRole="image"
      accessibilityLabel={translate(label)}
      onLayout={({ nativeEvent }) => motion.resize(nativeEvent.layout.width)}
      style={styles.map}
    >
      <Animated.View
        pointerEvents="none"
        style={[StyleSheet.absoluteFill, { transform: motion.transform }]}
      >
        <View style={[StyleSheet.absoluteFill, styles.softened]}>
          {tiles.map((tile) => (
            <TileImage key={tile.key} tile={tile} view={view} />
          ))}
        </View>
        <Shapes view={view} markers={markers} polygon={polygon} />
      </Animated.View>
    </View>
  );
}

function TileImage({ tile: { zoom, x, y, uri }, view }: { tile: LoadedTile; view: DrawnView }) {
  const corner = { x: (x * WORLD_WIDTH) / 2 ** zoom, y: (y * WORLD_WIDTH) / 2 ** zoom };
  const length = WORLD_WIDTH * 2 ** (view.zoom - zoom);
  const cornerOffset = offset(corner, view.anchor, view.zoom);
  return (
    <ImageView
      source={uri}
      style={{
        ...styles.tile,
        width: length,
        height: length,
        transform: [
          { translateX: PixelRatio.roundToNearestPixel(cornerOffset.x + view.width / 2) },
          { translateY: PixelRatio.roundToNearestPixel(cornerOffset.y + MAP_HEIGHT / 2) },
        ],
      }}
    />
  );
}

/** The pins and the search area. They are drawn beyond the map's edges, too, to be there when the map moves. */
function Shapes({
  view,
  markers,
  polygon,
}: {
  view: DrawnView;
  markers: readonly MapMarker[];
  polygon: readonly Point[];
}) {
  const { centre, anchor, zoom } = view;
  const width = view.width + 2 * DRAWN_MARGIN;
  const height = MAP_HEIGHT + 2 * DRAWN_MARGIN;
  const positionOf = (point: Point): Spot => {
    const { x, y } = offset(spotOf(point), centre, zoom);
    return { x: x + width / 2, y: y + height / 2 };
  };
  const corners = polygon.map(positionOf);
  const centreOffset = offset(centre, anchor, zoom);
  return (
    // A browser ignores `transform` in the style of `Svg`, so this `View` moves it.
    <View
      style={[
        styles.shapes,
        {
          transform: [
            { translateX: centreOffset.x - DRAWN_MARGIN },
            { translateY: centreOffset.y - DRAWN_MARGIN },
          ],
        },
      ]}
    >
      <Svg width={width} height={height}>
        {corners.length > 1 ? (
          <Path
            d={`M${corners.map(({ x, y }) => `${x} ${y}`).join('L')}Z`}
            fill="#26A69A33"
            stroke="#087F75"
            strokeWidth={2}
          />
        ) : null}
        {markers.map((marker) => {
          const { x, y } = positionOf(marker);
          return (
            <Circle
              key={marker.id}
              cx={x}
              cy={y}
              r={10}
              fill={lightColors.navy}
              stroke="#fff"
              strokeWidth={2}
            />
          );
        })}
        {corners.map(({ x, y }, index) => (
          <Circle key={index} cx={x} cy={y} r={4} fill="#087F75" />
        ))}
      </Svg>
    </View>
  );
}

/** A finger that moves fewer pixels than this is a tap. */
const MAX_TAP_MOVE = 8;

/**
 * Handles touches and the mouse. The map keeps each touch, so that the page doesn't scroll. Its children
 * receive none, so that all positions are relative to the map.
 */
function useTouchHandlers(motion: MapMotion, view: DrawnView, onTap: (point: Point) => void) {
  /** `corner` is the map's position on the page; `start` is where a finger touched it, null once it moves. */
  const touch = useRef<{ corner: Spot; start: Spot | null }>({
    corner: { x: 0, y: 0 },
    start: null,
  });

  const fingersOf = ({ nativeEvent }: GestureResponderEvent): Spot[] =>
    nativeEvent.touches.map(({ pageX, pageY }) => ({
      x: pageX - touch.current.corner.x - view.width / 2,
      y: pageY - touch.current.corner.y - MAP_HEIGHT / 2,
    }));

  return {
    onStartShouldSetResponder: () => true,
    onResponderTerminationRequest: () => false,
    onResponderGrant(event: GestureResponderEvent) {
      const { pageX, pageY, locationX, locationY } = event.nativeEvent;
      touch.current.corner = { x: pageX - locationX, y: pageY - locationY };
      const fingers = fingersOf(event);
      touch.current.start = fingers[0] ?? null;
      motion.hold(fingers);
      return true; // Keeps the list around the map from scrolling.
    },
    onResponderMove(event: GestureResponderEvent) {
      const fingers = fingersOf(event);
      const { start } = touch.current;
      const [first, second] = fingers;
      const isStill =
        start && first && Math.hypot(first.x - start.x, first.y - start.y) < MAX_TAP_MOVE;
      if (isStill && !second) return;
      touch.current.start = null;
      motion.follow(fingers);
    },
    onResponderRelease() {
      const { start } = touch.current;
      if (start) onTap(motion.pointAt(start));
      motion.release();
    },
    onResponderTerminate: () => motion.release(),
  };
}

const styles = {
  map: {
    direction: 'ltr',
    height: MAP_HEIGHT,
    overflow: 'hidden',
    borderRadius: radius.surface,
    backgroundColor: bgTone('#EAF1F5'),
    userSelect: 'none',
    // Stops browsers from scrolling the page under the finger.
    touchAction: 'none',
  },
  softened: { opacity: isDark ? 0.75 : 1 },
  tile: { position: 'absolute', left: 0, top: 0 },
  shapes: { position: 'absolute', left: 0, top: 0 },
} as const;
