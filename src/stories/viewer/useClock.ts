import { useEffect, useEffectEvent, useRef } from 'react';

/** The shortest time left after a pause, so that the end of the story can be seen. */
const MIN_LEFT_MS = 60;

/** Calls `onEnd` once a story has played for `ms`. A pause stops the clock, a new key resets it. */
export function useClock(key: string, ms: number, playing: boolean, onEnd: () => void): void {
  const end = useEffectEvent(onEnd);
  const clock = useRef({ key, playedMs: 0 });
  useEffect(() => {
    if (clock.current.key !== key) clock.current = { key, playedMs: 0 };
    if (!playing) return;
    const storyClock = clock.current;
    const startTime = performance.now();
    const timer = setTimeout(() => end(), Math.max(MIN_LEFT_MS, ms - storyClock.playedMs));
    return () => {
      clearTimeout(timer);
      storyClock.playedMs += performance.now() - startTime;
    };
  }, [key, ms, playing]);
}
