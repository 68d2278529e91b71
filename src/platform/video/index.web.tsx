/*
 * Plays a video in the browser's `video` element, at the address that `useShownAddress` returns
 * for `source.uri`.
 */
import { View } from 'react-native';

import { useShownAddress } from '../files/shownAddress';
import type { VideoView as VideoViewType } from './types';

/**
 * The caller's style sizes the outer view, and the video fills it without being cropped.
 */
export const VideoView: VideoViewType = ({ source, autoPlay, style }) => (
  <View style={style}>
    <video
      src={useShownAddress(source.uri)}
      controls
      autoPlay={autoPlay}
      playsInline
      preload="metadata"
      style={{ width: '100%', height: '100%', objectFit: 'contain' }}
    />
  </View>
);
