import { View } from 'react-native';

import { useShownAddress } from '../files/shownAddress';
import type { VideoView as Video } from './types';

export const VideoView: Video = ({ source, style }) => (
  <View style={style}>
    <video
      src={useShownAddress(source.uri)}
      controls
      playsInline
      preload="metadata"
      style={{ width: '100%', height: '100%', objectFit: 'contain' }}
    />
  </View>
);
