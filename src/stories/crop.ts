import type { StoryCrop } from '@/core/wire/story';

/** The width of every story, divided by its height. */
export const STORY_RATIO = 0.8;
export const ZOOM_MAX = 3;

/** Centred, and just large enough to cover the frame. */
export const DEFAULT_CROP: StoryCrop = { x: 0.5, y: 0.5, z: 1 };

export interface Size {
  width: number;
  height: number;
}

/** Corrects a crop, so that the picture covers the frame. */
export function clampCrop({ x, y, z }: Partial<StoryCrop> = DEFAULT_CROP): StoryCrop {
  return { x: clamp(0, x, 1, 0.5), y: clamp(0, y, 1, 0.5), z: clamp(1, z, ZOOM_MAX, 1) };
}

const clamp = (low: number, value: number | undefined, high: number, otherwise: number) =>
  Number.isFinite(value) ? Math.min(high, Math.max(low, value!)) : otherwise;

/** The size and position of a picture in its frame. */
export function cropBox(frame: Size, picture: Size, crop: StoryCrop) {
  const scale =
    Math.max(frame.width / Math.max(1, picture.width), frame.height / Math.max(1, picture.height)) *
    crop.z;
  const [width, height] = [picture.width * scale, picture.height * scale];
  return {
    width,
    height,
    left: (frame.width - width) * crop.x,
    top: (frame.height - height) * crop.y,
  };
}

/** The crop after a finger has moved the picture. */
export function panCrop(
  crop: StoryCrop,
  moved: { dx: number; dy: number },
  frame: Size,
  picture: Size,
): StoryCrop {
  const { width, height } = cropBox(frame, picture, crop);
  return clampCrop({
    x: panned(frame.width - width, crop.x, moved.dx),
    y: panned(frame.height - height, crop.y, moved.dy),
    z: crop.z,
  });
}

/** The new crop position along one axis. A picture that is hardly larger than its frame stays centred. */
const panned = (gap: number, share: number, distance: number) =>
  gap < -0.5 ? (gap * share + distance) / gap : 0.5;
