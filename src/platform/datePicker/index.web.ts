import type { PickDate } from './types';

/** The browser's picker belongs to an input: one stands unseen where the press was. */
export const pickDate: PickDate = (kind, now, onPick) => {
  const input = document.createElement('input');
  input.type = kind === 'date' ? 'date' : 'datetime-local';
  input.value = now;
  input.tabIndex = -1;
  input.ariaHidden = 'true';
  input.style.cssText =
    'position: absolute; left: 0; bottom: 0; width: 1px; height: 1px; opacity: 0; pointer-events: none; border: 0; padding: 0';
  // Inside an open panel, whose focus would otherwise be taken from the picker.
  (document.activeElement?.parentElement ?? document.body).append(input);

  input.oninput = () => input.value && onPick(input.value);
  input.showPicker();
  // Browsers don't tell that a picker was closed; the next press on the page shows it.
  window.addEventListener('pointerdown', () => input.remove(), { once: true });
};
