import type { Run } from '@/lib/latest';
import { appActivity } from '@/platform/appState';

import { isLost } from './keyedWrites';
import { offlineSnapshot } from './offline';

/** Soon at first, as after a tunnel; then ever less is asked of a server that may be down. */
const FIRST_MS = 5000;
const LONGEST_MS = 30_000;

/** What no answer came for, and how to ask again: while its run is the newest, somebody waits for it. */
const waiting = new Map<Run, () => unknown>();
let pause = FIRST_MS;
let stopResting = () => {};

/**
 * Asks now, and `again` once there is a connection when no answer comes: that changes nothing on the screen
 * until it has ended. In the foreground one of those that wait is tried now and then, and the first that
 * comes brings the others along.
 */
export function askUntilItComes<T>(
  run: Run,
  ask: () => Promise<T>,
  again?: () => unknown,
): Promise<T> {
  // What is lost while this is on its way tells of a newer state than its answer.
  const before = [...waiting.keys()];
  const reply = ask();
  reply.then(
    // It may be an old one that the phone has kept.
    () => offlineSnapshot() || connected(before),
    (failure: unknown) => {
      if (!again || !run.current || !isLost(failure)) return;
      waiting.set(run, again);
      rest();
    },
  );
  return reply;
}

/** The server answers: those who wait ask now. */
export function connected(runs = [...waiting.keys()]): void {
  pause = FIRST_MS;
  runs.forEach(ask);
}

function rest(): void {
  stopResting();
  const timer = setTimeout(() => appActivity.isActive() && tryOne(), pause);
  const stopListening = appActivity.onActive(tryOne);
  stopResting = () => {
    clearTimeout(timer);
    stopListening();
  };
}

function tryOne(): void {
  stopResting();
  const tried = [...waiting.keys()].find(ask);
  pause = tried ? Math.min(pause * 2, LONGEST_MS) : FIRST_MS;
  if (waiting.size) rest();
}

/** False when nobody waits for it any more. */
function ask(run: Run): boolean {
  const again = waiting.get(run);
  waiting.delete(run);
  if (!again || !run.current) return false;
  void again();
  return true;
}
