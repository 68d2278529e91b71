import type { OnBack } from './types';

const handlers: (() => boolean)[] = [];

/** The Escape key and the browser's own back button stand in for the phone's back button. */
export const onBack: OnBack = (handler) => {
  handlers.push(handler);
  return () => forget(handler);
};

/** Adds a handler that runs after all others, before the browser leaves the page. */
export const onUnhandledBack: OnBack = (handler) => {
  handlers.unshift(handler);
  return () => forget(handler);
};

function forget(handler: () => boolean): void {
  const place = handlers.indexOf(handler);
  if (place >= 0) handlers.splice(place, 1);
}

// The browser's own popups, such as its calendar, close on the `keydown` of Escape and hide it from the
// page. The `keyup` that follows must not close anything else.
let down = false;
window.addEventListener('keydown', ({ key }) => void (down ||= key === 'Escape'), true);
window.addEventListener(
  'keyup',
  (event) => {
    if (event.key !== 'Escape') return;
    if (!down) event.stopImmediatePropagation();
    down = false;
  },
  true,
);

/** Whether a handler or an open panel has handled the last press. */
let handled = false;

// Listens to `keyup`, as panels do: an open panel closes on it and stops the event.
window.addEventListener('keyup', (event) => {
  if (event.key === 'Escape') handled = handlers.toReversed().some((handler) => handler());
});

/** The browser's Navigation API, which not every browser has. */
interface Navigation extends EventTarget {
  currentEntry: { index: number };
  entries(): { key: string }[];
  traverseTo(key: string, options: { info: unknown }): Traversal;
}
interface Traversal {
  committed: Promise<unknown>;
  finished: Promise<unknown>;
}
interface NavigateEvent extends Event {
  info: unknown;
  /** `index` is -1 for a page that isn't in the history. */
  destination: { index: number; sameDocument: boolean };
}

const { navigation } = window as { navigation?: Navigation };

/** Marks the router's own steps: not every browser tells them from the user's. */
const own = Symbol('own');
if (navigation) {
  // The router moves through the history with `history.go` only.
  window.history.go = (steps = 0) => {
    const entry = navigation.entries()[navigation.currentEntry.index + steps];
    if (!entry) return;
    const { committed, finished } = navigation.traverseTo(entry.key, { info: own });
    // Both promises reject when a newer step interrupts this one.
    Promise.all([committed, finished]).catch(() => undefined);
  };
}

navigation?.addEventListener('navigate', (event) => {
  const { info, destination, cancelable } = event as NavigateEvent;
  const goesBack = destination.index >= 0 && destination.index < navigation.currentEntry.index;
  if (!goesBack || info === own || !cancelable || !destination.sameDocument) return;
  // Simulates the Escape key. An open panel closes on it and stops the event, so `handled` stays true.
  handled = true;
  for (const type of ['keydown', 'keyup']) {
    document.dispatchEvent(new KeyboardEvent(type, { key: 'Escape', bubbles: true }));
  }
  if (handled) event.preventDefault();
});
