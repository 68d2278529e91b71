/*
 * Slides a bar as wide as its parent in from outside until it covers the parent. The native driver
 * moves it, and `playedMs` adds up the time it has run, so that a pause doesn't start it again
 * from the beginning.
 */
import { useEffect, useRef, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';

import { layoutDirection } from '../direction';
import type { FillingBar as Bar } from './types';

export const FillingBar: Bar = ({ durationMs, running, color }) => {
  const [progress] = useState(() => new Animated.Value(0));
  const [width, setWidth] = useState(0);
  const playedMs = useRef(0);

  useEffect(() => {
    if (!running) return;
    const startTime = performance.now();
    // After 2000 of 5000 ms the bar goes on from 0.4 and takes the remaining 3000 ms, so its speed
    // stays the same.
    progress.setValue(playedMs.current / durationMs);
    const filling = Animated.timing(progress, {
      toValue: 1,
      duration: Math.max(0, durationMs - playedMs.current),
      easing: Easing.linear,
      useNativeDriver: true,
    });
    filling.start();
    return () => {
      playedMs.current += performance.now() - startTime;
      filling.stop();
    };
  }, [progress, durationMs, running]);

  // With a width of 300, the bar moves from -300 to 0, or from 300 to 0 if the layout runs from
  // right to left.
  const outside = layoutDirection.isRtl() ? width : -width;
  const translateX = progress.interpolate({ inputRange: [0, 1], outputRange: [outside, 0] });
  return (
    <View
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      style={StyleSheet.absoluteFill}
    >
      {width ? (
        <Animated.View
          style={[StyleSheet.absoluteFill, { backgroundColor: color, transform: [{ translateX }] }]}
        />
      ) : null}
    </View>
  );
};
