import { useState } from 'react';

import { commerce } from '@/core/commerceApi';
import type { Id } from '@/core/wire/id';
import { readShopper } from '@/core/wire/shopper';
import { runOrReload } from '@/kit/data/runOrReload';
import { useAction } from '@/kit/data/useAction';
import { useResource } from '@/kit/data/useResource';

/** The shop's profile of the signed-in user, and `act`, which changes it. */
export function useShopper() {
  const profile = useResource(() => commerce.me().then(readShopper));
  const { run, busy, busyWith, error } = useAction();
  const [notice, setNotice] = useState('');
  return {
    profile,
    busy,
    busyWith: (action: string, id: Id = '') => busyWith(action + id),
    error,
    notice: error ? '' : notice,
    /** Returns false if the action failed. The last parameter turns the reply into the message to show. */
    act(
      action: string,
      fields: { id?: Id; [field: string]: unknown } = {},
      noticeOf: (reply: unknown) => string = () => '',
    ): Promise<boolean> {
      setNotice('');
      return run(action + (fields.id ?? ''), async () => {
        const reply = await runOrReload(() => commerce.act(action, fields), profile.reload);
        setNotice(noticeOf(reply));
        await profile.reload();
      });
    },
  };
}

export type Shopper = ReturnType<typeof useShopper>;
