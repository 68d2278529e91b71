interface Task {
  due: number;
  run: () => void;
  every?: number;
  /** True for timers of the app itself, which wait while the app is in the background. */
  ofApp?: boolean;
}

/** The phone's simulated time: it stands still while code runs, then jumps to the next task. */
export class Clock {
  now = 0;
  readonly #started = Date.now();
  readonly #tasks = new Map<number, Task>();
  #lastId = 0;
  #inFront = true;
  readonly #frontListeners = new Set<(inFront: boolean) => void>();

  get dateMs() {
    return this.#started + this.now;
  }

  after(ms: number, run: () => void, every?: number, ofApp?: boolean): number {
    const due = this.now + Math.max(0, Number(ms) || 0);
    this.#tasks.set(++this.#lastId, { due, run, every, ofApp });
    return this.#lastId;
  }

  /** Moves the app to the front or to the background. */
  setInFront(inFront: boolean) {
    this.#inFront = inFront;
    for (const listener of this.#frontListeners) listener(inFront);
  }

  /** Calls `listener` whenever the app goes to the front or to the background. */
  onFrontChange(listener: (inFront: boolean) => void) {
    this.#frontListeners.add(listener);
  }

  cancel(id: number) {
    this.#tasks.delete(id);
  }

  /** The time at which the next task is due. */
  get next(): number {
    return this.#first()?.[1].due ?? Infinity;
  }

  runNext() {
    const first = this.#first();
    if (!first) return;
    const [id, task] = first;
    this.now = Math.max(this.now, task.due);
    this.#tasks.delete(id);
    // A repeated task goes to the end of the queue, and keeps the id by which it can be cancelled.
    if (task.every) this.#tasks.set(id, { ...task, due: this.now + Math.max(1, task.every) });
    task.run();
  }

  #first() {
    let first: [number, Task] | undefined;
    for (const entry of this.#tasks) {
      if (entry[1].ofApp && !this.#inFront) continue;
      if (!first || entry[1].due < first[1].due) first = entry;
    }
    return first;
  }
}

/** The global timer functions of the phone's JavaScript engine. */
export function timers(clock: Clock) {
  const cancel = (id: number) => clock.cancel(id);
  const setTimer = (run: (...args: unknown[]) => void, ms: number, ...args: unknown[]) =>
    clock.after(ms, () => run(...args), undefined, true);
  return {
    setTimeout: setTimer,
    setInterval: (run: () => void, ms: number) => clock.after(ms, run, ms, true),
    requestAnimationFrame: (draw: (now: number) => void) =>
      clock.after(FRAME - (clock.now % FRAME), () => draw(clock.now), undefined, true),
    requestIdleCallback: (work: (deadline: object) => void) =>
      clock.after(50, () => work({ didTimeout: false, timeRemaining: () => 10 })),
    clearTimeout: cancel,
    clearInterval: cancel,
    cancelAnimationFrame: cancel,
    cancelIdleCallback: cancel,
    performance: { now: () => clock.now, mark() {}, measure() {} },
    nativePerformanceNow: () => clock.now,
    nativeRuntimeScheduler: scheduler(clock),
  };
}

const FRAME = 16;

type Work = (late: boolean) => Work | void;

/** The native scheduler that React uses to schedule its rendering. */
function scheduler(clock: Clock) {
  return {
    unstable_ImmediatePriority: 1,
    unstable_UserBlockingPriority: 2,
    unstable_NormalPriority: 3,
    unstable_LowPriority: 4,
    unstable_IdlePriority: 5,
    unstable_getCurrentPriorityLevel: () => 3,
    unstable_now: () => clock.now,
    unstable_shouldYield: () => false,
    unstable_requestPaint() {},
    unstable_scheduleCallback(_priority: number, work: Work) {
      const task = { id: 0 };
      const run = () => {
        const nextWork = work(false);
        if (typeof nextWork !== 'function') return;
        work = nextWork;
        task.id = clock.after(0, run);
      };
      task.id = clock.after(0, run);
      return task;
    },
    unstable_cancelCallback: (task?: { id: number }) => task && clock.cancel(task.id),
  };
}
