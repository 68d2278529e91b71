import { PanResponder, type GestureResponderEvent } from 'react-native';

import type { StoryCrop } from '@/core/wire/story';

import { clampCrop, panCrop, type Size } from '../crop';

interface CropProps {
  crop: StoryCrop;
  frame: Size;
  /** Null until the picture has loaded. */
  picture: Size | null;
  onChange: (crop: StoryCrop) => void;
}

type Fingers = readonly { pageX: number; pageY: number }[];

interface GestureStart extends FingerPosition {
  fingerCount: number;
  crop: StoryCrop;
}

/** Moves a picture behind its frame with one finger, and zooms it with two. */
export function cropGestures() {
  let latestProps: CropProps | undefined;
  let start: GestureStart | null = null;

  function moveOrZoom({ nativeEvent }: GestureResponderEvent): void {
    const fingers: Fingers = nativeEvent.touches;
    if (!latestProps?.picture || !fingers.length) return;
    // The gesture restarts if the number of fingers changes. Otherwise the picture would jump.
    if (start?.fingerCount !== fingers.length) {
      start = { fingerCount: fingers.length, crop: latestProps.crop, ...positionOf(fingers) };
      return;
    }
    const position = positionOf(fingers);
    const distance = { dx: position.x - start.x, dy: position.y - start.y };
    const crop =
      fingers.length > 1
        ? clampCrop({ ...start.crop, z: (start.crop.z * position.spread) / start.spread })
        : panCrop(start.crop, distance, latestProps.frame, latestProps.picture);
    latestProps = { ...latestProps, crop };
    latestProps.onChange(crop);
  }

  const endGesture = () => void (start = null);
  const { panHandlers } = PanResponder.create({
    onStartShouldSetPanResponder: () => true,
    onMoveShouldSetPanResponder: () => true,
    // Otherwise the page would take over the drag and scroll.
    onPanResponderTerminationRequest: () => false,
    onPanResponderGrant: moveOrZoom,
    onPanResponderMove: moveOrZoom,
    onPanResponderRelease: endGesture,
    onPanResponderTerminate: endGesture,
  });
  return {
    touchHandlers: panHandlers,
    /** Call this after each render. */
    update: (next: CropProps) => void (latestProps = next),
  };
}

interface FingerPosition {
  x: number;
  y: number;
  spread: number;
}

function positionOf([first, second]: Fingers): FingerPosition {
  const { pageX: x, pageY: y } = first!;
  const spread = second ? Math.hypot(second.pageX - x, second.pageY - y) : 0;
  return { x, y, spread: Math.max(1, spread) };
}
