import { Animated, PixelRatio } from 'react-native';
import { createStore } from 'zustand/vanilla';

import { useNativeDriver } from '@/kit/look/motion';
import type { Point } from '@/lib/distance';

import { MAP_HEIGHT, MAX_ZOOM, MIN_ZOOM, pointOf, spotOf, WORLD_WIDTH, type Spot } from './view';

/** The last rendered map. Between renders it is only moved and scaled. */
export interface DrawnView {
  centre: Spot;
  zoom: number;
  /** The spot at the middle of the drawing before `transform` moves it. */
  anchor: Spot;
  /** In pixels. The height is always `MAP_HEIGHT`. */
  width: number;
}

/** The map is drawn this many pixels beyond its edges. It renders again once it has moved that far. */
export const DRAWN_MARGIN = 64;

const FIRST_ZOOM = 12;
const GLIDE_MS = 450;
const STEP_MS = 220;

/**
 * Moves the map with fingers and buttons. Finger positions are in pixels from the middle of the map. Small
 * moves change only `transform`, without a render; `store` changes when a new one is needed.
 */
export function mapMotion(start: Point) {
  const startSpot = spotOf(start);
  const store = createStore<DrawnView>(() => ({
    centre: startSpot,
    zoom: FIRST_ZOOM,
    anchor: startSpot,
    width: 320,
  }));
  const animatedValue = (value: number) => new Animated.Value(value, { useNativeDriver });
  const [shiftX, shiftY, scale] = [animatedValue(0), animatedValue(0), animatedValue(1)];

  let centre = startSpot;
  /** The zoom level, with a fraction while the map zooms. */
  let level = FIRST_ZOOM;
  /** The end position of the running animation. The next press of a button continues from there. */
  let goal = { centre, level };
  let frame = 0;
  let reducedMotion = false;

  /** Moves the drawing to the map's position. Call it after each render. */
  function alignDrawing(): void {
    const { zoom, anchor } = store.getState();
    const pixels = 2 ** zoom;
    // Rounds to whole pixels: otherwise, gaps would show between the tiles.
    shiftX.setValue(PixelRatio.roundToNearestPixel((anchor.x - centre.x) * pixels));
    shiftY.setValue(PixelRatio.roundToNearestPixel((anchor.y - centre.y) * pixels));
    scale.setValue(2 ** (level - zoom));
  }

  function moveTo(nextCentre: Spot, nextLevel: number): void {
    centre = nextCentre;
    level = nextLevel;
    const zoom = Math.round(level);
    const view = store.getState();
    if (zoom !== view.zoom) return store.setState({ centre, zoom, anchor: centre });
    if (distance(centre, view.centre) * 2 ** zoom >= DRAWN_MARGIN) store.setState({ centre });
    alignDrawing();
  }

  const stop = () => cancelAnimationFrame(frame);

  function animateTo(to: typeof goal, duration: number): void {
    stop();
    goal = { centre: onMap(to.centre), level: clamp(to.level, MIN_ZOOM, MAX_ZOOM) };
    const from = { centre, level };
    const startTime = Date.now();
    const step = () => {
      const time = reducedMotion ? 1 : Math.min(1, (Date.now() - startTime) / duration);
      const between = (a: number, b: number) => b + (a - b) * (1 - time) ** 3;
      moveTo(
        {
          x: between(from.centre.x, goal.centre.x),
          y: between(from.centre.y, goal.centre.y),
        },
        between(from.level, goal.level),
      );
      if (time < 1) frame = requestAnimationFrame(step);
      else store.setState({ centre });
    };
    step();
  }

  let touchStart = { fingers: 0, spread: 0, level, spot: centre };
  let trail: { centre: Spot; time: number }[] = [];

  function hold(fingers: readonly Spot[]): void {
    stop();
    const { middle, spread } = shapeOf(fingers);
    touchStart = { fingers: fingers.length, spread, level, spot: moveSpot(centre, middle, level) };
    trail = [];
  }

  /** Returns the place at which the map stops if it glides on at the fingers' speed. */
  function glideEnd(): Spot {
    const [from, to] = [trail[0], trail.at(-1)];
    const isZooming = level !== touchStart.level;
    if (!from || !to || isZooming) return centre;
    const duration = to.time - from.time;
    const hasStopped = Date.now() - to.time >= 60;
    if (!duration || hasStopped) return centre;
    // The 3 is the initial slope of the easing curve.
    const factor = GLIDE_MS / 3 / duration;
    return {
      x: centre.x + (to.centre.x - from.centre.x) * factor,
      y: centre.y + (to.centre.y - from.centre.y) * factor,
    };
  }

  return {
    store,
    /** Moves and scales the drawing, around the middle of the map. */
    transform: [{ scale }, { translateX: shiftX }, { translateY: shiftY }],
    alignDrawing,
    stop,
    resize: (width: number) => store.setState({ width }),
    setReducedMotion: (isReduced: boolean) => void (reducedMotion = isReduced),
    /** The place under a finger. */
    pointAt: (finger: Spot): Point => pointOf(moveSpot(centre, finger, level)),
    /** Call it when fingers touch the map. */
    hold,
    /** Call it when the fingers move: the map moves with them. */
    follow(fingers: readonly Spot[]): void {
      if (fingers.length !== touchStart.fingers) return hold(fingers);
      const { middle, spread } = shapeOf(fingers);
      const zoomChange = spread && touchStart.spread ? Math.log2(spread / touchStart.spread) : 0;
      const nextLevel = clamp(touchStart.level + zoomChange, MIN_ZOOM, MAX_ZOOM);
      moveTo(
        onMap(moveSpot(touchStart.spot, { x: -middle.x, y: -middle.y }, nextLevel)),
        nextLevel,
      );
      trail = [...trail.slice(-3), { centre, time: Date.now() }];
    },
    /** Call it when the fingers are lifted: the map glides on and stops at a whole zoom level. */
    release(): void {
      animateTo({ centre: glideEnd(), level: Math.round(level) }, GLIDE_MS);
    },
    zoomBy: (steps: number) => animateTo({ ...goal, level: goal.level + steps }, STEP_MS),
    /** Moves the map east and south. Each step is half the map's width or height. */
    panBy(east: number, south: number): void {
      const pixels = { x: (east * store.getState().width) / 2, y: (south * MAP_HEIGHT) / 2 };
      animateTo({ ...goal, centre: moveSpot(goal.centre, pixels, goal.level) }, STEP_MS);
    },
  };
}

export type MapMotion = ReturnType<typeof mapMotion>;

const clamp = (value: number, min: number, max: number) => Math.min(max, Math.max(min, value));

const onMap = ({ x, y }: Spot): Spot => ({
  x: clamp(x, 0, WORLD_WIDTH),
  y: clamp(y, 0, WORLD_WIDTH),
});

const distance = (a: Spot, b: Spot) => Math.hypot(a.x - b.x, a.y - b.y);

/** The spot this many pixels away at a zoom level. */
const moveSpot = (spot: Spot, pixels: Spot, level: number): Spot => ({
  x: spot.x + pixels.x / 2 ** level,
  y: spot.y + pixels.y / 2 ** level,
});

/** The middle of the first two fingers, and how far apart they are. */
function shapeOf([a, b = a]: readonly Spot[]): { middle: Spot; spread: number } {
  if (!a || !b) return { middle: { x: 0, y: 0 }, spread: 0 };
  return { middle: { x: (a.x + b.x) / 2, y: (a.y + b.y) / 2 }, spread: distance(a, b) };
}
