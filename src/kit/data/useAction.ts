import { useRef, useState } from 'react';

import { useUnfinished } from '@/core/unfinished';
import { serialForUser } from '@/core/token';

import { beginsByPress } from '../look/primitives';
import { message, notifyError } from './errors';

type Key = string | number;
type Task = () => unknown;

export interface Action {
  /**
   * Runs what a press asks for; false when it failed or was refused. A second press with the same
   * key is refused until the first has ended: give each row of a list its own key.
   * `done` is the sentence shown after a success.
   */
  run(task: Task, done?: string): Promise<boolean>;
  run(key: Key, task: Task, done?: string): Promise<boolean>;
  /**
   * For a setting that saves by itself: no press is refused. They go out one after the other, so that
   * the last one counts.
   */
  inTurn(task: Task, done?: string): Promise<boolean>;
  /** Whether anything is under way. */
  busy: boolean;
  busyWith: (key: Key) => boolean;
  /** What `Feedback` shows; the empty text when there is nothing to say. */
  error: string;
  notice: string;
  /** Takes back what it shows. */
  forget(): void;
}

/** With `alerts`, failures open the error alert, for screens without a line to show them in. */
export function useAction({ alerts = false } = {}): Action {
  // State alone would let a second press through before the first has been drawn.
  const running = useRef(NOTHING);
  const [queue] = useState(serialForUser);
  const [shown, setShown] = useState(NOTHING);
  const [error, setError] = useState('');
  const [notice, setNotice] = useState('');
  const busy = shown.length > 0;
  useUnfinished(busy);

  function mark(keys: readonly Key[]) {
    running.current = keys;
    setShown(keys);
  }

  function forget(): void {
    setError('');
    setNotice('');
  }

  async function start(key: Key, task: Task, done = ''): Promise<boolean> {
    mark([...running.current, key]);
    forget();
    let worked = false;
    try {
      await task();
      setNotice(done);
      worked = true;
    } catch (failure) {
      // The last refusal leaves the screen first: the same words are said again only where they come anew.
      await Promise.resolve();
      if (alerts) notifyError(failure);
      else setError(message(failure));
    }
    const place = running.current.indexOf(key);
    mark(running.current.filter((_key, at) => at !== place));
    return worked;
  }

  const once: typeof start = async (key, task, done) => {
    if (running.current.includes(key)) return false;
    const isDone = beginsByPress();
    const worked = await start(key, task, done);
    if (worked) isDone();
    return worked;
  };

  return {
    run: (first: Key | Task, second?: Task | string, third?: string) =>
      typeof first === 'function'
        ? once('', first, second as string | undefined)
        : once(first, second as Task, third),
    inTurn: (task, done) =>
      start(
        IN_TURN,
        () =>
          queue(async () => {
            await task();
            // How the one before it went no longer matters.
            forget();
          }),
        done,
      ),
    busy,
    busyWith: (key) => shown.includes(key),
    error,
    notice,
    forget,
  };
}

const NOTHING: readonly Key[] = [];
const IN_TURN = 'in turn';
