import type { State } from './state';

export interface ScheduledCall {
  at: number;
  callback: () => void;
}

/** Schedules a callback by the marketplace's own clock, which tests can move. */
export function later(state: State, ms: number, callback: () => void): void {
  state.scheduledCalls.push({ at: state.now() + ms, callback });
}

/** Runs all callbacks that are due, the earliest first. */
export function runDueCalls(state: State): void {
  const dueCalls = state.scheduledCalls
    .filter(({ at }) => at <= state.now())
    .sort((a, b) => a.at - b.at);
  if (!dueCalls.length) return;
  state.scheduledCalls = state.scheduledCalls.filter((call) => !dueCalls.includes(call));
  for (const { callback } of dueCalls) callback();
}
