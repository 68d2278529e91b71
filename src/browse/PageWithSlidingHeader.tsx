import { useEffect, useState, type ReactNode } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { useStore, type StoreApi } from 'zustand';

import { useNativeDriver, useReducedMotion } from '@/kit/look/motion';
import { Box } from '@/kit/look/primitives';
import { colors } from '@/kit/look/theme';
import { ui } from '@/kit/look/ui';

import type { HeaderSlide } from './headerSlide';

/** A page whose header slides out of sight while the user scrolls down. */
export function PageWithSlidingHeader({
  slide,
  header,
  barHeight = 0,
  children,
}: {
  slide: HeaderSlide;
  header: ReactNode;
  /** The height of a bar at the top of `children` that slides away with the header. */
  barHeight?: number;
  children: ReactNode;
}) {
  const isHidden = useStore(slide.hidden);
  const reducedMotion = useReducedMotion();
  const [headerHeight, setHeaderHeight] = useState(0);
  const distance = headerHeight + barHeight;
  const [progress] = useState(() => new Animated.Value(0));
  // While the page is moved up, it has to be taller, or its lower end would show a gap.
  const [isTaller, setIsTaller] = useState(false);
  if (isHidden && !isTaller) setIsTaller(true);

  useEffect(() => {
    const movement = Animated.timing(progress, {
      toValue: isHidden ? 1 : 0,
      duration: reducedMotion ? 0 : 200,
      useNativeDriver,
    });
    movement.start(({ finished }) => finished && setIsTaller(isHidden));
    return () => movement.stop();
  }, [progress, isHidden, reducedMotion]);

  const translateY = progress.interpolate({ inputRange: [0, 1], outputRange: [0, -distance] });
  return (
    <Box style={styles.window}>
      <Animated.View
        style={[
          StyleSheet.absoluteFill,
          { bottom: isTaller ? -distance : 0, transform: [{ translateY }] },
        ]}
      >
        <Box
          style={ui.column}
          onLayout={({ nativeEvent }) => setHeaderHeight(nativeEvent.layout.height)}
        >
          {header}
        </Box>
        {children}
      </Animated.View>
    </Box>
  );
}

/** The line under the header, shown while the list is scrolled beneath it. */
export function HeaderEdge({ scrolledState }: { scrolledState: StoreApi<boolean> }) {
  return useStore(scrolledState) ? <Box style={styles.edge} /> : null;
}

const styles = {
  window: { flex: 1, overflow: 'hidden' },
  edge: { position: 'absolute', top: 0, start: 0, end: 0, height: 1, backgroundColor: colors.line },
} as const;
