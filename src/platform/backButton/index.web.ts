import type { OnBack } from './types';

const handlers: (() => boolean)[] = [];

/** The Escape key and the browser's own back button stand in for the phone's back press. */
export const onBack: OnBack = (handler) => {
  handlers.push(handler);
  return () => forget(handler);
};

/** For a press that nobody else keeps: the browser would leave the page without asking. */
export const onLastBack: OnBack = (handler) => {
  handlers.unshift(handler);
  return () => forget(handler);
};

function forget(handler: () => boolean): void {
  const place = handlers.indexOf(handler);
  if (place >= 0) handlers.splice(place, 1);
}

// What the browser itself shows, as its calendar, closes when Escape goes down; only the rest arrives here.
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

/** Whether the last press was, by a handler or by a panel that let it go no further. */
let kept = false;

// Let go, as for panels: an open one closes by it and keeps it from the page beneath.
window.addEventListener('keyup', (event) => {
  if (event.key === 'Escape') kept = handlers.toReversed().some((handler) => handler());
});

/** What browsers tell before they go through their history; not all do. */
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
  /** Its index is -1 where it isn't one of the history. */
  destination: { index: number; sameDocument: boolean };
}

const { navigation } = window as { navigation?: Navigation };

/** Marks the app's own steps: not every browser tells which ones a person made. */
const own = Symbol('own');
if (navigation) {
  // The router takes all of its steps by this call.
  window.history.go = (steps = 0) => {
    const entry = navigation.entries()[navigation.currentEntry.index + steps];
    if (!entry) return;
    const { committed, finished } = navigation.traverseTo(entry.key, { info: own });
    // A newer step may overtake it.
    Promise.all([committed, finished]).catch(() => undefined);
  };
}

navigation?.addEventListener('navigate', (event) => {
  const { info, destination, cancelable } = event as NavigateEvent;
  const goesBack = destination.index >= 0 && destination.index < navigation.currentEntry.index;
  if (!goesBack || info === own || !cancelable || !destination.sameDocument) return;
  // Whatever lies on top hears the key, and may keep it to itself.
  kept = true;
  for (const type of ['keydown', 'keyup']) {
    document.dispatchEvent(new KeyboardEvent(type, { key: 'Escape', bubbles: true }));
  }
  if (kept) event.preventDefault();
});
