import type { ReactNode } from 'react';

export interface LayoutDirection {
  /** Whether this run of the app is laid out from right to left. */
  isRtl(): boolean;
  /** Sets the direction. A phone applies it at the next start, a browser at once. */
  set(rtl: boolean, language: string): void;
  /** `textAlign` for the side where reading starts, whatever script the text itself is in. */
  readonly textStart: 'left' | 'right';
  /** Returns the text with each line running in this direction, whatever letter it begins with. */
  directed(text: string, direction: 'ltr' | 'rtl'): string;
  /** Returns the `x` that scrolls a row this far from its start. `room` is how far the row can scroll. */
  scrollX(fromStart: number, room: number): number;
}

/** Wraps the whole app and sets its layout direction. */
export type LayoutRoot = (props: { children: ReactNode }) => ReactNode;
