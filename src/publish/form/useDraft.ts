import { useEffect, useEffectEvent, useState } from 'react';
import { useStore } from 'zustand';

import { appActivity } from '@/platform/appState';

import { draftChangeCount, draftKeeper } from '../draftKeeper';
import { draftOf, isBegun, type ListingForm } from './form';

const NOTES = {
  saved: 'حُفظت المسودة على هذا الجهاز. النشر يحتاج تأكيدك.',
  failed: 'لم تُحفظ المسودة: ربما امتلأت ذاكرة هاتفك. يمكنك النشر كالمعتاد.',
};

interface DraftStatus {
  /** The result of the last attempt to save the draft. */
  outcome?: keyof typeof NOTES;
  /** Error from loading the draft, until one is saved. */
  error: string;
}

/** Saves a new listing on the phone while it is being written. Without `draftScope` nothing is saved. */
export function useDraft(form: ListingForm, draftScope: string | undefined, error = '') {
  const [initialForm] = useState(form);
  const [status, setStatus] = useState<DraftStatus>({ error });
  const [keeper] = useState(() =>
    draftScope === undefined
      ? null
      : draftKeeper(draftScope, (failure) =>
          setStatus({ outcome: failure === null ? 'saved' : 'failed', error: '' }),
        ),
  );

  const keep = useEffectEvent(() => {
    if (form !== initialForm && isBegun(form)) keeper?.keep(draftOf(form));
  });
  useEffect(() => keep(), [form]);

  useEffect(() => {
    if (!keeper) return;
    const stop = appActivity.onInactive(keeper.flush);
    return () => {
      stop();
      keeper.flush();
    };
  }, [keeper]);

  // The count itself doesn't matter: the keeper is asked again whenever it changes.
  const isOutdated = useStore(draftChangeCount, () => keeper?.isOutdated() ?? false);
  const { outcome, error: loadError } = status;
  return {
    note: outcome ? NOTES[outcome] : '',
    error: loadError,
    isKept: keeper !== null && !loadError && outcome !== 'failed',
    isOutdated,
    finish: () => keeper?.finish(),
  };
}
