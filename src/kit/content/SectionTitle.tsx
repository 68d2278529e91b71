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

/** The heading of a section. `children` go to the end of the line, such as a link to all items. */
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
