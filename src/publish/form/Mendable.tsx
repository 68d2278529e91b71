import { createContext, use, type ReactNode } from 'react';

import { ScrollIntoView } from '@/kit/forms/ScrollIntoView';
import { Box } from '@/kit/look/primitives';
import { colors } from '@/kit/look/theme';

import type { Fault } from '../fault';

/** What the form was refused for; null once something has changed. */
export const Refused = createContext<Fault | null>(null);

/** A field that comes into sight, marked, when the form is refused for it. */
export function Mendable({ field, children }: { field: string; children: ReactNode }) {
  const fault = use(Refused);
  const faulty = fault?.field === field;
  return (
    <ScrollIntoView wanted={faulty} asked={fault}>
      {children}
      {faulty ? <Box style={styles.mark} /> : null}
    </ScrollIntoView>
  );
}

const styles = {
  // In the margin: nothing moves for it.
  mark: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    start: -11,
    width: 4,
    borderRadius: 2,
    backgroundColor: colors.red,
  },
} as const;
