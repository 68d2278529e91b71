import { isValidElement, useLayoutEffect, useRef, type ReactNode } from 'react';
import type { GestureResponderEvent, TextInputSubmitEditingEvent } from 'react-native';
import { createStore, useStore } from 'zustand';

// A busy phone hands the app several touches and letters in one task, and React renders only at its end.
// The handler of a second press would still see the page as it was before the first: "Buy" would use the
// old choice. So that press waits until React has rendered, and runs the handler that its button has then.

interface Button<Event> {
  /** Missing while the button is disabled. */
  handler: ((event: Event) => void) | null | undefined;
  label: ReactNode;
}

/**
 * Wraps the handler of a button, or of the keyboard's own button. `label` tells whether it is still the same
 * button once a press has waited: a list reuses its rows for other items.
 */
export function usePressInOrder<Event extends GestureResponderEvent | TextInputSubmitEditingEvent>(
  handler: Button<Event>['handler'],
  label: ReactNode,
) {
  const button = useRef<Button<Event>>({ handler, label });
  useLayoutEffect(() => {
    button.current = { handler, label };
  });
  return (event: Event) => {
    if (!mustWait(button)) return change(button, () => handler?.(event));
    // Tests press without an event.
    event?.persist?.();
    const isAfterTyping = changedBy === TYPING;
    wait(button, () => {
      const newest = button.current;
      const isSame = wordsOf(newest.label) === wordsOf(label);
      // If typing has disabled the button, nothing happens. If an earlier press has, the old handler runs:
      // two products that are added to the cart at once both have to arrive.
      const isMeant = isSame && (newest.handler || isAfterTyping);
      (isMeant ? newest.handler : handler)?.(event);
    });
  };
}

/** Runs the handler of a text field, after the presses that wait. Presses of the same task then wait for it. */
export function typeInOrder(handler: () => void): void {
  if (waiting) wait(TYPING, handler);
  else change(TYPING, handler);
}

/** The button that changed the page last in this task, or `TYPING`; undefined once React has rendered. */
let changedBy: object | undefined;
const TYPING = {};

/** Resolves after the last waiting press. */
let queue = Promise.resolve();
let waiting = 0;

/** The second press of a double tap doesn't wait: it would open the same page again. */
const mustWait = (button: object) => changedBy && (changedBy !== button || waiting > 0);

function change(by: object, run: () => void): void {
  changedBy = by;
  enqueue(() => {});
  renderRequests.setState({}, true);
  run();
}

function wait(button: object, run: () => void): void {
  changedBy = button;
  waiting++;
  enqueue(() => {
    waiting--;
    change(button, run);
  });
}

function enqueue(run: () => void): void {
  const next = () => {
    if (queue === mine) changedBy = undefined;
    run();
  };
  // `next` also runs after a handler that threw.
  const mine: Promise<void> = (queue = queue.then(next, next));
}

/**
 * React renders an update of this store at the end of the task, and all other updates with it. Without it,
 * letters typed while a finger is down and changes by waiting presses would be rendered only in a later task.
 */
const renderRequests = createStore(() => ({}));

/** Part of the root layout: the component that an update of `renderRequests` renders. */
export function RenderRequests() {
  useStore(renderRequests);
  return null;
}

function wordsOf(node: ReactNode): string {
  if (Array.isArray(node)) return node.map(wordsOf).join(' ');
  if (isValidElement<{ children?: ReactNode }>(node)) return wordsOf(node.props.children);
  return String(node);
}
