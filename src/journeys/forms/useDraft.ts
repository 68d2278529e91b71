import { useState, type Dispatch, type SetStateAction } from 'react';

/** The unsent forms of the page by name, kept while the user looks at another part of the page. */
export type DraftsByName = Readonly<Record<string, object>>;
export type DraftsState = readonly [DraftsByName, Dispatch<SetStateAction<DraftsByName>>];

export function useDraft<T extends object>(
  [drafts, setDrafts]: DraftsState,
  name: string,
  createDraft: () => T,
) {
  const [initialDraft] = useState(createDraft);
  const draft = (drafts[name] as T | undefined) ?? initialDraft;
  return {
    draft,
    write: (change: Partial<T>) => setDrafts({ ...drafts, [name]: { ...draft, ...change } }),
    forget: () =>
      setDrafts((drafts) =>
        Object.fromEntries(Object.entries(drafts).filter(([key]) => key !== name)),
      ),
  };
}
