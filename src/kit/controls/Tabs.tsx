import type { ReactNode } from 'react';

import { mayChangeSection } from '../forms/useUnsaved';
import { Box } from '../look/primitives';
import { ui } from '../look/ui';
import { Choices, type ChoicesProps } from './Choice';

interface TabsProps<T> extends Pick<ChoicesProps<T>, 'value' | 'items' | 'onChange'> {
  /** Shown below the tabs, which don't scroll with the page. */
  children?: ReactNode;
}

/** A tab bar for the sections of a screen. Asks before the user leaves one with unsaved input. */
export function Tabs<T>({ children, onChange, ...choices }: TabsProps<T>) {
  async function changeSection(section: T) {
    if (section !== choices.value && (await mayChangeSection())) onChange(section);
  }
  return (
    <Box style={[ui.column, styles.bar]}>
      <Choices oneLine toEdges {...choices} onChange={(section) => void changeSection(section)} />
      {children}
    </Box>
  );
}

/** Returns a tab for each section in the table, with its count if there is one. */
export const tabsOf = <Key extends string>(
  sections: Readonly<Record<Key, { label: string }>>,
  counts: Partial<Record<Key, number>> = {},
) =>
  (Object.keys(sections) as Key[]).map((value) => {
    const { label } = sections[value];
    const count = counts[value];
    return { value, label: count === undefined ? label : `${label} (${count})` };
  });

const styles = {
  bar: { paddingHorizontal: 20, paddingTop: 10, paddingBottom: 4, gap: 10 },
} as const;
