import { useVideoPlayer, VideoView as System } from 'expo-video';

import type { VideoView as View } from './types';

export const VideoView: View = ({ source, autoPlay, style }) => {
  const player = useVideoPlayer(source, (player) => {
    if (autoPlay) player.play();
  });
  return <System player={player} style={style} contentFit="contain" nativeControls />;
};
