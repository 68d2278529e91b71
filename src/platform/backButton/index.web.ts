import type { OnBack } from './types';

const handlers: (() => boolean)[] = [];

/** The Escape key and the browser's own back button stand in for the phone's back button. */
export const onBack: OnBack = (handler) => {
  handlers.push(handler);
  return () => removeHandler(handler);
};

/** Adds a handler that runs after all others, before the browser leaves the page. */
export const onUnhandledBack: OnBack = (handler) => {
  handlers.unshift(handler);
  return () => removeHandler(handler);
};

function removeHandler(handler: () => boolean): void {
  const index = handlers.indexOf(handler);
  if (index >= 0) handlers.splice(index, 1);
}

// The browser's own popups, such as its calendar, close on the `keydown` of Escape and hide it from the
// page. The `keyup` that follows must not close anything else.
let isEscapeDown = false;
window.addEventListener('keydown', ({ key }) => void (isEscapeDown ||= key === 'Escape'), true);
window.addEventListener(
  'keyup',
  (event) => {
    if (event.key !== 'Escape') return;
    if (!isEscapeDown) event.stopImmediatePropagation();
    isEscapeDown = false;
  },
  true,
);

/** Whether a handler or an open panel has handled the last press. */
let isHandled = false;

// Listens to `keyup`, as panels do: an open panel closes on it and stops the event.
window.addEventListener('keyup', (event) => {
  if (event.key === 'Escape') isHandled = handlers.toReversed().some((handler) => handler());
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
const routerStep = Symbol('own');
if (navigation) {
  // The router moves through the history with `history.go` only.
  window.history.go = (steps = 0) => {
    const entry = navigation.entries()[navigation.currentEntry.index + steps];
    if (!entry) return;
    const { committed, finished } = navigation.traverseTo(entry.key, { info: routerStep });
    // Both promises reject when a newer step interrupts this one.
    Promise.all([committed, finished]).catch(() => undefined);
  };
}

navigation?.addEventListener('navigate', (event) => {
  const { info, destination, cancelable } = event as NavigateEvent;
  const goesBack = destination.index >= 0 && destination.index < navigation.currentEntry.index;
  if (!goesBack || info === routerStep || !cancelable || !destination.sameDocument) return;
  // Simulates the Escape key. An open panel closes on it and stops the event, so `isHandled` stays true.
  isHandled = true;
  for (const type of ['keydown', 'keyup']) {
    document.dispatchEvent(new KeyboardEvent(type, { key: 'Escape', bubbles: true }));
  }
  if (isHandled) event.preventDefault();
});
