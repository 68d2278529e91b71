import { useState } from 'react';

import type { ActionClient } from '@/core/documents';
import { serialForUser } from '@/core/token';
import { MINUTE } from '@/lib/durations';

import { runOrReload } from './runOrReload';
import { useAction, type Action } from './useAction';
import { useResource, type ResourceState } from './useResource';

export interface LiveDocument<T> extends Action {
  /** For `Loaded`. */
  document: ResourceState<T>;
  /**
   * Sends an action and shows the document that comes back. Returns false if it failed or was refused.
   * `fields` may be a function of the newest document, which includes all earlier actions. `key` and
   * `inTurn` work as in `useAction`.
   */
  act(
    action: string,
    fields?: object | ((newest: T | null) => object),
    options?: { key?: string | number; done?: string; inTurn?: boolean },
  ): Promise<boolean>;
  /** Like `act`, but rejects if the action fails. For forms, which show errors themselves. */
  send(action: string, fields?: object | ((newest: T | null) => object)): Promise<void>;
  /** The document of the last reply, even if it hasn't been rendered yet. */
  newest(): T | null;
  /** Returns the last reply if it is younger than `maxAgeMs` milliseconds, otherwise loads the document. */
  getRecent(maxAgeMs?: number): Promise<T>;
  /** The age of the last reply in milliseconds. */
  age(): number;
}

/** Loads a document and runs actions on it, one at a time: a slow load never undoes a later action. */
export function useDocument<T>(
  client: ActionClient<T>,
  deps: readonly unknown[] = [],
): LiveDocument<T> {
  const [queue] = useState(serialForUser);
  const [{ keep, newest, age }] = useState(lastReply<T>);
  const document = useResource(() => queue(async () => keep(await client.load())), deps);
  const { setData, reload } = document;
  const action = useAction();
  const send: LiveDocument<T>['send'] = (name, fields = {}) =>
    runOrReload(
      () =>
        queue(async () => {
          const body = typeof fields === 'function' ? fields(newest()) : fields;
          setData(keep(await client.act(name, body)));
        }),
      reload,
    );

  return {
    document,
    ...action,
    send,
    newest,
    getRecent: (maxAgeMs = MINUTE) =>
      queue(async () => {
        const lastDocument = newest();
        // A negative age means that the phone's clock was set back: the true age is unknown.
        if (lastDocument !== null && age() >= 0 && age() < maxAgeMs) return lastDocument;
        const reply = keep(await client.load());
        setData(reply);
        return reply;
      }),
    age,
    act(name, fields, { key = name, done, inTurn = false } = {}) {
      const task = () => send(name, fields);
      return inTurn ? action.inTurn(task, done) : action.run(key, task, done);
    },
  };
}

function lastReply<T>() {
  let newest: T | null = null;
  let receivedAt = 0;
  return {
    keep(reply: T): T {
      receivedAt = Date.now();
      newest = reply;
      return reply;
    },
    newest: () => newest,
    age: () => Date.now() - receivedAt,
  };
}
