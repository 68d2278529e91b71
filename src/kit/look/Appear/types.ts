import type { ViewProps } from 'react-native';

export interface AppearProps extends ViewProps {
  /** In milliseconds. With reduced motion the content appears at once. */
  duration: number;
  /** The scale at the start. With 1 the content only fades in. */
  fromScale?: number;
}
