import { useEffect, useEffectEvent, useState } from 'react';

/**
 * Loads a result whenever `subject` changes, as while the user types. Returns null until then, after a failure,
 * and if `subject` is null. A screen's own content needs `useResource`, which also loads again when the user
 * returns.
 */
export function useLookup<T>(
  subject: string | null,
  load: () => Promise<T>,
  {
    delayMs = 0,
    keepPrevious = false,
    initialResult,
  }: {
    /** How long the subject must stay the same, in milliseconds. */
    delayMs?: number;
    /** Returns the previous subject's result until there is a new one. */
    keepPrevious?: boolean;
    /** The result for the first subject, if it is known already. */
    initialResult?: T;
  } = {},
): T | null {
  const [result, setResult] = useState<{ subject: string; data: T } | null>(() =>
    subject !== null && initialResult !== undefined ? { subject, data: initialResult } : null,
  );
  // Without a subject the result is forgotten, or `keepPrevious` would return it for the next subject.
  if (result && subject === null) setResult(null);

  const lookUp = useEffectEvent(load);
  useEffect(() => {
    if (subject === null) return;
    let current = true;
    async function find(searched: string) {
      const data = await lookUp().catch(() => undefined);
      if (current && data !== undefined) {
        setResult((previous) =>
          previous?.subject === searched && previous.data === data
            ? previous
            : { subject: searched, data },
        );
      }
    }
    let timer: ReturnType<typeof setTimeout> | undefined;
    if (delayMs) timer = setTimeout(find, delayMs, subject);
    else void find(subject);
    return () => {
      current = false;
      clearTimeout(timer);
    };
  }, [subject, delayMs]);

  return result && (keepPrevious || result.subject === subject) ? result.data : null;
}
