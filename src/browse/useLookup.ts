import { useEffect, useEffectEvent, useState } from 'react';

/**
 * An extra that a screen can do without: what `load` found for `subject`, null until it has. Only
 * the newest subject counts, and a failure shows nothing. No subject, no request.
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
