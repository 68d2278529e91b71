import { useState, type Dispatch, type SetStateAction } from 'react';

/** The unsent forms of the page by name, kept while the user looks at another part of the page. */
export type Written = Readonly<Record<string, object>>;
export type Drafts = readonly [Written, Dispatch<SetStateAction<Written>>];

export function useDraft<T extends object>(
  [written, setWritten]: Drafts,
  name: string,
  blank: () => T,
) {
  const [first] = useState(blank);
  const draft = (written[name] as T | undefined) ?? first;
  return {
    draft,
    write: (change: Partial<T>) => setWritten({ ...written, [name]: { ...draft, ...change } }),
    forget: () =>
      setWritten((now) => Object.fromEntries(Object.entries(now).filter(([key]) => key !== name))),
  };
}
