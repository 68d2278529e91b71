import { useState } from 'react';

import type { SpecialistsState } from '@/core/wire/specialists/document';
import { useSpecialists } from '@/specialists/useSpecialists';

export type Journeys = ReturnType<typeof useJourneys>;

/** Loads and changes the member's requests and the services they offer. */
export function useJourneys() {
  const { document, act, send, run, newest, busy, busyWith, error } = useSpecialists();
  /** The typed note for the other party, which is sent with the next step or rating. */
  const [note, setNote] = useState('');
  return {
    document,
    newest,
    busy,
    busyWith,
    error,
    note,
    setNote,
    /**
     * Takes a step, unless another step is being sent: each step depends on the result of the previous one.
     */
    act: async (verb: string, fields: object | (() => object)): Promise<boolean> =>
      !busy && act(`journey.${verb}`, fields, { key: verb }),
    refresh: () => run('refresh', document.reload),
    /** Ignores errors: the request then stays marked as unread. */
    markRead: (id: string | number) => void send('journey.read', { id }).catch(() => undefined),
  };
}

export const settingsOf = ({ journeys }: SpecialistsState, listingId: number) =>
  journeys.settings.find((settings) => settings.listing === listingId);
