import { Animated, Easing, PanResponder, type PanResponderGestureState } from 'react-native';

import { useNativeDriver } from '../../look/motion';
import { isClosingDrag, isPhotoDrag, turnOf, type Drag } from './drag';

interface PhotoRow {
  /** The visible photo. */
  index: number;
  count: number;
  /** The width of one photo. */
  width: number;
  rtl: boolean;
  /** With reduced motion, photos change without an animation. */
  reducedMotion: boolean;
  onTurn: (index: number) => void;
  /** Set if pulling a photo down closes the row. */
  onClose?: () => void;
}

const SETTLE_MS = 260;

/**
 * Moves a row of photos with the finger, and then to a whole photo. This needs no rendering: `translateX` and
 * `translateY` are the row's position. The row calls `update` after each render.
 */
export function photoMotion() {
  const newValue = () => new Animated.Value(0, { useNativeDriver });
  const translateX = newValue();
  const translateY = newValue();

  let row: PhotoRow | undefined;
  /** The position of the row, or the one that it is moving to. */
  let goal = 0;
  /** The position at which the drag began; null until the running animation has stopped. */
  let dragStart: number | null = null;
  /** The movement of the finger before it counted as a drag. */
  let firstMove: Drag = { dx: 0, dy: 0, vx: 0 };
  let dragged = false;

  const positionOf = ({ width, rtl }: PhotoRow, index: number) => (rtl ? 1 : -1) * index * width;

  function animate(value: Animated.Value, toValue: number, ms: number): void {
    const duration = row?.reducedMotion ? 0 : ms;
    const easing = Easing.out(Easing.cubic);
    Animated.timing(value, { toValue, duration, easing, useNativeDriver }).start();
  }

  /** Uses an animation even for 0 ms, because React doesn't learn about values from `setValue`. */
  function moveTo(to: PhotoRow, index: number, ms = SETTLE_MS): void {
    goal = positionOf(to, index);
    animate(translateX, goal, ms);
    animate(translateY, 0, ms);
  }

  const wholeDrag = ({ dx, dy, vx }: PanResponderGestureState): Drag => ({
    dx: firstMove.dx + dx,
    dy: firstMove.dy + dy,
    vx,
  });

  const { panHandlers } = PanResponder.create({
    onMoveShouldSetPanResponder(_event, drag) {
      if (!row || !isPhotoDrag(drag, row.onClose !== undefined)) return false;
      firstMove = { dx: drag.dx, dy: drag.dy, vx: 0 };
      return true;
    },
    onPanResponderGrant() {
      dragged = true;
      dragStart = null;
      translateX.stopAnimation((value) => (dragStart = value));
    },
    onPanResponderMove(_event, { dx, dy }) {
      if (!row || dragStart === null) return;
      const ends = [0, positionOf(row, row.count - 1)] as const;
      translateX.setValue(withResistance(dragStart + dx, Math.min(...ends), Math.max(...ends)));
      if (firstMove.dy > Math.abs(firstMove.dx)) translateY.setValue(Math.max(0, dy));
    },
    onPanResponderRelease(_event, state) {
      // Reset only after the click that a browser fires at the end of a drag.
      setTimeout(() => (dragged = false));
      if (!row) return;
      const drag = wholeDrag(state);
      if (row.onClose && isClosingDrag(drag)) return row.onClose();
      const next = row.index + turnOf(drag, row.rtl);
      const index = Math.max(0, Math.min(row.count - 1, next));
      // Starts the animation before React renders, so that there is no delay.
      moveTo(row, index);
      if (index !== row.index) row.onTurn(index);
    },
    onPanResponderTerminate() {
      dragged = false;
      if (row) moveTo(row, row.index);
    },
  });

  return {
    translateX,
    translateY,
    panHandlers,
    /** Whether the press that just ended was a drag. */
    wasDragged: () => dragged,
    /** Must be called after each render of the row. */
    update(next: PhotoRow): void {
      const previous = row;
      row = next;
      if (positionOf(next, next.index) === goal) return;
      const isNeighbour =
        previous?.width === next.width && Math.abs(previous.index - next.index) === 1;
      moveTo(next, next.index, isNeighbour ? SETTLE_MS : 0);
    },
  };
}

/** Slows the row down when it is dragged beyond its ends. */
function withResistance(value: number, min: number, max: number): number {
  const clamped = Math.min(max, Math.max(min, value));
  return clamped + (value - clamped) / 3;
}
