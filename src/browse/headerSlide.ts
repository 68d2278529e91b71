import { createStore } from 'zustand/vanilla';

/** The pixels that the user has to scroll down to hide the header, and up to show it again. */
const HIDE_AFTER = 24;
const SHOW_AFTER = 8;
/** While the header moves, the list moves with it. Scroll events in this time don't come from the user. */
const SETTLING_MS = 300;

export type HeaderSlide = ReturnType<typeof newHeaderSlide>;

/** Hides a page's header when the user scrolls down, and shows it again when they scroll up. */
export function newHeaderSlide() {
  const hidden = createStore<boolean>(() => false);
  /** The offset where scrolling last changed direction; undefined for a list that has just appeared. */
  let turnOffset: number | undefined;
  let settledAt = 0;

  function setHidden(next: boolean, offset?: number): void {
    turnOffset = offset;
    if (next === hidden.getState()) return;
    settledAt = Date.now() + SETTLING_MS;
    hidden.setState(next, true);
  }

  return {
    hidden,
    /** Shows the header, for example when another list appears. */
    show: () => setHidden(false),
    /** Call it with the list's offset whenever the list scrolls. */
    follow(offset: number): void {
      if (offset <= 0) return setHidden(false, 0);
      if (turnOffset === undefined || Date.now() < settledAt) {
        turnOffset = offset;
      } else if (hidden.getState()) {
        turnOffset = Math.max(turnOffset, offset);
        if (turnOffset - offset > SHOW_AFTER) setHidden(false, offset);
      } else {
        turnOffset = Math.min(turnOffset, offset);
        if (offset - turnOffset > HIDE_AFTER) setHidden(true, offset);
      }
    },
  };
}
