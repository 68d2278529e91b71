import { createContext, use, type ReactNode } from 'react';

import { ScrollIntoView } from '@/kit/forms/ScrollIntoView';
import { Box } from '@/kit/look/primitives';
import { colors } from '@/kit/look/theme';

import type { Fault } from '../fault';

/** The error of the form's last check; null once the user has changed something. */
export const CheckErrorContext = createContext<Fault | null>(null);

/** Marks its field and scrolls to it if the last check found an error there. */
export function CheckedField({ field, children }: { field: string; children: ReactNode }) {
  const fault = use(CheckErrorContext);
  const faulty = fault?.field === field;
  return (
    <ScrollIntoView when={faulty} trigger={fault}>
      {children}
      {faulty ? <Box style={styles.mark} /> : null}
    </ScrollIntoView>
  );
}

const styles = {
  // In the margin, so that the field doesn't move.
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
