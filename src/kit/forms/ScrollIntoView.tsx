import { use, useEffect, useEffectEvent, useRef, type ReactNode } from 'react';
import type { View } from 'react-native';

import { Box } from '../look/primitives';
import { KeepVisible } from './keepVisible';

export interface ScrollIntoViewProps {
  when: boolean;
  /** A new value scrolls, if `when` is true. A form passes the number of its refused attempts. */
  trigger: unknown;
  children: ReactNode;
}

/** Scrolls its content into view, for example a field because of which a form was refused. */
export function ScrollIntoView({ when, trigger, children }: ScrollIntoViewProps) {
  const box = useRef<View>(null);
  const keepVisible = use(KeepVisible);
  const follow = useEffectEvent(() => when && keepVisible(box.current));
  useEffect(() => void follow(), [trigger]);
  return (
    <Box ref={box} style={styles.field}>
      {children}
    </Box>
  );
}

const styles = { field: { gap: 6 } } as const;
