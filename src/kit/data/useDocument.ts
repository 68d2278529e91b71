import { useState } from 'react';

import type { ActionClient } from '@/core/documents';
import { serial } from '@/lib/serial';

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
}

/** Loads and actions run one at a time, so that a slow load never undoes a later action. */
export function useDocument<T>(
  client: ActionClient<T>,
  deps: readonly unknown[] = [],
): LiveDocument<T> {
  const [desk] = useState(() => ({ queue: serial(), newest: null as T | null }));
  const document = useResource(
    () => desk.queue(async () => (desk.newest = await client.load())),
    deps,
  );
  const { setData, reload } = document;
  const action = useAction();
  const send: LiveDocument<T>['send'] = (name, fields = {}) =>
    orCatchUp(
      () =>
        desk.queue(async () => {
          const sent = typeof fields === 'function' ? fields(desk.newest) : fields;
          desk.newest = await client.act(name, sent);
          setData(desk.newest);
        }),
      reload,
    );

  return {
    document,
    ...action,
    send,
    newest: () => desk.newest,
    act(name, fields, { key = name, done, inTurn = false } = {}) {
      const task = () => send(name, fields);
      return inTurn ? action.inTurn(task, done) : action.run(key, task, done);
    },
  };
}
