import { useIsFocused } from 'expo-router';
import { useRef, useState } from 'react';

import { isMissing } from '@/core/api';
import { Api } from '@/core/marketApi';
import { pollingReader } from '@/core/requests';
import { useSession } from '@/core/SessionProvider';
import { readThread, type ChatThread } from '@/core/wire/conversation';
import { message } from '@/kit/data/errors';
import { usePoll } from '@/kit/data/usePoll';
import { keepSame } from '@/lib/keepSame';

import { markRead } from '../conversations';

const RELOAD_MS = 6000;

export interface ThreadLoader {
  /** Null until the first load. Stays the same when a later one fails. */
  thread: ChatThread | null;
  error: string;
  /** The conversation doesn't exist, or belongs to others. */
  missing: boolean;
  /** Loads the conversation after a running load has ended. Resolves once that is done, never rejects. */
  refresh: () => Promise<void>;
  /** Starts over without waiting for a running request, which may never end. */
  retry: () => void;
  /** The newest loaded conversation, also before React has rendered it. */
  newestThread: () => ChatThread | null;
  /** Calls `callback` once a load that starts after this call has succeeded. */
  afterNextLoad: (callback: () => void) => void;
}

type ThreadState = Pick<ThreadLoader, 'thread' | 'error' | 'missing'>;
const INITIAL_STATE: ThreadState = { thread: null, error: '', missing: false };

/** Loads a conversation again and again while its screen is in front. */
export function useThread(id: number): ThreadLoader {
  const userId = useSession((session) => session.user?.id);
  // Changes when the loaded data may be outdated, for example after a lost connection.
  const revision = useSession((session) => session.revision);
  const focused = useIsFocused();
  const [state, setState] = useState(INITIAL_STATE);
  const [tries, setTries] = useState(0);
  const [readNewest] = useState(() => pollingReader(readThread));
  const newestState = useRef(INITIAL_STATE);
  const callbacks = useRef<(() => void)[]>([]);

  /** Skips unchanged replies: React would keep each of them in memory until the next render. */
  function show(next: ThreadState) {
    const newState = keepSame(newestState.current, next);
    if (newState === newestState.current) return;
    newestState.current = newState;
    setState(newState);
  }

  const refresh = usePoll(
    async (run) => {
      const callbackCount = callbacks.current.length;
      try {
        const reply = await readNewest((options) => Api.thread(id, options));
        if (!run.current) return;
        markRead(id);
        show({ thread: reply, error: '', missing: false });
        callbacks.current.splice(0, callbackCount).forEach((callback) => callback());
      } catch (failure) {
        if (!run.current) return;
        const { thread } = newestState.current;
        show({ thread, error: message(failure), missing: isMissing(failure) });
      }
    },
    // Polling starts over when the text in `active` changes.
    { everyMs: RELOAD_MS, active: focused && userId && `${id} ${revision} ${tries}` },
  );
  const [newestThread] = useState(() => () => newestState.current.thread);
  const [afterNextLoad] = useState(
    () => (callback: () => void) => void callbacks.current.push(callback),
  );

  function retry() {
    show({ ...newestState.current, error: '', missing: false });
    setTries(tries + 1);
  }

  return { ...state, refresh, retry, newestThread, afterNextLoad };
}
