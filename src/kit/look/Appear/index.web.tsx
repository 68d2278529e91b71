import { StyleSheet, View, type ViewStyle } from 'react-native';

import { useReducedMotion } from '../motion';
import type { AppearProps } from './types';

/** Fades its content in with a CSS animation, which busy JavaScript doesn't delay. */
export function Appear({ duration, fromScale = 1, style, ...rest }: AppearProps) {
  const reducedMotion = useReducedMotion();
  return <View {...rest} style={[style, !reducedMotion && entrance(duration, fromScale)]} />;
}

const entrances = new Map<string, ViewStyle>();

function entrance(duration: number, fromScale: number): ViewStyle {
  const key = `${duration} ${fromScale}`;
  let style = entrances.get(key);
  if (!style) {
    const keyframes = {
      // A browser doesn't draw content with opacity 0, and then has nothing to fade in.
      '0%': { opacity: 0.01, transform: [{ scale: fromScale }] },
      '100%': { opacity: 1, transform: [{ scale: 1 }] },
    };
    const css = { animationKeyframes: keyframes, animationDuration: `${duration}ms` };
    style = StyleSheet.create({ entrance: css as ViewStyle }).entrance;
    entrances.set(key, style);
  }
  return style;
}
