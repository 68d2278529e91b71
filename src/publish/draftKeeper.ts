import { createStore } from 'zustand/vanilla';

import type { PublishDraft } from './draftRecord';
import { clearPublishDraft, writePublishDraft } from './drafts';

const PAUSE_MS = 600;

/** Counts saved and published drafts. The form can be open twice, since other pages open the tabs again. */
export const draftChanges = createStore(() => 0);

interface DraftKeeper {
  /** Saves the draft after a moment without changes, but never over a newer one. */
  keep(draft: PublishDraft): void;
  /** Saves a waiting draft at once, since Android may end the app. */
  flush(): void;
  /**
   * For a published listing: deletes its draft, unless another form has changed it, and saves nothing more.
   */
  finish(): void;
  /** The draft was changed or published in another form. */
  isOutdated(): boolean;
}

/** Saves a listing while it is being written. `report` gets null after each save, or the error. */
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
      // A draft that can't be deleted is only offered again.
      clearPublishDraft(scope).catch(() => undefined);
    },
    isOutdated,
  };
}
