import type { StudioState } from '@/core/wire/studio/document';
import { shared } from '@/kit/data/shared';
import type { LiveDocument } from '@/kit/data/useDocument';
import type { OpenForm } from '@/kit/forms/FormOver';

/** The shared state of the team page's sections, read with `useTeam`. */
export interface Team extends Pick<LiveDocument<StudioState>, 'act' | 'send' | 'busyWith'> {
  state: StudioState;
  /** The member's account. */
  me: number;
  /** Opens a form over the page; it closes once `save` has gone through. */
  open: OpenForm;
  /** What is typed and not yet sent, by thread: it outlives its section. */
  drafts: Readonly<Record<string, string>>;
  write: (thread: string | number, text: string) => void;
  /** Empties a thread's field, unless somebody has typed on in the meantime. */
  sent: (thread: string | number, text: string | undefined) => void;
}

/** Under which name a message is on its way. */
export const messageTo = (thread: string | number) => `message ${thread}`;

export const [TeamContext, useTeam] = shared<Team>();
