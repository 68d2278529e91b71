/*
 * One animated value runs from 0 to 1 after mounting and drives both the opacity and the scale, so
 * the two can't drift apart.
 */
import { useEffect, useState } from 'react';
import { Animated } from 'react-native';

import { useReducedMotion } from '../motion';
import type { AppearProps } from './types';

/** Fades its content in with a native animation, which busy JavaScript doesn't delay. */
export function Appear({ duration, fromScale = 1, style, ...rest }: AppearProps) {
  const reducedMotion = useReducedMotion();
  // The initializer runs once per mount, so a rerender doesn't set the content back to invisible.
  const [progress] = useState(() => new Animated.Value(0));
  useEffect(() => {
    Animated.timing(progress, {
      toValue: 1,
      duration: reducedMotion ? 0 : duration,
      useNativeDriver: true,
    }).start();
  }, [progress, reducedMotion, duration]);

  const scale = progress.interpolate({ inputRange: [0, 1], outputRange: [fromScale, 1] });
  return <Animated.View {...rest} style={[style, { opacity: progress, transform: [{ scale }] }]} />;
}
