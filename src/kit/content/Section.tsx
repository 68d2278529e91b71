import type { ReactNode } from 'react';

import type { Glyph } from '../look/Icon';
import { Box } from '../look/primitives';
import { Card } from './Card';
import { SectionTitle } from './SectionTitle';

interface SectionProps {
  title?: string;
  icon?: Glyph;
  /** Shown at the end of the title's line. */
  hint?: ReactNode;
  children: ReactNode;
}

/** A titled card that is one section of a longer page. */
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

/** Wraps the `MenuRow`s of a section, so that their icons align with its other content. */
export function SectionRows({ children }: { children: ReactNode }) {
  return <Box style={styles.rows}>{children}</Box>;
}

const styles = {
  rows: { marginHorizontal: -14, marginBottom: -10 },
} as const;
