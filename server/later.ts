import type { State } from './state';

export interface Plan {
  at: number;
  happen: () => void;
}

/** Schedules a callback by the marketplace's own clock, which tests can move. */
export function later(state: State, ms: number, happen: () => void): void {
  state.plans.push({ at: state.now() + ms, happen });
}

/** Runs all callbacks that are due, the earliest first. */
export function runDuePlans(state: State): void {
  const due = state.plans.filter(({ at }) => at <= state.now()).sort((a, b) => a.at - b.at);
  if (!due.length) return;
  state.plans = state.plans.filter((plan) => !due.includes(plan));
  for (const { happen } of due) happen();
}
