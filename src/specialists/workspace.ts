import { useState } from 'react';

import type { SpecialistsState } from '@/core/wire/specialists/document';
import type { SessionUser } from '@/core/wire/user';
import { createSharedContext } from '@/kit/data/createSharedContext';
import type { LiveDocument } from '@/kit/data/useDocument';
import type { OpenForm } from '@/kit/forms/FormOver';

/** The state and actions that all sections share. They read them with `useSpecialistWorkspace`. */
export interface SpecialistWorkspace extends Pick<
  LiveDocument<SpecialistsState>,
  'act' | 'send' | 'run' | 'busyWith'
> {
  state: SpecialistsState;
  me: SessionUser;
  /** The ids of a listing and an offer in the page's address. Sections then show only these. */
  listing?: number;
  offer?: string;
  /** Opens a form over the workspace; it closes once `save` has gone through. */
  open: OpenForm;
  show: (section: string) => void;
  reload: () => Promise<void>;
  /** State that outlives its section, by name. Read it with `useKeptState`. */
  keptState: Map<string, unknown>;
}

export const [SpecialistContext, useSpecialistWorkspace] =
  createSharedContext<SpecialistWorkspace>();

/** State kept while another section is open, such as filters. Sections share it by using the same name. */
export function useKeptState<T>(name: string, initial: T): [T, (value: T) => void] {
  const { keptState } = useSpecialistWorkspace();
  const [value, setValue] = useState(() =>
    keptState.has(name) ? (keptState.get(name) as T) : initial,
  );
  return [
    value,
    (next) => {
      keptState.set(name, next);
      setValue(next);
    },
  ];
}

/** Turns all values into strings: the server expects numbers as strings, and blanks as empty strings. */
export function asTexts<Values extends object>(values: Values): Record<keyof Values, string> {
  const texts = Object.entries(values).map(([key, value]) => [key, String(value ?? '')]);
  return Object.fromEntries(texts) as Record<keyof Values, string>;
}
