import { use, useEffect, useEffectEvent, useRef, type ReactNode } from 'react';
import type { View } from 'react-native';

import { Box } from '../look/primitives';
import { FocusReport } from './focusReport';

export interface ReachableProps {
  wanted: boolean;
  /** Changes each time that the form is refused. */
  asked: unknown;
  children: ReactNode;
}

/** Scrolls a field into view when the form is refused because of it. */
export function ScrollIntoView({ wanted, asked, children }: ReachableProps) {
  const box = useRef<View>(null);
  const reach = use(FocusReport);
  const follow = useEffectEvent(() => wanted && reach(box.current));
  useEffect(() => void follow(), [asked]);
  return (
    <Box ref={box} style={styles.field}>
      {children}
    </Box>
  );
}

const styles = { field: { gap: 6 } } as const;
