import { use, useEffect, useEffectEvent, useRef, type ReactNode } from 'react';
import type { View } from 'react-native';

import { useLiveRegion } from '../data/useLiveRegion';
import { Box } from '../look/primitives';
import { KeepVisibleContext } from './keepVisible';

interface FormResultProps {
  /** The result, or null. The page scrolls to each new result, and screen readers announce it. */
  result: unknown;
  children: ReactNode;
}

/** Shows the result of a form below the form, and scrolls to it. */
export function FormResult({ result, children }: FormResultProps) {
  const beginning = useRef<View>(null);
  const liveRegion = useLiveRegion(result);
  const keepVisible = use(KeepVisibleContext);
  const show = useEffectEvent(() => result !== null && keepVisible(beginning.current));
  useEffect(() => void show(), [result]);
  return (
    <Box accessibilityLiveRegion={result === null ? 'none' : liveRegion} style={styles.answer}>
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
