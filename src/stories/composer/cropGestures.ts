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

interface GestureStart extends Place {
  fingers: number;
  crop: StoryCrop;
}

/** Moves a picture behind its frame with one finger, and zooms it with two. */
export function cropGestures() {
  let latest: CropProps | undefined;
  let start: GestureStart | null = null;

  function moveOrZoom({ nativeEvent }: GestureResponderEvent): void {
    const fingers: Fingers = nativeEvent.touches;
    if (!latest?.picture || !fingers.length) return;
    // The gesture restarts if the number of fingers changes. Otherwise the picture would jump.
    if (start?.fingers !== fingers.length) {
      start = { fingers: fingers.length, crop: latest.crop, ...placeOf(fingers) };
      return;
    }
    const place = placeOf(fingers);
    const distance = { dx: place.x - start.x, dy: place.y - start.y };
    const crop =
      fingers.length > 1
        ? clampCrop({ ...start.crop, z: (start.crop.z * place.spread) / start.spread })
        : panCrop(start.crop, distance, latest.frame, latest.picture);
    latest = { ...latest, crop };
    latest.onChange(crop);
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
    touches: panHandlers,
    /** Call this after each render. */
    update: (next: CropProps) => void (latest = next),
  };
}

interface Place {
  x: number;
  y: number;
  spread: number;
}

function placeOf([first, second]: Fingers): Place {
  const { pageX: x, pageY: y } = first!;
  const spread = second ? Math.hypot(second.pageX - x, second.pageY - y) : 0;
  return { x, y, spread: Math.max(1, spread) };
}
