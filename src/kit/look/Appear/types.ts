import type { ViewProps } from 'react-native';

export interface AppearProps extends ViewProps {
  /** Milliseconds; at once for those who asked for less movement. */
  duration: number;
  /** The share of its size it grows from; 1 only fades. */
  from?: number;
}
