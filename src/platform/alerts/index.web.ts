import { createDomElement, say } from '../page/draw';
import {
  confirms,
  DOUBLE_TAP_MS,
  type AlertButton,
  type AlertOptions,
  type ShowAlert,
} from './types';

interface WaitingAlert {
  title: string;
  message: string | undefined;
  buttons: AlertButton[];
  options: AlertOptions;
}

const waitingAlerts: WaitingAlert[] = [];
let isOpen = false;

/** Draws the alert itself: `window.alert` would block the page, and React Native's `Alert` shows nothing. */
export const showAlert: ShowAlert = (title, message, buttons = [], options = {}) => {
  waitingAlerts.push({ title, message, buttons: buttons.length > 0 ? buttons : [{}], options });
  if (!isOpen) showNext();
};

function showNext(): void {
  const next = waitingAlerts.shift();
  isOpen = next !== undefined;
  if (next) openAlert(next);
}

function openAlert({ title, message, buttons, options }: WaitingAlert): void {
  const focusedBefore = document.activeElement;
  const dialog = createDomElement('dialog', 'page-alert');
  dialog.setAttribute('role', 'alertdialog');
  dialog.setAttribute('aria-label', title);
  dialog.append(createDomElement('h2', '', title));
  if (message) {
    const text = createDomElement('p', '', message);
    text.id = 'page-alert-message';
    dialog.setAttribute('aria-describedby', text.id);
    dialog.append(text);
  }

  function close(onClosed?: () => void): void {
    window.removeEventListener('keydown', onKeyDown, true);
    window.removeEventListener('keyup', onKeyUp, true);
    dialog.remove();
    giveFocusBack(focusedBefore);
    try {
      onClosed?.();
    } finally {
      showNext();
    }
  }

  const row = createDomElement(
    'div',
    buttons.length > 2 ? 'page-alert-buttons tall' : 'page-alert-buttons',
  );
  for (const answer of buttons) {
    const { text, style, onPress } = answer;
    const button = createDomElement('button', style ?? 'default', text ?? say('حسنًا', 'OK'));
    button.type = 'button';
    button.onclick = () => {
      if (!button.ariaDisabled) close(onPress);
    };
    if (confirms(answer)) {
      // A `disabled` button couldn't get the focus.
      button.ariaDisabled = 'true';
      setTimeout(() => (button.ariaDisabled = null), DOUBLE_TAP_MS);
    }
    row.append(button);
  }
  dialog.append(row);

  /** Closes the alert without an answer. If that isn't allowed, chooses "cancel" or the only button. */
  function dismiss(): void {
    const onlyButton = buttons.length === 1 ? buttons[0] : undefined;
    const cancel = buttons.find(({ style }) => style === 'cancel') ?? onlyButton;
    if (options.cancelable) close(options.onDismiss);
    else if (cancel) close(cancel.onPress);
  }
  // Listens in the capture phase, so that the page below gets neither the keys nor the focus.
  function onKeyDown(event: KeyboardEvent): void {
    if (event.key !== 'Escape' && event.key !== 'Tab') return;
    event.preventDefault();
    event.stopImmediatePropagation();
    if (event.key === 'Escape') isEscapeDown = true;
    else focusNext(row, event.shiftKey ? -1 : 1);
  }
  // A panel below closes on `keyup`, so the dialog stays open until then and stops that event, too.
  function onKeyUp(event: KeyboardEvent): void {
    if (event.key !== 'Escape') return;
    event.stopImmediatePropagation();
    if (isEscapeDown) dismiss();
  }
  let isEscapeDown = false;
  window.addEventListener('keydown', onKeyDown, true);
  window.addEventListener('keyup', onKeyUp, true);
  dialog.oncancel = (event) => event.preventDefault();
  dialog.onclick = (event) => {
    if (event.target === dialog && options.cancelable && isOutside(dialog, event)) dismiss();
  };

  document.body.append(dialog);
  dialog.showModal();
  // A careless Enter must not delete anything.
  const safeButton = row.querySelector<HTMLElement>('.cancel') ?? row.querySelector('button');
  if (row.querySelector('.destructive')) safeButton?.focus();
  else row.querySelector<HTMLElement>('button:not(.cancel)')?.focus();
}

/** Tries twice: a button that is disabled while the alert is open can't get the focus at once. */
function giveFocusBack(element: Element | null): void {
  if (!(element instanceof HTMLElement)) return;
  element.focus({ preventScroll: true });
  setTimeout(() => {
    if (document.activeElement === document.body) element.focus({ preventScroll: true });
  }, 100);
}

function focusNext(row: HTMLElement, step: number): void {
  const buttons = [...row.querySelectorAll('button')];
  const index = buttons.findIndex((button) => button === document.activeElement);
  buttons.at((index + step) % buttons.length)?.focus();
}

function isOutside(dialog: HTMLElement, { clientX: x, clientY: y }: MouseEvent): boolean {
  const { left, right, top, bottom } = dialog.getBoundingClientRect();
  return x < left || x > right || y < top || y > bottom;
}
