/*
 * Covers the screen with the brand while the caller prepares what comes next. One effect calls
 * `onShown` after two frames. The other hides the native splash, starts the fade and calls
 * `onDone` when the time is up.
 */
import { startTransition, useEffect, useEffectEvent, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';

import { useReducedMotion } from '@/kit/motion';
import { BrandMark } from '@/kit/marks';
import { Text } from '@/kit/Text';
import { colors } from '@/kit/theme';
import { splash } from '@/platform/splash';

const FADE_MS = 450;
const SHOWN_MS = 1100;

/** The brand for a second, between the native splash and the first screen. */
export function BrandOverlay({ onShown, onDone }: { onShown: () => void; onDone: () => void }) {
  const reducedMotion = useReducedMotion();
  // Created once and kept in state: a new value on each render would lose the fade's progress.
  const [progress] = useState(() => new Animated.Value(0));
  // Effect events call the latest callbacks without being dependencies, so a new function from the
  // parent doesn't restart the timers.
  const shown = useEffectEvent(onShown);
  const finish = useEffectEvent(onDone);

  useEffect(() => {
    // The second frame is the first that shows anything: the fade begins at nothing.
    let frame = requestAnimationFrame(() => {
      // Reuses `frame`, so that the cleanup cancels whichever of the two requests is still
      // waiting.
      frame = requestAnimationFrame(() => {
        startTransition(shown);
      });
    });
    return () => cancelAnimationFrame(frame);
  }, []);

  useEffect(() => {
    splash.hide();
    Animated.timing(progress, {
      toValue: 1,
      duration: reducedMotion ? 0 : FADE_MS,
      useNativeDriver: true,
    }).start();
    // Counts from the start of the fade: of 1100 ms, 450 are the fade and 650 show the full brand.
    // With reduced motion both times are 0.
    const removal = setTimeout(finish, reducedMotion ? 0 : SHOWN_MS);
    return () => clearTimeout(removal);
  }, [progress, reducedMotion]);

  const scale = progress.interpolate({ inputRange: [0, 1], outputRange: [0.9, 1] });
  return (
    <Animated.View style={styles.layer}>
      <Animated.View style={[styles.brand, { opacity: progress, transform: [{ scale }] }]}>
        <BrandMark light size={116} />
        <Text size={44} weight="black" color="#fff">
          تافريو
        </Text>
        <Text color={colors.light}>كل سوقك في مكان واحد</Text>
      </Animated.View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  layer: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.primary,
  },
  brand: { alignItems: 'center', gap: 22 },
});
