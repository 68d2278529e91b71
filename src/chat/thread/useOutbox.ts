import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { mayHaveArrived } from '@/core/keyedWrites';
import { Api } from '@/core/marketApi';
import { useUnfinished } from '@/core/unfinished';
import type { ChatThread } from '@/core/wire/conversation';
import { notifyError, wantsRetry } from '@/kit/data/errors';

import { useDoubtful, type draftOf } from '../useDraft';
import { arrivals, type Outgoing } from './model';
import type { ThreadLoader } from './useThread';

interface Outbox {
  outgoing: readonly Outgoing[];
  sendText: (body: string) => void;
  sendPhoto: (photo: { uri: string; type: string }, caption: string) => void;
}

/** Shows messages while they are sent. The text of those that fail returns to the input. */
export function useOutbox(
  id: number,
  { thread, refresh, newestThread, afterNextLoad }: ThreadLoader,
  draft: ReturnType<typeof draftOf>,
): Outbox {
  const [outgoing, setOutgoing] = useState<readonly Outgoing[]>([]);
  const outgoingRef = useRef<readonly Outgoing[]>([]);
  const textQueue = useRef<Outgoing[]>([]);
  useUnfinished(outgoing.some(({ taken }) => !taken));

  const doubtful = useDoubtful(draft);
  const removeArrived = useEffectEvent((loadedThread: ChatThread) => {
    const arrived = arrivals(loadedThread, doubtful);
    if (!arrived.size) return;
    for (const { key, body } of doubtful) {
      if (arrived.has(key)) draft.change((text) => withoutArrived(text, body));
    }
    draft.setDoubtful(doubtful.filter(({ key }) => !arrived.has(key)));
  });
  useEffect(() => {
    if (thread) removeArrived(thread);
  }, [thread, doubtful]);

  function updateOutgoing(messages: readonly Outgoing[]) {
    outgoingRef.current = messages;
    setOutgoing(messages);
  }

  /** Id of the newest known message. A message that is sent now comes after it. */
  function newestId(): number {
    const loadedThread = newestThread();
    // Before the first load no message may count as this one: an old one may have the same text.
    return loadedThread ? (loadedThread.messages.at(-1)?.id ?? 0) : Number.MAX_SAFE_INTEGER;
  }

  function add(content: Pick<Outgoing, 'kind' | 'body' | 'photo'>): Outgoing {
    const message = {
      ...content,
      key: `out ${outgoingRef.current.length} ${Date.now()}`,
      at: new Date().toISOString(),
      after: newestId(),
      taken: false,
    };
    updateOutgoing([...outgoingRef.current, message]);
    // The texts that had returned to the input are being sent again. Equal texts typed from now on are new.
    if (draft.doubtful().length) draft.setDoubtful([]);
    return message;
  }

  function mark({ key }: Outgoing, changes: Partial<Outgoing>) {
    updateOutgoing(
      outgoingRef.current.map((message) =>
        message.key === key ? { ...message, ...changes } : message,
      ),
    );
  }

  function hasArrived({ key }: Outgoing): boolean {
    const thread = newestThread();
    return thread ? arrivals(thread, outgoingRef.current).has(key) : false;
  }

  /** Sends a message; returns the error, if any. After a lost reply it checks whether the message arrived. */
  async function deliver(message: Outgoing, send: () => Promise<unknown>): Promise<unknown> {
    try {
      await send();
    } catch (failure) {
      await refresh();
      if (!hasArrived(message)) return failure;
    }
    mark(message, { taken: true });
    afterNextLoad(() => mark(message, { listed: true }));
    void refresh();
    return undefined;
  }

  function returnToDraft(lost: readonly Outgoing[], failure: unknown) {
    const keys = new Set(lost.map(({ key }) => key));
    updateOutgoing(outgoingRef.current.filter(({ key }) => !keys.has(key)));
    // Only the first message was sent, the others were still waiting.
    const [first] = lost;
    if (first && mayHaveArrived(failure)) {
      // The loaded messages don't contain it, so only a later one can be the same.
      draft.setDoubtful([...draft.doubtful(), { ...first, after: newestId() }]);
    }
    const lostText = lost.map(({ body }) => body).join('\n');
    draft.change((text) => [lostText, text].filter(Boolean).join('\n'));
  }

  /** Sends one message after another, so that they arrive in the order in which they were written. */
  async function sendWaiting() {
    while (textQueue.current[0]) {
      const message = textQueue.current[0];
      const { body, after } = message;
      const failure = await deliver(message, () => Api.send(id, body, after));
      if (failure) {
        returnToDraft(textQueue.current.splice(0), failure);
        return notifyError(failure);
      }
      textQueue.current.shift();
    }
  }

  return {
    outgoing,
    sendText(body) {
      textQueue.current.push(add({ kind: 'text', body }));
      if (textQueue.current.length === 1) void sendWaiting();
    },
    async sendPhoto({ uri, type }, caption) {
      const message = add({ kind: 'image', body: caption, photo: uri });
      const send = () => Api.sendChatImage(id, uri, type, caption || undefined);
      let failure = await deliver(message, send);
      // Without this question the user would have to pick the photo again.
      while (mayHaveArrived(failure) && (await wantsRetry(failure))) {
        failure = await deliver(message, send);
      }
      if (!failure || hasArrived(message)) return;
      returnToDraft([message], failure);
      if (!mayHaveArrived(failure)) notifyError(failure);
    },
  };
}

/** Removes a message that has arrived from the beginning of the unsent text. */
function withoutArrived(text: string, message: string): string {
  if (text === message) return '';
  return message && text.startsWith(`${message}\n`) ? text.slice(message.length + 1) : text;
}
