import type { ReactNode } from 'react';

import { Box } from './primitives';
import { Text } from './Text';
import { ui } from './ui';

/** Opens a section of a screen. `children` stand at its end, as a link to the rest. */
export function SectionTitle({ title, children }: { title: string; children?: ReactNode }) {
  return (
    <Box style={ui.between}>
      <Text accessibilityRole="header" weight="bold" size={17} style={styles.title}>
        {title}
      </Text>
      {children}
    </Box>
  );
}

const styles = { title: { flex: 1 } } as const;
