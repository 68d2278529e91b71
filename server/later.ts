import type { State } from './state';

export interface ScheduledCallback {
  at: number;
  callback: () => void;
}

/** Schedules a callback by the marketplace's own clock, which tests can move. */
export function later(state: State, ms: number, callback: () => void): void {
  state.scheduledCallbacks.push({ at: state.now() + ms, callback });
}

/** Runs all callbacks that are due, the earliest first. */
export function runDueCallbacks(state: State): void {
  const dueCallbacks = state.scheduledCallbacks
    .filter(({ at }) => at <= state.now())
    .sort((a, b) => a.at - b.at);
  if (!dueCallbacks.length) return;
  state.scheduledCallbacks = state.scheduledCallbacks.filter(
    (scheduled) => !dueCallbacks.includes(scheduled),
  );
  for (const { callback } of dueCallbacks) callback();
}
