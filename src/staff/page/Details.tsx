/*
 * Draws a heading row that shows or hides its children at each press. Hidden children are not
 * mounted, so a section nested inside forgets whether it was open.
 */
import ChevronDown from 'lucide-react-native/icons/chevron-down';
import ChevronUp from 'lucide-react-native/icons/chevron-up';
import { useState } from 'react';

import type { AdminDetails } from '@/core/wire/staffPage';
import { Icon } from '@/kit/look/Icon';
import { Box, Tap } from '@/kit/look/primitives';
import { colors } from '@/kit/look/theme';

import { cardStyle } from './looks';
import type { ContainerProps } from './node';
import { Rich } from './Rich';

/** A section of the page that can be collapsed. */
export function Details({ n, form, inCard = false, Node }: ContainerProps<AdminDetails>) {
  // The server's `open` sets the first state only. When the page loads again and this component
  // stays mounted, the user's choice remains.
  const [open, setOpen] = useState(n.open ?? false);
  return (
    <Box style={cardStyle(inCard)}>
      <Tap expanded={open} onPress={() => setOpen(!open)} style={styles.summary}>
        <Box style={styles.words}>
          <Rich c={n.summary} />
        </Box>
        <Icon of={open ? ChevronUp : ChevronDown} size={20} color={colors.ink3} />
      </Tap>
      {open
        ? n.c.map((element, index) => <Node key={index} n={element} form={form} inCard />)
        : null}
    </Box>
  );
}

const styles = {
  summary: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 36 },
  words: { flex: 1 },
} as const;
