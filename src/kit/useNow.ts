import { useState } from 'react';

import { usePoll } from './usePoll';

/** The time in milliseconds, drawn anew every `every` milliseconds while the app is in front. */
export function useNow(every: number, on = true): number {
  const [now, setNow] = useState(Date.now);
  usePoll(() => setNow(Date.now()), { every, about: on });
  return now;
}
