/*
 * Covers the screen with the logo while the first screen is built behind it. Once the logo is
 * painted, `onShown` tells the caller to start building, and `onDone` follows after a fixed time.
 */
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';

import { afterPaint } from '@/kit/data/afterPaint';
import { Appear } from '@/kit/look/Appear';
import { BrandMark } from '@/kit/look/marks';
import { TAGLINE } from '@/kit/look/tagline';
import { Text } from '@/kit/look/Text';
import { colors, lightColors } from '@/kit/look/theme';

const FADE_MS = 450;
const SHOWN_MS = 1100;

/** Shows the app's logo and name for a second, between the native splash screen and the first screen. */
export function StartLogo({ onShown, onDone }: { onShown: () => void; onDone: () => void }) {
  // Effect events call the latest callbacks, so the effect can run once and still never use an old
  // one.
  const reportShown = useEffectEvent(onShown);
  const finish = useEffectEvent(onDone);

  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    const stopWaiting = afterPaint(() => {
      reportShown();
      // Counts from the paint, not from mounting, so a slow start doesn't shorten the logo's 1100
      // ms.
      timer = setTimeout(finish, SHOWN_MS);
    });
    // Unmounting can come before or after the paint. Before it, `timer` is undefined, which
    // `clearTimeout` ignores.
    return () => {
      stopWaiting();
      clearTimeout(timer);
    };
  }, []);

  return (
    <View style={styles.layer}>
      <Appear duration={FADE_MS} fromScale={0.9} style={styles.brand}>
        <BrandMark light size={116} />
        <Text size={44} weight="black" color="#fff">
          تافريو
        </Text>
        <Text color={lightColors.light}>{TAGLINE}</Text>
      </Appear>
    </View>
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
