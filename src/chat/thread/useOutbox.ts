import { useRef, useState } from 'react';

import { Api } from '@/core/marketApi';
import { notifyError } from '@/kit/errors';

import { arrivals, type Outgoing } from './model';
import type { Thread } from './useThread';

interface Outbox {
  outgoing: readonly Outgoing[];
  sendText: (body: string) => void;
  sendPhoto: (photo: { uri: string; type: string }, caption: string) => void;
}

/**
 * What is sent stands in the conversation at once. What could not be delivered leaves it again, and
 * its words go back to where they were written.
 */
export function useOutbox(
  id: number,
  { refresh, newest }: Thread,
  giveBack: (words: string) => void,
): Outbox {
  const [outgoing, setOutgoing] = useState<readonly Outgoing[]>([]);
  const all = useRef<readonly Outgoing[]>([]);
  const texts = useRef<Outgoing[]>([]);

  function change(next: readonly Outgoing[]) {
    all.current = next;
    setOutgoing(next);
  }

  function add(what: Pick<Outgoing, 'kind' | 'body' | 'photo'>): Outgoing {
    const one = {
      ...what,
      key: `out ${all.current.length} ${Date.now()}`,
      at: new Date().toISOString(),
      after: newest()?.messages.at(-1)?.id ?? 0,
      taken: false,
    };
    change([...all.current, one]);
    return one;
  }

  /** False when it hasn't arrived. After a broken reply the conversation itself tells. */
  async function deliver(one: Outgoing, send: () => Promise<unknown>): Promise<unknown> {
    try {
      await send();
    } catch (failure) {
      await refresh();
      const thread = newest();
      if (!thread || !arrivals(thread, all.current).has(one.key)) return failure;
    }
    change(all.current.map((other) => (other.key === one.key ? { ...other, taken: true } : other)));
    void refresh();
    return undefined;
  }

  function takeBack(lost: readonly Outgoing[], failure: unknown) {
    const keys = new Set(lost.map(({ key }) => key));
    change(all.current.filter(({ key }) => !keys.has(key)));
    giveBack(lost.map(({ body }) => body).join('\n'));
    notifyError(failure);
  }

  /** One after the other: they arrive in the order in which they were written. */
  async function sendWaiting() {
    for (let one = texts.current[0]; one; one = texts.current[0]) {
      const { body } = one;
      const failure = await deliver(one, () => Api.send(id, body));
      if (failure) return takeBack(texts.current.splice(0), failure);
      texts.current.shift();
    }
  }

  return {
    outgoing,
    sendText(body) {
      texts.current.push(add({ kind: 'text', body }));
      if (texts.current.length === 1) void sendWaiting();
    },
    async sendPhoto({ uri, type }, caption) {
      const one = add({ kind: 'image', body: caption, photo: uri });
      const failure = await deliver(one, () =>
        Api.sendChatImage(id, uri, type, caption || undefined),
      );
      if (failure) takeBack([one], failure);
    },
  };
}
