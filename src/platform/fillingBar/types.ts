import type { ComponentType } from 'react';

export interface FillingBarProps {
  /** How long it takes to fill. */
  ms: number;
  /** Stands still while it is false, and goes on from there. */
  running: boolean;
  color: string;
}

/** Fills its parent from the side where reading starts, beside the thread that the screens run on. */
export type FillingBar = ComponentType<FillingBarProps>;
