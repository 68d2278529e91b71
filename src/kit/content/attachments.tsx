/*
 * Shows a support attachment as a picture or a video, judged by its address alone. A video begins
 * as a play button, and pressing it puts a player in its place that starts at once. Both kinds get
 * their source from `privateMediaSource`.
 */
import Play from 'lucide-react-native/icons/play';
import { useMemo, useState } from 'react';

import { privateMediaSource } from '@/core/media';
import { VideoView } from '@/platform/video';

import { Icon } from '../look/Icon';
import { Tap } from '../look/primitives';
import { compactStyle } from '../look/scale';
import { colors, radius } from '../look/theme';
import { RetryImage } from './RetryImage';

/** A video player. Private files load with the user's sign-in token. */
export function VideoAttachment({ uri, autoPlay }: { uri: string; autoPlay?: boolean }) {
  // Keeps the same source while `uri` is unchanged, so a rerender doesn't hand the player a new
  // one.
  const source = useMemo(() => privateMediaSource(uri), [uri]);
  return <VideoView source={source} autoPlay={autoPlay} style={styles.video} />;
}

export function SupportAttachment({ uri }: { uri: string }) {
  if (isVideo(uri)) return <LazyVideo uri={uri} />;
  // The source needs no memo here: `RetryImage` compares sources by their address text, not by
  // object.
  return (
    <RetryImage source={privateMediaSource(uri)} contentFit="contain" style={styles.picture} />
  );
}

/** A play button that loads the video only when pressed, since a page may have many. */
function LazyVideo({ uri }: { uri: string }) {
  // Never set back to false, so the player stays until this component unmounts.
  const [isPlaying, setIsPlaying] = useState(false);
  if (isPlaying) return <VideoAttachment uri={uri} autoPlay />;
  // Uses the player's own size, so the page doesn't move when the video replaces the button.
  return (
    <Tap
      accessibilityLabel="تشغيل الفيديو"
      onPress={() => setIsPlaying(true)}
      style={[styles.video, styles.waiting]}
    >
      <Icon of={Play} size={34} color="#fff" fill="#fff" />
    </Tap>
  );
}

/**
 * The extension must end the address or stand before a query, as in `a.mp4?x=1`. Otherwise a
 * `video=1` parameter marks a video, while `video=10` doesn't.
 */
export const isVideo = (uri: string) =>
  /\.(mp4|mov|m4v)(\?|$)/.test(uri) || /[?&]video=1(&|$)/.test(uri);

const styles = {
  video: compactStyle({ width: '100%', height: 210 } as const),
  waiting: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.surface,
    backgroundColor: colors.primary,
  } as const,
  picture: compactStyle({
    width: '100%',
    height: 170,
    borderRadius: radius.surface,
    backgroundColor: colors.lightSoft,
  } as const),
};
