import { useIsFocused } from 'expo-router';
import { useCallback, useEffect, useEffectEvent, useRef, useState } from 'react';

import { listenToEvents } from '@/core/eventStream';
import { Cl } from '@/core/listingApi';

/** Nothing is sent when somebody stops typing, so the hint disappears after this time. */
const TYPING_MS = 8000;
const PING_EVERY_MS = 3000;

/** Listens for changes of the open conversation. Returns whether the other person is typing. */
export function useLiveChat(id: number, signedIn: boolean, onUpdate: () => void): boolean {
  const enabled = useIsFocused() && signedIn;
  const [typing, setTyping] = useState(false);
  const update = useEffectEvent(onUpdate);

  useEffect(() => {
    if (!enabled || !id) return;
    let timer: ReturnType<typeof setTimeout> | undefined;
    function showTyping(isTyping: boolean) {
      clearTimeout(timer);
      setTyping(isTyping);
      if (isTyping) timer = setTimeout(() => setTyping(false), TYPING_MS);
    }
    const stopListening = listenToEvents(`/api/m/conversations/${id}/stream`, (event, data) => {
      if (event === 'typing' && data) showTyping(JSON.parse(data).typing === true);
      if (event === 'update') {
        showTyping(false);
        update();
      }
    });
    return () => {
      stopListening();
      showTyping(false);
    };
  }, [id, enabled]);

  return typing;
}

/** Returns a function that tells the other person that the user is typing. Call it at every change. */
export function useTypingPing(id: number): () => void {
  const lastPing = useRef(0);
  return useCallback(() => {
    if (Date.now() - lastPing.current < PING_EVERY_MS) return;
    lastPing.current = Date.now();
    Cl.typing(id).catch(() => undefined);
  }, [id]);
}
