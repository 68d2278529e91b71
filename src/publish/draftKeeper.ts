import { createStore } from 'zustand/vanilla';

import type { PublishDraft } from './draftRecord';
import { clearPublishDraft, writePublishDraft } from './drafts';

const PAUSE_MS = 600;

/**
 * Counts what was kept and published: a new listing can be open twice, as other pages lead to the tabs
 * once more.
 */
export const draftChanges = createStore(() => 0);

interface DraftKeeper {
  /** Writes this down after a moment without another change, never over what is newer. */
  keep(draft: PublishDraft): void;
  /** Writes now what still waits: the app may not come back. */
  flush(): void;
  /** The listing is published: nothing is written any more. What was is gone, unless it goes on elsewhere. */
  finish(): void;
  /** It has been gone on with elsewhere since, or published. */
  isOutdated(): boolean;
}

/** Writes a listing down while it is being written. `report` hears of each write: null, or why not. */
export function draftKeeper(scope: string, report: (failure: unknown) => void): DraftKeeper {
  let waiting: PublishDraft | null = null;
  let timer: ReturnType<typeof setTimeout> | undefined;
  let finished = false;
  let known = draftChanges.getState();
  const isOutdated = () => draftChanges.getState() !== known;

  function count(): void {
    known = draftChanges.getState() + 1;
    draftChanges.setState(known, true);
  }

  function flush(): void {
    clearTimeout(timer);
    const draft = waiting;
    waiting = null;
    if (!draft) return;
    writePublishDraft(scope, draft).then(() => {
      count();
      report(null);
    }, report);
  }

  return {
    keep(draft) {
      if (finished || isOutdated()) return;
      waiting = draft;
      clearTimeout(timer);
      timer = setTimeout(flush, PAUSE_MS);
    },
    flush,
    finish() {
      finished = true;
      waiting = null;
      clearTimeout(timer);
      if (isOutdated()) return;
      count();
      // What can't be removed is offered again: a nuisance, no loss.
      clearPublishDraft(scope).catch(() => undefined);
    },
    isOutdated,
  };
}
