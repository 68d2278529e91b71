import { Animated, PanResponder } from 'react-native';

import { useNativeDriver } from '@/kit/look/motion';

/** How far a row has to go for its swipe to count. */
export const SWIPE = 88;
const AWAY = 500;
const AWAY_MS = 160;

interface SwipedRow {
  rtl: boolean;
  /** Rows change without moving. */
  still: boolean;
  /** Towards the end of the line, and back towards its beginning. */
  onForward: () => void;
  onBack: () => void;
}

/** Whether a moving finger means the row, and not the list. */
export const claimsRow = (dx: number, dy: number): boolean =>
  Math.abs(dx) > 14 && Math.abs(dx) > 1.6 * Math.abs(dy);

/** What a lifted finger asks for. */
export function swiped(dx: number, rtl: boolean): 'forward' | 'back' | null {
  if (Math.abs(dx) < SWIPE) return null;
  return dx > 0 === rtl ? 'back' : 'forward';
}

/** Moves one row under the finger; `show` tells what React has drawn. */
export function swipeMotion() {
  const offset = new Animated.Value(0, { useNativeDriver });
  let row: SwipedRow | undefined;
  let dragged = false;

  function settle(): void {
    if (row?.still) offset.setValue(0);
    else Animated.spring(offset, { toValue: 0, bounciness: 4, useNativeDriver }).start();
  }

  function leave(dx: number, then: () => void): void {
    const toValue = dx > 0 ? AWAY : -AWAY;
    Animated.timing(offset, { toValue, duration: AWAY_MS, useNativeDriver }).start(() => {
      then();
      offset.setValue(0);
    });
  }

  const { panHandlers } = PanResponder.create({
    onMoveShouldSetPanResponder: (_event, { dx, dy }) => claimsRow(dx, dy),
    onPanResponderTerminationRequest: () => false,
    onPanResponderGrant() {
      dragged = true;
    },
    onPanResponderMove: (_event, { dx }) => offset.setValue(dx),
    onPanResponderRelease(_event, { dx }) {
      // The browser still counts the end of a drag as a click.
      setTimeout(() => (dragged = false));
      if (!row) return;
      const wish = swiped(dx, row.rtl);
      if (wish === 'back' && !row.still) return leave(dx, row.onBack);
      settle();
      if (wish === 'forward') row.onForward();
      if (wish === 'back') row.onBack();
    },
    onPanResponderTerminate() {
      dragged = false;
      settle();
    },
  });

  return {
    offset,
    touches: panHandlers,
    /** Whether the press that just ended was a drag. */
    wasDragged: () => dragged,
    show: (next: SwipedRow) => void (row = next),
  };
}
