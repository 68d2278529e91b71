import { API_URL } from './settings';
import { authorization, currentToken } from './token';

export const THUMB_WIDTHS = [320, 640] as const;

type ThumbWidth = (typeof THUMB_WIDTHS)[number];

/** The full address of a picture, video or file. Only server paths need the server's origin. */
export function media(path: string | null | undefined): string | undefined {
  if (!path) return undefined;
  return /^(file|content|data|https?):/.test(path) ? path : API_URL + path;
}

/** The address of a smaller picture: 320 pixels wide for small thumbnails, 640 for cards and galleries. */
export function thumb(
  path: string | null | undefined,
  width: ThumbWidth = 640,
): string | undefined {
  return path ? media(thumbPath(path, width)) : undefined;
}

/** Adds the width to the path. The server has thumbnails only of pictures directly in "/media/". */
export function thumbPath(path: string, width: ThumbWidth = 640): string {
  return /^\/media\/[A-Za-z0-9_-]+\.(jpg|png|webp)$/.test(path) ? `${path}?w=${width}` : path;
}

const PRIVATE_FILE =
  /^\/api\/m\/(audio|support-media|cv-files|asset-documents|chat-media|private-files)\//;

interface MediaSource {
  uri: string;
  headers?: Record<string, string>;
}

/** Adds the server's origin and the sign-in token to a private file's path. Returns other addresses unchanged. */
export function audioSource(uri: string): MediaSource {
  if (!PRIVATE_FILE.test(uri)) return { uri };
  const token = currentToken();
  return { uri: API_URL + uri, ...(token && { headers: authorization(token) }) };
}

export const privateMediaSource = audioSource;
