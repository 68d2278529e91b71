import type { ReactNode } from 'react';

export interface LayoutDirection {
  /** The direction this run of the app is laid out in. */
  isRtl(): boolean;
  /** Asks for a direction. A phone applies it from the next start on, a browser at once. */
  want(rtl: boolean, language: string): void;
  /** `textAlign` for the side where reading starts, whatever script the text itself is in. */
  readonly textStart: 'left' | 'right';
  /** Our own words, so that each of their lines runs in this direction whatever it begins with. */
  directed(text: string, direction: 'ltr' | 'rtl'): string;
  /**
   * The `x` that scrolls a row so far from its start. `room`: how much longer the row is than what
   * shows of it.
   */
  scrollX(fromStart: number, room: number): number;
}

/** Stands around the whole app: lays out everything in it in the direction of this run. */
export type LayoutRoot = (props: { children: ReactNode }) => ReactNode;
