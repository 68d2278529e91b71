import { useState } from 'react';

import type { SpecialistsState } from '@/core/wire/specialists/document';
import { useSpecialists } from '@/specialists/useSpecialists';

export type Journeys = ReturnType<typeof useJourneys>;

/** The member's requests and offers, and the one way to change them. */
export function useJourneys() {
  const { document, act, send, run, newest, busy, busyWith, error } = useSpecialists();
  /** What the other side reads with the next step, or with a rating. */
  const [note, setNote] = useState('');
  return {
    document,
    newest,
    busy,
    busyWith,
    error,
    note,
    setNote,
    /** One at a time: each step is judged by what the one before has left. */
    act: async (verb: string, fields: object | (() => object)): Promise<boolean> =>
      !busy && act(`journey.${verb}`, fields, { key: verb }),
    refresh: () => run('refresh', document.reload),
    /** Nobody has to hear of it when this fails: the request stays marked. */
    markRead: (id: string | number) => void send('journey.read', { id }).catch(() => undefined),
  };
}

export const settingsOf = ({ journeys }: SpecialistsState, listing: number) =>
  journeys.settings.find((one) => one.listing === listing);
