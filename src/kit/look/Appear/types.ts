import type { ViewProps } from 'react-native';

export interface AppearProps extends ViewProps {
  /** In milliseconds. With reduced motion the content appears at once. */
  duration: number;
  /** The scale at the start; 1 only fades. */
  from?: number;
}
