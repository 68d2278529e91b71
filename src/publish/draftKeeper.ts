import type { PublishDraft } from './draftRecord';
import { clearPublishDraft, writePublishDraft } from './drafts';

const PAUSE_MS = 600;

interface DraftKeeper {
  /** Writes this down after a moment without another change. */
  keep(draft: PublishDraft): void;
  /** Writes now what still waits: the app may not come back. */
  flush(): void;
  /** The listing is published: nothing is written any more, and what was is gone. */
  finish(): void;
}

/** Writes a listing down while it is being written. `report` hears of each write: null, or why not. */
export function draftKeeper(scope: string, report: (failure: unknown) => void): DraftKeeper {
  let waiting: PublishDraft | null = null;
  let timer: ReturnType<typeof setTimeout> | undefined;
  let finished = false;

  function flush(): void {
    clearTimeout(timer);
    const draft = waiting;
    waiting = null;
    if (draft) writePublishDraft(scope, draft).then(() => report(null), report);
  }

  return {
    keep(draft) {
      if (finished) return;
      waiting = draft;
      clearTimeout(timer);
      timer = setTimeout(flush, PAUSE_MS);
    },
    flush,
    finish() {
      finished = true;
      waiting = null;
      clearTimeout(timer);
      // What can't be removed is offered again: a nuisance, no loss.
      clearPublishDraft(scope).catch(() => undefined);
    },
  };
}
