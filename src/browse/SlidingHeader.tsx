import { useEffect, useState, type ReactNode } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { useStore, type StoreApi } from 'zustand';

import { useNativeDriver, useReducedMotion } from '@/kit/look/motion';
import { Box } from '@/kit/look/primitives';
import { colors } from '@/kit/look/theme';
import { ui } from '@/kit/look/ui';

import type { HeaderSlide } from './headerSlide';

/** A page whose header slides out of sight while the user scrolls down. */
export function SlidingHeader({
  slide,
  header,
  bar = 0,
  children,
}: {
  slide: HeaderSlide;
  header: ReactNode;
  /** The height of a bar at the top of `children` that slides away with the header. */
  bar?: number;
  children: ReactNode;
}) {
  const away = useStore(slide.hidden);
  const reducedMotion = useReducedMotion();
  const [own, setOwn] = useState(0);
  const height = own + bar;
  const [progress] = useState(() => new Animated.Value(0));
  // While the page is moved up, it has to be taller, or its lower end would show a gap.
  const [raised, setRaised] = useState(false);
  if (away && !raised) setRaised(true);

  useEffect(() => {
    const movement = Animated.timing(progress, {
      toValue: away ? 1 : 0,
      duration: reducedMotion ? 0 : 200,
      useNativeDriver,
    });
    movement.start(({ finished }) => finished && setRaised(away));
    return () => movement.stop();
  }, [progress, away, reducedMotion]);

  const translateY = progress.interpolate({ inputRange: [0, 1], outputRange: [0, -height] });
  return (
    <Box style={styles.window}>
      <Animated.View
        style={[
          StyleSheet.absoluteFill,
          { bottom: raised ? -height : 0, transform: [{ translateY }] },
        ]}
      >
        <Box style={ui.column} onLayout={({ nativeEvent }) => setOwn(nativeEvent.layout.height)}>
          {header}
        </Box>
        {children}
      </Animated.View>
    </Box>
  );
}

/** The line under the header, shown while the list is scrolled beneath it. */
export function HeaderEdge({ under }: { under: StoreApi<boolean> }) {
  return useStore(under) ? <Box style={styles.edge} /> : null;
}

const styles = {
  window: { flex: 1, overflow: 'hidden' },
  edge: { position: 'absolute', top: 0, start: 0, end: 0, height: 1, backgroundColor: colors.line },
} as const;
