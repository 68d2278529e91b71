import { useState } from 'react';

import type { ActionClient } from '@/core/documents';
import { serialForUser } from '@/core/token';
import { MINUTE } from '@/lib/durations';

import { orCatchUp } from './orCatchUp';
import { useAction, type Action } from './useAction';
import { useResource, type ResourceState } from './useResource';

export interface LiveDocument<T> extends Action {
  /** For `Loaded`. */
  document: ResourceState<T>;
  /**
   * Sends an action and puts the reply in place; false when it failed or was refused. A function as
   * `fields` reads the newest document, with the outcome of all actions before this one.
   * `key` tells rows apart, as for `useAction`; `inTurn` refuses no press, as there.
   */
  act(
    action: string,
    fields?: object | ((newest: T | null) => object),
    options?: { key?: string | number; done?: string; inTurn?: boolean },
  ): Promise<boolean>;
  /** The same for a form, which waits and shows failures itself: it rejects with them. */
  send(action: string, fields?: object | ((newest: T | null) => object)): Promise<void>;
  /** The document of the last reply, also before it has been drawn. */
  newest(): T | null;
  /** The same as others have left it by now: it loads again, unless the last reply is younger than this. */
  latest(youngerThan?: number): Promise<T>;
  /** How long ago the last reply came, in milliseconds. */
  age(): number;
}

/** Loads and actions run one at a time, so that a slow load never undoes a later action. */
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
    orCatchUp(
      () =>
        queue(async () => {
          const sent = typeof fields === 'function' ? fields(newest()) : fields;
          setData(keep(await client.act(name, sent)));
        }),
      reload,
    );

  return {
    document,
    ...action,
    send,
    newest,
    latest: (youngerThan = MINUTE) =>
      queue(async () => {
        const known = newest();
        // Below zero the phone's clock was set back: nobody knows how old it is.
        if (known !== null && age() >= 0 && age() < youngerThan) return known;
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
  let came = 0;
  return {
    keep(reply: T): T {
      came = Date.now();
      newest = reply;
      return reply;
    },
    newest: () => newest,
    age: () => Date.now() - came,
  };
}
