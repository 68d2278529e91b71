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

window.addEventListener('keydown', (event) => {
  if (event.key !== 'Escape' || event.defaultPrevented) return;
  if (handlers.toReversed().some((handler) => handler())) event.preventDefault();
});
