import type { ComponentType, ReactNode } from 'react';

import { Tabs, tabsOf } from '../controls/Tabs';
import { Feedback, Loaded } from '../data/states';
import type { ResourceState } from '../data/useResource';
import { Footer } from './Screen';

/** The sections of a workspace, in the order of their tabs. */
export type SectionTable<Key extends string = string> = Readonly<
  Record<Key, { label: string; Section: ComponentType }>
>;

interface SectionsProps<Key extends string, State> {
  of: SectionTable<Key>;
  /** Which one is open, as `useSection` gives it. */
  open: Key;
  onOpen: (section: Key) => void;
  /** How many things are in some of them. */
  counts?: Partial<Record<Key, number>>;
  /** Stays in sight with the tabs. */
  note?: ReactNode;
  /** What all sections read. */
  document: ResourceState<State>;
  error?: string;
  notice?: string;
  /** Puts the open section where it finds what they share. */
  children: (state: State, section: ReactNode) => ReactNode;
}

/** A workspace of several sections, one of them open. */
export function Sections<Key extends string, State>({
  of,
  open,
  onOpen,
  counts,
  note,
  document,
  error,
  notice,
  children,
}: SectionsProps<Key, State>) {
  const { Section } = of[open];
  return (
    <>
      <Tabs value={open} items={tabsOf(of, counts)} onChange={onOpen}>
        {note}
      </Tabs>
      <Loaded of={document}>{(state) => children(state, <Section key={open} />)}</Loaded>
      {/* Under the page, which doesn't move for it. */}
      <Footer>{error || notice ? <Feedback error={error} notice={notice} /> : null}</Footer>
    </>
  );
}
