import { useState } from 'react';

import type { SpecialistsState } from '@/core/wire/specialists/document';
import type { SessionUser } from '@/core/wire/user';
import { shared } from '@/kit/data/shared';
import type { LiveDocument } from '@/kit/data/useDocument';
import type { OpenForm } from '@/kit/forms/FormOver';

/** What the sections of the workspace share; each reads it with `useSpecialistWorkspace`. */
export interface SpecialistWorkspace extends Pick<
  LiveDocument<SpecialistsState>,
  'act' | 'send' | 'run' | 'busyWith'
> {
  state: SpecialistsState;
  me: SessionUser;
  /** What the address names: only this listing, only this offer. */
  listing?: number;
  offer?: string;
  /** Opens a form over the workspace; it closes once `save` has gone through. */
  open: OpenForm;
  show: (section: string) => void;
  reload: () => Promise<void>;
  /** What sections keep while another is shown; read with `useKept`. */
  kept: Map<string, unknown>;
}

export const [SpecialistContext, useSpecialistWorkspace] = shared<SpecialistWorkspace>();

/** A state that outlives its section, as filters do. Sections that name it alike share it. */
export function useKept<T>(name: string, initial: T): [T, (value: T) => void] {
  const { kept } = useSpecialistWorkspace();
  const [value, setValue] = useState(() => (kept.has(name) ? (kept.get(name) as T) : initial));
  return [
    value,
    (next) => {
      kept.set(name, next);
      setValue(next);
    },
  ];
}

/** The server takes what forms hold as it was typed: numbers as texts, blanks as empty ones. */
export function asTyped<Values extends object>(values: Values): Record<keyof Values, string> {
  const texts = Object.entries(values).map(([key, value]) => [key, String(value ?? '')]);
  return Object.fromEntries(texts) as Record<keyof Values, string>;
}
