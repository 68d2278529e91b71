import { useEffect, useRef, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';

import { layoutDirection } from '../direction';
import type { FillingBar as Bar } from './types';

export const FillingBar: Bar = ({ ms, running, color }) => {
  const [filled] = useState(() => new Animated.Value(0));
  const [width, setWidth] = useState(0);
  const played = useRef(0);

  useEffect(() => {
    if (!running) return;
    const began = performance.now();
    filled.setValue(played.current / ms);
    const filling = Animated.timing(filled, {
      toValue: 1,
      duration: Math.max(0, ms - played.current),
      easing: Easing.linear,
      useNativeDriver: true,
    });
    filling.start();
    return () => {
      played.current += performance.now() - began;
      filling.stop();
    };
  }, [filled, ms, running]);

  const outside = layoutDirection.isRtl() ? width : -width;
  const translateX = filled.interpolate({ inputRange: [0, 1], outputRange: [outside, 0] });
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
