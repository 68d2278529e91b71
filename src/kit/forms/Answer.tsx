import { use, useEffect, useEffectEvent, useRef, type ReactNode } from 'react';
import type { View } from 'react-native';

import { useLiveRegion } from '../data/useLiveRegion';
import { Box } from '../look/primitives';
import { KeepVisible } from './keepVisible';

interface AnswerProps {
  /** The result, or null. The page scrolls to each new result, and screen readers announce it. */
  to: unknown;
  children: ReactNode;
}

/** Shows the result of a form below the form, and scrolls to it. */
export function Answer({ to, children }: AnswerProps) {
  const beginning = useRef<View>(null);
  const liveRegion = useLiveRegion(to);
  const keepVisible = use(KeepVisible);
  const show = useEffectEvent(() => to !== null && keepVisible(beginning.current));
  useEffect(() => void show(), [to]);
  return (
    <Box accessibilityLiveRegion={to === null ? 'none' : liveRegion} style={styles.answer}>
      <Box ref={beginning} pointerEvents="none" style={styles.beginning} />
      {children}
    </Box>
  );
}

const styles = {
  answer: { gap: 18 },
  /** The page scrolls to this element, which covers only the beginning of a long result. */
  beginning: {
    position: 'absolute',
    top: 0,
    start: 0,
    end: 0,
    height: '100%',
    maxHeight: 300,
  },
} as const;
