import { createStore } from 'zustand/vanilla';

/** The pixels that the user has to scroll down to hide the header, and up to show it again. */
const DOWN = 24;
const UP = 8;
/** While the header moves, the list moves with it. Scroll events in this time don't come from the user. */
const SETTLING_MS = 300;

export type HeaderSlide = ReturnType<typeof newHeaderSlide>;

/** Hides a page's header when the user scrolls down, and shows it again when they scroll up. */
export function newHeaderSlide() {
  const hidden = createStore<boolean>(() => false);
  /** The offset where scrolling last changed direction; undefined for a list that has just appeared. */
  let turn: number | undefined;
  let settled = 0;

  function move(next: boolean, at?: number): void {
    turn = at;
    if (next === hidden.getState()) return;
    settled = Date.now() + SETTLING_MS;
    hidden.setState(next, true);
  }

  return {
    hidden,
    /** Shows the header, for example when another list appears. */
    show: () => move(false),
    /** Call it with the list's offset whenever the list scrolls. */
    follow(offset: number): void {
      if (offset <= 0) return move(false, 0);
      if (turn === undefined || Date.now() < settled) {
        turn = offset;
      } else if (hidden.getState()) {
        turn = Math.max(turn, offset);
        if (turn - offset > UP) move(false, offset);
      } else {
        turn = Math.min(turn, offset);
        if (offset - turn > DOWN) move(true, offset);
      }
    },
  };
}
