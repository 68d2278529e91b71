import {
  Animated,
  Easing,
  PanResponder,
  type GestureResponderEvent,
  type PanResponderGestureState,
} from 'react-native';

import { useNativeDriver } from '@/kit/look/motion';
import { acceptPress } from '@/kit/look/primitives';

import type { Direction } from './position';
import { meaningOf } from './touch';

export interface MotionProps {
  width: number;
  rtl: boolean;
  /** Whether the phone is set to reduced motion. */
  reducedMotion: boolean;
  onHold: (held: boolean) => void;
  onStep: (direction: Direction) => void;
  onSwipe: (direction: Direction) => void;
  onClose: () => void;
}

/** A finger that rests on the screen for this long hides the bars. */
const HOLD_MS = 260;

/** Animates the viewer without rendering it, and calls the functions of `MotionProps` for gestures. */
export function viewerMotion() {
  const value = (start: number) => new Animated.Value(start, { useNativeDriver });
  /** How far the viewer is pulled down. */
  const offsetY = value(0);
  const barOpacity = value(1);
  /** The horizontal position of another seller's story while it slides in. */
  const offsetX = value(0);
  const opacity = value(1);

  let latestProps: MotionProps | undefined;
  let startTime = 0;
  let holdTimer: ReturnType<typeof setTimeout> | undefined;

  const fadeBars = (toValue: number) =>
    Animated.timing(barOpacity, {
      toValue,
      duration: latestProps?.reducedMotion ? 0 : 160,
      useNativeDriver,
    }).start();

  function endHold(): void {
    clearTimeout(holdTimer);
    fadeBars(1);
    latestProps?.onHold(false);
  }

  const springBack = () =>
    Animated.spring(offsetY, { toValue: 0, bounciness: 6, useNativeDriver }).start();

  function release(event: GestureResponderEvent, touch: PanResponderGestureState): void {
    const { dx, dy, vy, x0 } = touch;
    endHold();
    if (!latestProps) return;
    const ms = performance.now() - startTime;
    const meaning = meaningOf({ dx, dy, vy, ms, x: x0 / latestProps.width }, latestProps.rtl);
    if (meaning === 'close') return slideAway(latestProps);
    springBack();
    if (!meaning) return;
    if ('swipe' in meaning) latestProps.onSwipe(meaning.swipe);
    else if (acceptPress(event, 'story', { repeats: true })) latestProps.onStep(meaning.step);
  }

  function slideAway({ reducedMotion, onClose }: MotionProps): void {
    const easing = Easing.out(Easing.quad);
    Animated.timing(offsetY, {
      toValue: 700,
      duration: reducedMotion ? 0 : 180,
      easing,
      useNativeDriver,
    }).start(onClose);
  }

  const { panHandlers } = PanResponder.create({
    onStartShouldSetPanResponder: () => true,
    onMoveShouldSetPanResponder: () => true,
    onPanResponderTerminationRequest: () => false,
    onPanResponderGrant() {
      startTime = performance.now();
      holdTimer = setTimeout(() => fadeBars(0), HOLD_MS);
      latestProps?.onHold(true);
    },
    onPanResponderMove(_event, { dx, dy }) {
      if (dy > 0 && dy > Math.abs(dx)) offsetY.setValue(dy);
    },
    onPanResponderRelease: release,
    onPanResponderTerminate() {
      endHold();
      springBack();
    },
  });

  return {
    offsetY,
    barOpacity,
    offsetX,
    opacity,
    touchHandlers: panHandlers,
    /** Passes on the latest props. To be called after each render. */
    update: (next: MotionProps) => void (latestProps = next),
    /** Slides another seller's story in from the side that the user moves to. */
    enter(direction: Direction): void {
      if (!latestProps || latestProps.reducedMotion) return;
      const isNext = direction > 0;
      const fromLeft = isNext === latestProps.rtl;
      offsetX.setValue(fromLeft ? -48 : 48);
      opacity.setValue(0.25);
      Animated.parallel([
        Animated.spring(offsetX, { toValue: 0, speed: 18, bounciness: 4, useNativeDriver }),
        Animated.timing(opacity, { toValue: 1, duration: 220, useNativeDriver }),
      ]).start();
    },
    stop: () => clearTimeout(holdTimer),
  };
}
