import { useEffect } from 'react';
import { useStore } from 'zustand';
import { createStore } from 'zustand/vanilla';

import { privateText } from '@/core/privateFiles';
import { useSession } from '@/core/SessionProvider';
import { table, text as words } from '@/lib/read';
import { serial } from '@/lib/serial';

/** By account and conversation. */
const drafts = createStore<Readonly<Record<string, string>>>(() => ({}));

const place = privateText('chat-drafts.json');
const readDrafts = table(words);
const writing = serial();
let stored: Promise<void> | undefined;

/** What is written and not yet sent. It waits while its writer answers somebody else. */
export function draftOf(account: number | undefined, conversation: number) {
  const key = `${account} ${conversation}`;
  const text = () => drafts.getState()[key] ?? '';
  return {
    key,
    text,
    change(next: (now: string) => string) {
      drafts.setState({ [key]: next(text()) });
      void keep(`${account} `);
    },
  };
}

export function useDraft(conversation: number): string {
  const account = useSession((session) => session.user?.id);
  useEffect(() => void readStored(), []);
  return useStore(drafts, draftOf(account, conversation).text);
}

/** For the next start of the app, but none of those that another account has left here. */
const keep = (own: string) =>
  writing(async () => {
    await readStored();
    const left = Object.entries(drafts.getState()).filter(
      ([key, text]) => text && key.startsWith(own),
    );
    await place.write(JSON.stringify(Object.fromEntries(left)));
  }).catch(() => undefined);

/** Once in the life of the app. What has been typed since it started holds. */
const readStored = () =>
  (stored ??= place.read().then(
    (json) => drafts.setState((now) => ({ ...readDrafts(JSON.parse(json)), ...now })),
    () => undefined,
  ));
