/*
 * Fills the bar by a CSS animation that slides it from outside its parent to its final place. The
 * layout direction chooses the side, and the props set the duration and play state on each render,
 * so a pause holds the bar where it is.
 */
import { StyleSheet, View, type ViewStyle } from 'react-native';

import { layoutDirection } from '../direction';
import type { FillingBar as Bar } from './types';

export const FillingBar: Bar = ({ durationMs, running, color }) => {
  const timing = {
    animationDuration: `${durationMs}ms`,
    animationPlayState: running ? 'running' : 'paused',
  } as ViewStyle;
  const filling = layoutDirection.isRtl() ? styles.fromRight : styles.fromLeft;
  return <View style={[StyleSheet.absoluteFill, filling, { backgroundColor: color }, timing]} />;
};

/** Slides the bar in by a CSS animation, which stays smooth on a busy page. */
const slideFrom = (outside: string) =>
  ({
    animationKeyframes: {
      from: { transform: `translateX(${outside})` },
      to: { transform: 'translateX(0)' },
    },
    animationTimingFunction: 'linear',
    animationFillMode: 'both',
  }) as ViewStyle;

/**
 * The percentages refer to the bar's own width, so nothing has to be measured.
 */
const styles = StyleSheet.create({ fromLeft: slideFrom('-100%'), fromRight: slideFrom('100%') });
