import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { useUnfinished } from '@/core/unfinished';
import { mayHaveArrived } from '@/core/keyedWrites';
import { Api } from '@/core/marketApi';
import type { ChatThread } from '@/core/wire/conversation';
import { notifyError, wantsRetry } from '@/kit/data/errors';

import { useDoubtful, type draftOf } from '../useDraft';
import { arrivals, type Outgoing } from './model';
import type { Thread } from './useThread';

interface Outbox {
  outgoing: readonly Outgoing[];
  sendText: (body: string) => void;
  sendPhoto: (photo: { uri: string; type: string }, caption: string) => void;
}

/** Shows messages while they are sent. The text of those that fail returns to the input. */
export function useOutbox(
  id: number,
  { thread, refresh, newest, afterNextLoad }: Thread,
  draft: ReturnType<typeof draftOf>,
): Outbox {
  const [outgoing, setOutgoing] = useState<readonly Outgoing[]>([]);
  const all = useRef<readonly Outgoing[]>([]);
  const texts = useRef<Outgoing[]>([]);
  useUnfinished(outgoing.some(({ taken }) => !taken));

  const givenBack = useDoubtful(draft);
  const clearUp = useEffectEvent((now: ChatThread) => {
    const arrived = arrivals(now, givenBack);
    if (!arrived.size) return;
    for (const { key, body } of givenBack) {
      if (arrived.has(key)) draft.change((typed) => withoutFirst(typed, body));
    }
    draft.doubt(givenBack.filter(({ key }) => !arrived.has(key)));
  });
  useEffect(() => {
    if (thread) clearUp(thread);
  }, [thread, givenBack]);

  function change(next: readonly Outgoing[]) {
    all.current = next;
    setOutgoing(next);
  }

  /** Id of the newest known message. A message that is sent now comes after it. */
  function newestId(): number {
    const known = newest();
    // Before the first load no message may count as this one: an old one may have the same text.
    return known ? (known.messages.at(-1)?.id ?? 0) : Number.MAX_SAFE_INTEGER;
  }

  function add(what: Pick<Outgoing, 'kind' | 'body' | 'photo'>): Outgoing {
    const one = {
      ...what,
      key: `out ${all.current.length} ${Date.now()}`,
      at: new Date().toISOString(),
      after: newestId(),
      taken: false,
    };
    change([...all.current, one]);
    // The texts that had returned to the input are being sent again. Equal texts typed from now on are new.
    if (draft.doubtful().length) draft.doubt([]);
    return one;
  }

  function mark({ key }: Outgoing, news: Partial<Outgoing>) {
    change(all.current.map((one) => (one.key === key ? { ...one, ...news } : one)));
  }

  function hasArrived({ key }: Outgoing): boolean {
    const thread = newest();
    return thread ? arrivals(thread, all.current).has(key) : false;
  }

  /** Sends a message; returns the error, if any. After a lost reply it checks whether the message arrived. */
  async function deliver(one: Outgoing, send: () => Promise<unknown>): Promise<unknown> {
    try {
      await send();
    } catch (failure) {
      await refresh();
      if (!hasArrived(one)) return failure;
    }
    mark(one, { taken: true });
    afterNextLoad(() => mark(one, { listed: true }));
    void refresh();
    return undefined;
  }

  function takeBack(lost: readonly Outgoing[], failure: unknown) {
    const keys = new Set(lost.map(({ key }) => key));
    change(all.current.filter(({ key }) => !keys.has(key)));
    // Only the first message was sent, the others were still waiting.
    const [first] = lost;
    if (first && mayHaveArrived(failure)) {
      // The loaded messages don't contain it, so only a later one can be the same.
      draft.doubt([...draft.doubtful(), { ...first, after: newestId() }]);
    }
    const words = lost.map(({ body }) => body).join('\n');
    draft.change((typed) => [words, typed].filter(Boolean).join('\n'));
  }

  /** Sends one message after another, so that they arrive in the order in which they were written. */
  async function sendWaiting() {
    while (texts.current[0]) {
      const one = texts.current[0];
      const { body, after } = one;
      const failure = await deliver(one, () => Api.send(id, body, after));
      if (failure) {
        takeBack(texts.current.splice(0), failure);
        return notifyError(failure);
      }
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
      const send = () => Api.sendChatImage(id, uri, type, caption || undefined);
      let failure = await deliver(one, send);
      // Without this question the user would have to pick the photo again.
      while (mayHaveArrived(failure) && (await wantsRetry(failure))) {
        failure = await deliver(one, send);
      }
      if (!failure || hasArrived(one)) return;
      takeBack([one], failure);
      if (!mayHaveArrived(failure)) notifyError(failure);
    },
  };
}

/** Removes a message that has arrived from the beginning of the unsent text. */
function withoutFirst(typed: string, words: string): string {
  if (typed === words) return '';
  return words && typed.startsWith(`${words}\n`) ? typed.slice(words.length + 1) : typed;
}
