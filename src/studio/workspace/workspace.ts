import type { StudioState } from '@/core/wire/studio/document';
import { shared } from '@/kit/data/shared';
import type { LiveDocument } from '@/kit/data/useDocument';
import type { OpenForm } from '@/kit/forms/FormOver';

import type { Prices } from './tools/profit';

/** What the sections of the workspace share; each reads it with `useWorkspace`. */
export interface Workspace extends Pick<LiveDocument<StudioState>, 'act' | 'send' | 'busyWith'> {
  state: StudioState;
  /** The member's account. */
  me: number;
  /** Opens a form over the workspace; it closes once `save` has gone through. */
  open: OpenForm;
  /** What stands in the calculator; it outlives its section. */
  prices: Prices;
  setPrices: (prices: Prices) => void;
}

export const [WorkspaceContext, useWorkspace] = shared<Workspace>();
