import { PanResponder, type GestureResponderEvent } from 'react-native';

import type { StoryCrop } from '@/core/wire/story';

import { clampCrop, panCrop, type Size } from '../crop';

interface Framed {
  crop: StoryCrop;
  frame: Size;
  /** Null until the picture has loaded. */
  picture: Size | null;
  onChange: (crop: StoryCrop) => void;
}

type Fingers = readonly { pageX: number; pageY: number }[];

interface Grip extends Place {
  fingers: number;
  crop: StoryCrop;
}

/** Moves a picture behind its frame with one finger, and zooms it with two. */
export function cropGrip() {
  let framed: Framed | undefined;
  let grip: Grip | null = null;

  function follow({ nativeEvent }: GestureResponderEvent): void {
    const fingers: Fingers = nativeEvent.touches;
    if (!framed?.picture || !fingers.length) return;
    // The gesture restarts if the number of fingers changes. Otherwise the picture would jump.
    if (grip?.fingers !== fingers.length) {
      grip = { fingers: fingers.length, crop: framed.crop, ...placeOf(fingers) };
      return;
    }
    const now = placeOf(fingers);
    const moved = { dx: now.x - grip.x, dy: now.y - grip.y };
    const crop =
      fingers.length > 1
        ? clampCrop({ ...grip.crop, z: (grip.crop.z * now.spread) / grip.spread })
        : panCrop(grip.crop, moved, framed.frame, framed.picture);
    framed = { ...framed, crop };
    framed.onChange(crop);
  }

  const letGo = () => void (grip = null);
  const { panHandlers } = PanResponder.create({
    onStartShouldSetPanResponder: () => true,
    onMoveShouldSetPanResponder: () => true,
    // Otherwise the page would take over the drag and scroll.
    onPanResponderTerminationRequest: () => false,
    onPanResponderGrant: follow,
    onPanResponderMove: follow,
    onPanResponderRelease: letGo,
    onPanResponderTerminate: letGo,
  });
  return {
    touches: panHandlers,
    /** Call this after each render. */
    update: (next: Framed) => void (framed = next),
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
