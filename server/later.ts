import type { State } from './state';

/** Something that will happen by itself. */
export interface Plan {
  at: number;
  happen: () => void;
}

/** Lets something happen after so many milliseconds of the marketplace's own time. */
export function later(state: State, ms: number, happen: () => void): void {
  state.plans.push({ at: state.now() + ms, happen });
}

/** Lets everything happen that is due by now, in its order. */
export function passPlans(state: State): void {
  const due = state.plans.filter(({ at }) => at <= state.now()).sort((a, b) => a.at - b.at);
  if (!due.length) return;
  state.plans = state.plans.filter((plan) => !due.includes(plan));
  for (const { happen } of due) happen();
}
