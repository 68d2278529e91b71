import type { StudioState } from '@/core/wire/studio/document';
import { createSharedContext } from '@/kit/data/createSharedContext';
import type { LiveDocument } from '@/kit/data/useDocument';
import type { OpenForm } from '@/kit/forms/FormOver';

/** The shared state of the team page's sections, read with `useTeam`. */
export interface Team extends Pick<LiveDocument<StudioState>, 'act' | 'send' | 'busyWith'> {
  state: StudioState;
  myId: number;
  /** Opens a form over the page; it closes once `save` has gone through. */
  open: OpenForm;
  /** Unsent messages by thread, which are kept while another section is open. */
  drafts: Readonly<Record<string, string>>;
  setDraft: (threadId: string | number, text: string) => void;
  /** Empties a thread's field, unless the text was changed while it was being sent. */
  clearDraft: (threadId: string | number, text: string | undefined) => void;
}

/** The key for `busyWith` while a message to this thread is being sent. */
export const messageKey = (threadId: string | number) => `message ${threadId}`;

export const [TeamContext, useTeam] = createSharedContext<Team>();
