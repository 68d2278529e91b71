/*
 * Plays a video with `expo-video` and the system's controls, fitted whole into the given style.
 */
import { useVideoPlayer, VideoView as ExpoVideoView } from 'expo-video';

import type { VideoView as VideoViewType } from './types';

export const VideoView: VideoViewType = ({ source, autoPlay, style }) => {
  // This function runs when a player is created, so changing `autoPlay` alone later starts
  // nothing.
  const player = useVideoPlayer(source, (player) => {
    if (autoPlay) player.play();
  });
  return <ExpoVideoView player={player} style={style} contentFit="contain" nativeControls />;
};
