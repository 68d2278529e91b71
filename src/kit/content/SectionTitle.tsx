import type { ReactNode } from 'react';

import { IconTile } from '../controls/menu';
import type { Glyph } from '../look/Icon';
import { Box } from '../look/primitives';
import { Text } from '../look/Text';
import { ui } from '../look/ui';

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
