import type { StudioState } from '@/core/wire/studio/document';
import { createSharedContext } from '@/kit/data/createSharedContext';
import type { LiveDocument } from '@/kit/data/useDocument';
import type { OpenForm } from '@/kit/forms/FormOver';

import type { Prices } from './tools/profit';

/** The state and actions that all sections share. They read them with `useWorkspace`. */
export interface Workspace extends Pick<LiveDocument<StudioState>, 'act' | 'send' | 'busyWith'> {
  state: StudioState;
  myId: number;
  /** Opens a form over the workspace; it closes once `save` has gone through. */
  open: OpenForm;
  /** The fields of the profit calculator, which are kept while another section is open. */
  prices: Prices;
  setPrices: (prices: Prices) => void;
}

export const [WorkspaceContext, useWorkspace] = createSharedContext<Workspace>();
