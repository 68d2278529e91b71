import { createStore } from 'zustand/vanilla';

/** A finger that rests trembles; a pull is longer. */
const DOWN = 24;
const UP = 8;
/** While the header moves, the list under it moves too: that is nobody's wish. */
const SETTLING_MS = 300;

export type HeaderSlide = ReturnType<typeof newHeaderSlide>;

/** Whether the header is away: it leaves on the way down and is back at the first pull up. */
export function newHeaderSlide() {
  const away = createStore<boolean>(() => false);
  /** Where the list turned last; unknown for a list that comes to the fore. */
  let turn: number | undefined;
  let settled = 0;

  function move(next: boolean, at?: number): void {
    turn = at;
    if (next === away.getState()) return;
    settled = Date.now() + SETTLING_MS;
    away.setState(next, true);
  }

  return {
    away,
    /** For another list, or none. */
    show: () => move(false),
    /** Takes how far down the list is, each time that it scrolls. */
    follow(offset: number): void {
      if (offset <= 0) return move(false, 0);
      if (turn === undefined || Date.now() < settled) {
        turn = offset;
      } else if (away.getState()) {
        turn = Math.max(turn, offset);
        if (turn - offset > UP) move(false, offset);
      } else {
        turn = Math.min(turn, offset);
        if (offset - turn > DOWN) move(true, offset);
      }
    },
  };
}
