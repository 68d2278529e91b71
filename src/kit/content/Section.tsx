import type { ReactNode } from 'react';

import type { Glyph } from '../look/Icon';
import { Box } from '../look/primitives';
import { Card } from './Card';
import { SectionTitle } from './SectionTitle';

interface SectionProps {
  title?: string;
  icon?: Glyph;
  /** At the far end of the title. */
  hint?: ReactNode;
  children: ReactNode;
}

/** A card of a longer page, about one thing. */
export function Section({ title, icon, hint, children }: SectionProps) {
  return (
    <Card gap={12}>
      {title ? (
        <SectionTitle title={title} icon={icon}>
          {hint}
        </SectionTitle>
      ) : null}
      {children}
    </Card>
  );
}

/** `MenuRow`s in a section: their icons stand in line with the rest of it. */
export function SectionRows({ children }: { children: ReactNode }) {
  return <Box style={styles.rows}>{children}</Box>;
}

const styles = {
  rows: { marginHorizontal: -14, marginBottom: -10 },
} as const;
