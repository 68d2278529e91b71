import { useVideoPlayer, VideoView as System } from 'expo-video';

import type { VideoView as View } from './types';

export const VideoView: View = ({ source, style }) => {
  const player = useVideoPlayer(source);
  return <System player={player} style={style} contentFit="contain" nativeControls />;
};
