import { useMemo } from 'react';

import { audioSource } from '@/core/media';
import { VideoView } from '@/platform/video';

import { compactStyle } from '../look/scale';
import { colors, radius } from '../look/theme';
import { RetryImage } from './RetryImage';

/** A player for a film, also for one that only its owner may see. */
export function VideoAttachment({ uri }: { uri: string }) {
  const source = useMemo(() => audioSource(uri), [uri]);
  return <VideoView source={source} style={styles.video} />;
}

/** What somebody attached: a film or a picture, as its address tells. */
export function SupportAttachment({ uri }: { uri: string }) {
  if (isVideo(uri)) return <VideoAttachment uri={uri} />;
  return <RetryImage source={audioSource(uri)} contentFit="contain" style={styles.picture} />;
}

export const isVideo = (uri: string) =>
  /\.(mp4|mov|m4v)(\?|$)/.test(uri) || /[?&]video=1(&|$)/.test(uri);

const styles = {
  video: compactStyle({ width: '100%', height: 210 } as const),
  picture: compactStyle({
    width: '100%',
    height: 170,
    borderRadius: radius.surface,
    backgroundColor: colors.lightSoft,
  } as const),
};
