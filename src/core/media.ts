import { API_URL } from './settings';

export const THUMB_WIDTHS = [320, 640] as const;

export type ThumbWidth = (typeof THUMB_WIDTHS)[number];

/** The full address of a picture, film or file: server paths get the origin, the rest is complete. */
export function media(path: string | null | undefined): string | undefined {
  if (!path) return undefined;
  return /^(file|content|data|https?):/.test(path) ? path : API_URL + path;
}

/** As `media`, in a size made for lists: 320 for small pictures, 640 for cards and galleries. */
export function thumb(
  path: string | null | undefined,
  width: ThumbWidth = 640,
): string | undefined {
  return path ? media(thumbPath(path, width)) : undefined;
}

/** The server makes thumbnails of files directly under "/media/" only. */
export function thumbPath(path: string, width: ThumbWidth = 640): string {
  return /^\/media\/[A-Za-z0-9_-]+\.(jpg|png|webp)$/.test(path) ? `${path}?w=${width}` : path;
}
