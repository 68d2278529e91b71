import type { ComponentType, ReactNode } from 'react';

import { Tabs, tabsOf } from '../controls/Tabs';
import { Feedback, Loaded } from '../data/states';
import type { ResourceState } from '../data/useResource';
import { Footer } from './Screen';

/** The sections of a page, in the order of their tabs. */
export type SectionTable<Key extends string = string> = Readonly<
  Record<Key, { label: string; Section: ComponentType }>
>;

interface SectionsProps<Key extends string, State> {
  of: SectionTable<Key>;
  /** The open section, from `useSection`. */
  section: Key;
  onOpen: (section: Key) => void;
  /** Numbers to show in the tabs of some sections. */
  counts?: Partial<Record<Key, number>>;
  /** Shown below the tabs. It doesn't scroll with the section. */
  note?: ReactNode;
  /** The data of all sections. */
  document: ResourceState<State>;
  error?: string;
  notice?: string;
  /** Wraps the open section, for example in a context that all sections read. */
  children: (state: State, section: ReactNode) => ReactNode;
}

/** The tabs of a page, with the open section below them. */
export function Sections<Key extends string, State>({
  of,
  section,
  onOpen,
  counts,
  note,
  document,
  error,
  notice,
  children,
}: SectionsProps<Key, State>) {
  const { Section } = of[section];
  return (
    <>
      <Tabs value={section} items={tabsOf(of, counts)} onChange={onOpen}>
        {note}
      </Tabs>
      <Loaded of={document}>{(state) => children(state, <Section key={section} />)}</Loaded>
      {/* At the bottom, so that the section doesn't move when a message appears. */}
      <Footer>{error || notice ? <Feedback error={error} notice={notice} /> : null}</Footer>
    </>
  );
}
