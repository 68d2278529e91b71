import { useSyncExternalStore } from 'react';

import { appActivity } from '@/platform/appState';

/**
 * The time in milliseconds. The component renders again every `intervalMs` milliseconds while the app is in the
 * foreground. Equal intervals share one timer, so all countdowns in a list change together.
 */
export function useNow(intervalMs: number, active = true): number {
  const clock = clockOf(intervalMs);
  return useSyncExternalStore(active ? clock.subscribe : subscribeToNothing, clock.now, clock.now);
}

/**
 * Returns the function's result for the current time, such as how long ago something was. Renders again only
 * when that changes.
 */
export function useByMinute<T extends string | boolean>(compute: (now: number) => T): T {
  const clock = clockOf(60_000);
  const getSnapshot = () => compute(clock.now());
  return useSyncExternalStore(clock.subscribe, getSnapshot, getSnapshot);
}

interface Clock {
  now: () => number;
  subscribe: (listener: () => void) => () => void;
}

const clocks = new Map<number, Clock>();

function clockOf(intervalMs: number): Clock {
  const existing = clocks.get(intervalMs);
  if (existing) return existing;
  const clock = newClock(intervalMs);
  clocks.set(intervalMs, clock);
  return clock;
}

function newClock(intervalMs: number): Clock {
  const listeners = new Set<() => void>();
  let time = 0;
  let timer: ReturnType<typeof setTimeout> | undefined;
  let stopWatching = () => {};

  function tick() {
    clearTimeout(timer);
    if (appActivity.isActive()) timer = setTimeout(tick, intervalMs);
    time = Date.now();
    listeners.forEach((listener) => listener());
  }

  function stop() {
    clearTimeout(timer);
    stopWatching();
  }

  return {
    now() {
      // `time` isn't updated while there are no listeners or the phone sleeps.
      if (Math.abs(Date.now() - time) > intervalMs) time = Date.now();
      return time;
    },
    subscribe(listener) {
      listeners.add(listener);
      if (listeners.size === 1) {
        const cleanups = [
          appActivity.onActive(tick),
          appActivity.onInactive(() => clearTimeout(timer)),
        ];
        stopWatching = () => cleanups.forEach((cleanup) => cleanup());
        if (appActivity.isActive()) timer = setTimeout(tick, intervalMs);
      }
      return () => {
        listeners.delete(listener);
        if (!listeners.size) stop();
      };
    },
  };
}

const subscribeToNothing = () => () => {};
