import type { ReactNode } from 'react';

export interface LayoutDirection {
  /** Whether the app is laid out from right to left since its last start. */
  isRtl(): boolean;
  /** Sets the direction. A phone applies it at the next start, a browser at once. */
  want(rtl: boolean, language: string): void;
  /** `textAlign` for the side where reading starts, whatever script the text itself is in. */
  readonly textStart: 'left' | 'right';
  /**
   * Returns the text so that each of its lines runs in this direction, whatever letter the line begins
   * with.
   */
  directed(text: string, direction: 'ltr' | 'rtl'): string;
  /**
   * Returns the `x` that scrolls a row by `fromStart` from its start. `room` is the length of the row
   * that doesn't fit on the screen.
   */
  scrollX(fromStart: number, room: number): number;
}

/** Wraps the whole app and sets its layout direction. */
export type LayoutRoot = (props: { children: ReactNode }) => ReactNode;
