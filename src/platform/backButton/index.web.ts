import type { OnBack } from './types';

const handlers: (() => boolean)[] = [];

/** The Escape key stands in for the phone's back press. */
export const onBack: OnBack = (handler) => {
  const entry = () => handler();
  handlers.push(entry);
  return () => {
    const place = handlers.indexOf(entry);
    if (place >= 0) handlers.splice(place, 1);
  };
};

// Let go, as for panels: an open one closes by it and keeps it from the page beneath.
window.addEventListener('keyup', (event) => {
  if (event.key === 'Escape') handlers.toReversed().some((handler) => handler());
});
