import { createStore } from 'zustand/vanilla';

import type { PublishDraft } from './draftRecord';
import { clearPublishDraft, writePublishDraft } from './drafts';

const PAUSE_MS = 600;

/** Counts saved and published drafts. A form compares it to notice changes made in a second form. */
export const draftChangeCount = createStore(() => 0);

interface DraftKeeper {
  /** Saves the draft after a pause in typing, but never over a newer one from another form. */
  keep(draft: PublishDraft): void;
  /** Saves a pending draft at once, since Android may kill the app. */
  flush(): void;
  /** Call this after publishing. Deletes the draft, unless another form has changed it. */
  finish(): void;
  /** Whether another form has changed or published the draft. */
  isOutdated(): boolean;
}

/** Saves a listing while it is being written. `report` gets null after each save, or the error. */
export function draftKeeper(draftScope: string, report: (failure: unknown) => void): DraftKeeper {
  let pendingDraft: PublishDraft | null = null;
  let timer: ReturnType<typeof setTimeout> | undefined;
  let finished = false;
  let knownCount = draftChangeCount.getState();
  const isOutdated = () => draftChangeCount.getState() !== knownCount;

  function countChange(): void {
    knownCount = draftChangeCount.getState() + 1;
    draftChangeCount.setState(knownCount, true);
  }

  function flush(): void {
    clearTimeout(timer);
    const draft = pendingDraft;
    pendingDraft = null;
    if (!draft) return;
    writePublishDraft(draftScope, draft).then(() => {
      countChange();
      report(null);
    }, report);
  }

  return {
    keep(draft) {
      if (finished || isOutdated()) return;
      pendingDraft = draft;
      clearTimeout(timer);
      timer = setTimeout(flush, PAUSE_MS);
    },
    flush,
    finish() {
      finished = true;
      pendingDraft = null;
      clearTimeout(timer);
      if (isOutdated()) return;
      countChange();
      // If this fails, the form merely offers the old draft again.
      clearPublishDraft(draftScope).catch(() => undefined);
    },
    isOutdated,
  };
}
