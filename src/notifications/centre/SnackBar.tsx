/*
 * Shows a short message with an optional undo button and calls onEnd when its time is up. The
 * parent owns the message: this component never hides itself, and pressing undo calls only
 * snack.undo.
 */
import { useEffect, useEffectEvent } from 'react';

import { Box, Tap } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { shadow } from '@/kit/look/theme';

export interface SnackMessage {
  text: string;
  /** Undoes the action that the text reports. */
  undo?: () => void;
}

const SHOWN_MS = 5000;

/** Shows a message over the list for a few seconds. */
export function SnackBar({ snack, onEnd }: { snack: SnackMessage; onEnd: () => void }) {
  // Lets the timer call the newest onEnd without listing it as a dependency. Otherwise a parent
  // that passes a new function on each render would restart the five seconds each time.
  const end = useEffectEvent(onEnd);
  useEffect(() => {
    const timer = setTimeout(() => end(), SHOWN_MS);
    // A new snack object, even with the same text, gets the full time again, and unmounting
    // cancels the call.
    return () => clearTimeout(timer);
  }, [snack]);

  return (
    <Box accessibilityLiveRegion="polite" style={styles.bar}>
      <Text color="#fff" numberOfLines={3} style={styles.text}>
        {snack.text}
      </Text>
      {snack.undo ? (
        <Tap onPress={snack.undo} style={styles.undo}>
          <Text weight="bold" color="#CDEEE7">
            تراجع
          </Text>
        </Tap>
      ) : null}
    </Box>
  );
}

const styles = {
  bar: {
    ...shadow,
    position: 'absolute',
    bottom: 16,
    start: 16,
    end: 16,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 52,
    borderRadius: 14,
    paddingHorizontal: 16,
    paddingVertical: 4,
    backgroundColor: '#22384C',
  },
  text: { flex: 1 },
  undo: { alignItems: 'center' },
} as const;
