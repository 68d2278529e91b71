import { Animated, PanResponder } from 'react-native';

import { useNativeDriver } from '@/kit/look/motion';

/** Distance that a row must be dragged for its action. */
export const SWIPE_DISTANCE = 88;
const AWAY_DISTANCE = 500;
const AWAY_MS = 160;

interface SwipedRow {
  rtl: boolean;
  reducedMotion: boolean;
  /** Called after a swipe in reading direction. */
  onSwipeForward: () => void;
  /** Called after a swipe against the reading direction. */
  onSwipeBack: () => void;
}

/** Whether the finger swipes the row rather than scrolling the list. */
export const isSwipe = (dx: number, dy: number): boolean =>
  Math.abs(dx) > 14 && Math.abs(dx) > 1.6 * Math.abs(dy);

/** The action of a finished drag; null if it was too short. */
export function swipeDirection(dx: number, rtl: boolean): 'forward' | 'back' | null {
  if (Math.abs(dx) < SWIPE_DISTANCE) return null;
  return dx > 0 === rtl ? 'back' : 'forward';
}

/** Moves one row with the finger. Call `update` with the newest props after each render. */
export function swipeMotion() {
  const offset = new Animated.Value(0, { useNativeDriver });
  let row: SwipedRow | undefined;
  let dragged = false;

  function returnToPlace(): void {
    if (row?.reducedMotion) offset.setValue(0);
    else Animated.spring(offset, { toValue: 0, bounciness: 4, useNativeDriver }).start();
  }

  function slideAway(dx: number, onEnd: () => void): void {
    const toValue = dx > 0 ? AWAY_DISTANCE : -AWAY_DISTANCE;
    Animated.timing(offset, { toValue, duration: AWAY_MS, useNativeDriver }).start(() => {
      onEnd();
      offset.setValue(0);
    });
  }

  const { panHandlers } = PanResponder.create({
    onMoveShouldSetPanResponder: (_event, { dx, dy }) => isSwipe(dx, dy),
    onPanResponderTerminationRequest: () => false,
    onPanResponderGrant() {
      dragged = true;
    },
    onPanResponderMove: (_event, { dx }) => offset.setValue(dx),
    onPanResponderRelease(_event, { dx }) {
      // The browser still sends a click after a drag.
      setTimeout(() => (dragged = false));
      if (!row) return;
      const direction = swipeDirection(dx, row.rtl);
      if (direction === 'back' && !row.reducedMotion) return slideAway(dx, row.onSwipeBack);
      returnToPlace();
      if (direction === 'forward') row.onSwipeForward();
      if (direction === 'back') row.onSwipeBack();
    },
    onPanResponderTerminate() {
      dragged = false;
      returnToPlace();
    },
  });

  return {
    offset,
    panHandlers,
    /** Whether the press that just ended was a drag. */
    wasDragged: () => dragged,
    update: (next: SwipedRow) => void (row = next),
  };
}
