import { isValidElement, useLayoutEffect, useRef, useState, type ReactNode } from 'react';
import type { GestureResponderEvent, TextInputSubmitEditingEvent } from 'react-native';
import { createStore, useStore } from 'zustand';

// On a busy phone, several touches may arrive in one JavaScript task, and React renders only after it. A second
// press would run the handler from before the first: "Buy" would use the old choice. So that press waits until
// React has rendered, and then runs the button's new handler.

interface Button<Event> {
  /** Missing while the button is disabled. */
  handler: ((event: Event) => void) | null | undefined;
  label: ReactNode;
}

/**
 * Wraps the `onPress` of a button or the `onSubmitEditing` of a text field. `label` tells whether it is still
 * the same button after a press has waited, since a list reuses its rows for other items.
 */
export function usePressInOrder<Event extends GestureResponderEvent | TextInputSubmitEditingEvent>(
  handler: Button<Event>['handler'],
  label: ReactNode,
) {
  const button = useRef<Button<Event>>({ handler, label });
  useLayoutEffect(() => {
    button.current = { handler, label };
  });
  function run(newest: Button<Event>['handler'], event: Event): void {
    const firstHandler = firstHandlers.get(button) as typeof newest;
    if (!firstHandler && newest) firstHandlers.set(button, newest);
    (firstHandler ?? newest)?.(event);
  }
  return (event: Event) => {
    if (!mustWait(button)) return runChange(button, () => run(handler, event));
    // The event is missing in tests.
    event?.persist?.();
    runAfterRender(button, () => {
      const newest = button.current;
      const isSame = wordsOf(newest.label) === wordsOf(label);
      run(isSame ? newest.handler : handler, event);
    });
  };
}

/**
 * Wraps `onChangeText` of a text field in the same way: a letter that follows a press would otherwise undo it, if
 * the handler sets the whole form. Returns the props for the field.
 */
export function useTypingInOrder(
  value: string | undefined,
  handler: ((text: string) => void) | undefined,
) {
  const newest = useRef(handler);
  useLayoutEffect(() => {
    newest.current = handler;
  });
  /** The text whose handler waits. With the old `value`, Android would remove the new letter meanwhile. */
  const [waitingText, setWaitingText] = useState<string>();
  return {
    value: waitingText ?? value,
    onChangeText(text: string): void {
      if (!mustWait(TYPING)) return runChange(TYPING, () => handler?.(text));
      setWaitingText(text);
      runAfterRender(TYPING, () => {
        setWaitingText((current) => (current === text ? undefined : current));
        newest.current?.(text);
      });
    },
  };
}

/** The button that changed the page last in this task, or `TYPING`; undefined once React has rendered. */
let changedBy: object | undefined;
const TYPING = {};

/**
 * The handler that each button has run in this task. A second press runs the same one: its user hasn't seen yet
 * what the first press did, and may be on the next step of a form without knowing it.
 */
const firstHandlers = new Map<object, unknown>();

/** Resolves after the last waiting press. */
let queue = Promise.resolve();
let waiting = 0;

/** The second press of a double tap doesn't wait: after the render it would open the same page again. */
const mustWait = (button: object) => changedBy && (changedBy !== button || waiting > 0);

function runChange(source: object, run: () => void): void {
  changedBy = source;
  enqueue(() => {});
  renderRequests.setState({}, true);
  run();
}

function runAfterRender(button: object, run: () => void): void {
  changedBy = button;
  waiting++;
  enqueue(() => {
    waiting--;
    runChange(button, run);
  });
}

function enqueue(run: () => void): void {
  const next = () => {
    if (queue === entry) {
      changedBy = undefined;
      firstHandlers.clear();
    }
    run();
  };
  // `next` also runs after a handler that threw.
  const entry: Promise<void> = (queue = queue.then(next, next));
}

/**
 * An update of this store makes React render at the end of the task. Otherwise letters typed while a finger
 * is down, and the changes of waiting presses, would be rendered only in a later task.
 */
const renderRequests = createStore(() => ({}));

/** Renders nothing, but rerenders with every update of `renderRequests`. Belongs in the root layout. */
export function RenderRequests() {
  useStore(renderRequests);
  return null;
}

function wordsOf(node: ReactNode): string {
  if (Array.isArray(node)) return node.map(wordsOf).join(' ');
  if (isValidElement<{ children?: ReactNode }>(node)) return wordsOf(node.props.children);
  return String(node);
}
