import { use, useEffect, useEffectEvent, useRef, type ReactNode } from 'react';
import type { View } from 'react-native';

import { useLive } from '../data/useLive';
import { Box } from '../look/primitives';
import { FocusReport } from './focusReport';

interface AnswerProps {
  /** What was found: each new one comes into sight, and is read out. Nothing moves for null. */
  to: unknown;
  children: ReactNode;
}

/** What somebody asked for, below a form that may fill the screen. */
export function Answer({ to, children }: AnswerProps) {
  const beginning = useRef<View>(null);
  const live = useLive(to);
  const reach = use(FocusReport);
  const show = useEffectEvent(() => to !== null && reach(beginning.current));
  useEffect(() => void show(), [to]);
  return (
    <Box accessibilityLiveRegion={to === null ? 'none' : live} style={styles.answer}>
      <Box ref={beginning} pointerEvents="none" style={styles.beginning} />
      {children}
    </Box>
  );
}

const styles = {
  answer: { gap: 18 },
  /** A long list shows how it begins, not how it ends. */
  beginning: {
    position: 'absolute',
    top: 0,
    start: 0,
    end: 0,
    height: '100%',
    maxHeight: 300,
  },
} as const;
