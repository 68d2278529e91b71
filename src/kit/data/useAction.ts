import { useRef, useState } from 'react';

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
  const [shown, setShown] = useState(NOTHING);
  const [error, setError] = useState('');
  const [notice, setNotice] = useState('');

  function mark(keys: Iterable<Key>) {
    running.current = new Set(keys);
    setShown(running.current);
  }

  function forget(): void {
    setError('');
    setNotice('');
  }

  async function start(key: Key, task: Task, done = ''): Promise<boolean> {
    if (running.current.has(key)) return false;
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
    mark([...running.current].filter((other) => other !== key));
    return worked;
  }

  return {
    run: (first: Key | Task, second?: Task | string, third?: string) =>
      typeof first === 'function'
        ? start('', first, second as string | undefined)
        : start(first, second as Task, third),
    busy: shown.size > 0,
    busyWith: (key) => shown.has(key),
    error,
    notice,
    forget,
  };
}

const NOTHING: ReadonlySet<Key> = new Set();
