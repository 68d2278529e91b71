import { useEffect, useEffectEvent, useState } from 'react';

/**
 * Looks something up whenever `subject` changes, as while somebody types: null until it is found, and
 * when that fails. Only the newest subject counts; null asks for nothing. What a screen shows of its own
 * has `useResource`, which also loads again when the screen is come back to.
 */
export function useLookup<T>(
  subject: string | null,
  load: () => Promise<T>,
  {
    delay = 0,
    keep = false,
    known,
  }: {
    /** How long the subject must stay the same, in milliseconds. */
    delay?: number;
    /** Keeps what another subject found until there is something new. */
    keep?: boolean;
    /** What was found for the first subject before anybody asked here. */
    known?: T;
  } = {},
): T | null {
  const [found, setFound] = useState<{ subject: string; data: T } | null>(() =>
    subject !== null && known !== undefined ? { subject, data: known } : null,
  );
  if (found && subject === null) setFound(null);

  const lookUp = useEffectEvent(load);
  useEffect(() => {
    if (subject === null) return;
    let current = true;
    async function find(looked: string) {
      const data = await lookUp().catch(() => undefined);
      if (current && data !== undefined) {
        setFound((now) =>
          now?.subject === looked && now.data === data ? now : { subject: looked, data },
        );
      }
    }
    const timer = delay ? setTimeout(find, delay, subject) : void find(subject);
    return () => {
      current = false;
      clearTimeout(timer);
    };
  }, [subject, delay]);

  return found && (keep || found.subject === subject) ? found.data : null;
}
