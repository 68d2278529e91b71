import { Animated, Easing, PanResponder, type PanResponderGestureState } from 'react-native';

import { useNativeDriver } from '../../look/motion';
import { claims, closes, turnOf, type Drag } from './drag';

interface PhotoRow {
  /** The photo in sight. */
  index: number;
  count: number;
  /** Of one photo; they stand side by side. */
  width: number;
  rtl: boolean;
  /** Photos change without moving. */
  still: boolean;
  onTurn: (index: number) => void;
  /** For a row that can be pulled down to close it. */
  onClose?: () => void;
}

const SETTLE_MS = 260;

/**
 * Moves a row of photos under the finger and settles it on one. The moves go past React: `across`
 * and `down` belong to the row, and `show` tells what React has drawn.
 */
export function photoMotion() {
  const driven = () => new Animated.Value(0, { useNativeDriver });
  const across = driven();
  const down = driven();

  let row: PhotoRow | undefined;
  /** Where the row rests, or is about to. */
  let goal = 0;
  /** Where it was when the finger took it; unknown for the moment that it takes to stop. */
  let held: number | null = null;
  /** What the finger had moved before it counted as a drag. */
  let before: Drag = { dx: 0, dy: 0, vx: 0 };
  let dragged = false;

  const restOf = ({ width, rtl }: PhotoRow, index: number) => (rtl ? 1 : -1) * index * width;

  function settle(value: Animated.Value, toValue: number, ms: number): void {
    const duration = row?.still ? 0 : ms;
    const easing = Easing.out(Easing.cubic);
    Animated.timing(value, { toValue, duration, easing, useNativeDriver }).start();
  }

  /** Always a movement, if one of 0 ms: React hears of its end, and of no value that is only set. */
  function travel(to: PhotoRow, index: number, ms = SETTLE_MS): void {
    goal = restOf(to, index);
    settle(across, goal, ms);
    settle(down, 0, ms);
  }

  const whole = ({ dx, dy, vx }: PanResponderGestureState): Drag => ({
    dx: before.dx + dx,
    dy: before.dy + dy,
    vx,
  });

  const { panHandlers } = PanResponder.create({
    onMoveShouldSetPanResponder(_event, drag) {
      if (!row || !claims(drag, row.onClose !== undefined)) return false;
      before = { dx: drag.dx, dy: drag.dy, vx: 0 };
      return true;
    },
    onPanResponderGrant() {
      dragged = true;
      held = null;
      across.stopAnimation((value) => (held = value));
    },
    onPanResponderMove(_event, { dx, dy }) {
      if (!row || held === null) return;
      const ends = [0, restOf(row, row.count - 1)] as const;
      across.setValue(withResistance(held + dx, Math.min(...ends), Math.max(...ends)));
      if (before.dy > Math.abs(before.dx)) down.setValue(Math.max(0, dy));
    },
    onPanResponderRelease(_event, state) {
      // The browser still counts the end of a drag as a click.
      setTimeout(() => (dragged = false));
      if (!row) return;
      const drag = whole(state);
      if (row.onClose && closes(drag)) return row.onClose();
      const next = row.index + turnOf(drag, row.rtl);
      const index = Math.max(0, Math.min(row.count - 1, next));
      // Before React has heard of it: the row never waits.
      travel(row, index);
      if (index !== row.index) row.onTurn(index);
    },
    onPanResponderTerminate() {
      dragged = false;
      if (row) travel(row, row.index);
    },
  });

  return {
    across,
    down,
    touches: panHandlers,
    /** Whether the press that just ended was a drag. */
    wasDragged: () => dragged,
    /** Due whenever a row has been drawn. */
    show(next: PhotoRow): void {
      const last = row;
      row = next;
      if (restOf(next, next.index) === goal) return;
      const beside = last?.width === next.width && Math.abs(last.index - next.index) === 1;
      travel(next, next.index, beside ? SETTLE_MS : 0);
    },
  };
}

/** Beyond its ends a row follows the finger reluctantly. */
function withResistance(value: number, least: number, most: number): number {
  const inside = Math.min(most, Math.max(least, value));
  return inside + (value - inside) / 3;
}
