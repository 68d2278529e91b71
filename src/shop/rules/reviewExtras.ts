/*
 * Turns the optional parts of a review's body into checked values. Media and fit are read
 * separately, and a part that wasn't sent gets no key in the result. One bad file refuses the
 * whole review.
 */
import { deny } from '@/lib/deny';

import { distinct, isEmpty, isMissing, type Body } from './input';

/** The path of an uploaded photo or video. */
export const MEDIA_URI = /^\/media\/[0-9a-f-]{36}\.(jpg|mp4)$/;

export interface ReviewExtras {
  media?: { uri: string; kind: 'image' | 'video' }[];
  /** How the size compares to what the buyer expected. */
  fit?: 'small' | 'true' | 'large';
}

/** Reads the photos, videos and fit of a review. */
export function reviewExtras({ media, fit }: Body): ReviewExtras {
  const files = isMissing(media) ? [] : readMedia(media);
  return {
    ...(files.length ? { media: files } : {}),
    ...(isEmpty(fit) ? {} : { fit: readFit(fit) }),
  };
}

function readMedia(value: unknown): NonNullable<ReviewExtras['media']> {
  // The limit applies to the list as sent, before duplicates are dropped.
  if (!Array.isArray(value) || value.length > 6) return deny('حتى 6 صور أو فيديوهات للتقييم.');
  const files = distinct(value.map((uri) => String(uri ?? ''))).map((uri) => {
    // A null entry became an empty string above, which doesn't match the pattern and is refused
    // here.
    const [, ending] = MEDIA_URI.exec(uri) ?? deny('أحد ملفات التقييم غير صالح.');
    return { uri, kind: ending === 'mp4' ? ('video' as const) : ('image' as const) };
  });
  const videos = files.filter(({ kind }) => kind === 'video');
  return videos.length > 2 ? deny('حتى فيديوهين في التقييم الواحد.') : files;
}

function readFit(value: unknown): ReviewExtras['fit'] {
  // The boolean true becomes the text 'true', so both forms are accepted.
  const fit = String(value);
  return fit === 'small' || fit === 'true' || fit === 'large' ? fit : deny('اختر ملاءمة المقاس.');
}
