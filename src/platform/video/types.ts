import type { ComponentType } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

/** A player with the system's own controls. */
export type VideoView = ComponentType<{
  source: { uri: string; headers?: Record<string, string> };
  /** True if the user has already pressed play. */
  autoPlay?: boolean;
  style?: StyleProp<ViewStyle>;
}>;
