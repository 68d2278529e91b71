import type { ReactNode } from 'react';

import type { Glyph } from './Icon';
import { IconTile } from './menu';
import { Box } from './primitives';
import { Text } from './Text';
import { ui } from './ui';

interface SectionTitleProps {
  title: string;
  icon?: Glyph;
  children?: ReactNode;
}

/** Opens a section of a screen. `children` stand at its end, as a link to the rest. */
export function SectionTitle({ title, icon, children }: SectionTitleProps) {
  return (
    <Box style={ui.between}>
      {icon ? <IconTile Icon={icon} size={34} /> : null}
      <Text accessibilityRole="header" weight="bold" size={17} style={styles.title}>
        {title}
      </Text>
      {children ? <Box>{children}</Box> : null}
    </Box>
  );
}

const styles = { title: { flex: 1 } } as const;
