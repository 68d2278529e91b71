import type { ComponentType } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

/** A player with the system's own controls. */
export type VideoView = ComponentType<{
  source: { uri: string; headers?: Record<string, string> };
  /** For who has already asked for it. */
  autoPlay?: boolean;
  style?: StyleProp<ViewStyle>;
}>;
