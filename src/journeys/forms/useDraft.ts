import { useState } from 'react';

/** What was written in the forms of this page, for whoever looks something up and comes back. */
export type Drafts = Map<string, object>;

export function useDraft<T extends object>(drafts: Drafts, name: string, blank: () => T) {
  const [draft, setDraft] = useState(() => (drafts.get(name) as T | undefined) ?? blank());
  return {
    draft,
    write(change: Partial<T>): void {
      const next = { ...draft, ...change };
      drafts.set(name, next);
      setDraft(next);
    },
    forget: (): void => void drafts.delete(name),
  };
}
