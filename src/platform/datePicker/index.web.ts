import type { PickDate } from './types';

/** A browser opens its date picker only for an input, so an invisible one is added where the press was. */
export const pickDate: PickDate = (kind, value, onPick) => {
  const input = document.createElement('input');
  input.type = kind === 'date' ? 'date' : 'datetime-local';
  input.value = value;
  input.tabIndex = -1;
  input.ariaHidden = 'true';
  input.style.cssText =
    'position: absolute; left: 0; bottom: 0; width: 1px; height: 1px; opacity: 0; pointer-events: none; border: 0; padding: 0';
  // An open panel takes the focus back from any input outside it.
  (document.activeElement?.parentElement ?? document.body).append(input);

  input.oninput = () => input.value && onPick(input.value);
  input.showPicker();
  // Browsers have no event for a closed picker, so the next press on the page removes the input.
  window.addEventListener('pointerdown', () => input.remove(), { once: true });
};
