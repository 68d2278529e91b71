import { useRef, useState } from 'react';

import { serialForUser } from '@/core/token';
import { useUnfinished } from '@/core/unfinished';

import { trackPressTask } from '../look/primitives';
import { message, notifyError } from './errors';

type Key = string | number;
type Task = () => unknown;

export interface Action {
  /**
   * Runs the task of a button. Returns false if it failed or was refused. While it runs, another call with
   * the same key is refused: give each row of a list its own key. `doneText` is the message after a success.
   */
  run(task: Task, doneText?: string): Promise<boolean>;
  run(key: Key, task: Task, doneText?: string): Promise<boolean>;
  /** For settings that are saved at each change. No call is refused: the tasks run one after the other. */
  inTurn(task: Task, doneText?: string): Promise<boolean>;
  /** Whether any task is running. */
  busy: boolean;
  busyWith: (key: Key) => boolean;
  /** The messages for `Feedback`; empty if there are none. */
  error: string;
  notice: string;
  /** Clears `error` and `notice`. */
  clearMessages(): void;
}

/** Runs the tasks of buttons. With `alerts`, failures open an alert, for screens without `Feedback`. */
export function useAction({ alerts = false } = {}): Action {
  // A ref, because state changes only with the next render, and a second press may come before that.
  const running = useRef(NOTHING);
  const [queue] = useState(serialForUser);
  const [runningKeys, setRunningKeys] = useState(NOTHING);
  const [error, setError] = useState('');
  const [notice, setNotice] = useState('');
  const busy = runningKeys.length > 0;
  useUnfinished(busy);

  function mark(keys: readonly Key[]) {
    running.current = keys;
    setRunningKeys(keys);
  }

  function clearMessages(): void {
    setError('');
    setNotice('');
  }

  async function start(key: Key, task: Task, doneText = ''): Promise<boolean> {
    mark([...running.current, key]);
    clearMessages();
    let worked = false;
    try {
      await task();
      setNotice(doneText);
      worked = true;
    } catch (failure) {
      // Lets React remove the previous error first. Screen readers announce an equal text only if it is new.
      await Promise.resolve();
      if (alerts) notifyError(failure);
      else setError(message(failure));
    }
    const position = running.current.indexOf(key);
    mark(running.current.filter((_key, index) => index !== position));
    return worked;
  }

  const runOnce: typeof start = async (key, task, doneText) => {
    if (running.current.includes(key)) return false;
    const reportSuccess = trackPressTask();
    const worked = await start(key, task, doneText);
    if (worked) reportSuccess();
    return worked;
  };

  return {
    run: (keyOrTask: Key | Task, taskOrText?: Task | string, doneText?: string) =>
      typeof keyOrTask === 'function'
        ? runOnce('', keyOrTask, taskOrText as string | undefined)
        : runOnce(keyOrTask, taskOrText as Task, doneText),
    inTurn: (task, doneText) =>
      start(
        IN_TURN,
        () =>
          queue(async () => {
            await task();
            // Removes the message of the previous task.
            clearMessages();
          }),
        doneText,
      ),
    busy,
    busyWith: (key) => runningKeys.includes(key),
    error,
    notice,
    clearMessages,
  };
}

const NOTHING: readonly Key[] = [];
const IN_TURN = 'in turn';
