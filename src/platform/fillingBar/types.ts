import type { ComponentType } from 'react';

export interface FillingBarProps {
  /** How long it takes to fill. */
  durationMs: number;
  running: boolean;
  color: string;
}

/** A bar that fills its parent, in Arabic from the right. A busy JavaScript thread doesn't slow it down. */
export type FillingBar = ComponentType<FillingBarProps>;
