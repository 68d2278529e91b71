import { useEffect, useEffectEvent, useState } from 'react';
import { useStore } from 'zustand';

import { appActivity } from '@/platform/appState';

import { draftKeeper, draftChangeCount } from '../draftKeeper';
import { draftOf, isBegun, type ListingForm } from './form';

const SAVED = 'حُفظت المسودة على هذا الجهاز. النشر يحتاج تأكيدك.';

const NOT_SAVED = 'لم تُحفظ المسودة: ربما امتلأت ذاكرة هاتفك. يمكنك النشر كالمعتاد.';

/** Saves a new listing on the phone while it is being written. Without a scope nothing is saved. */
export function useDraft(form: ListingForm, draftScope: string | undefined, error = '') {
  const [initialForm] = useState(form);
  const [status, setStatus] = useState({ note: '', error });
  const [keeper] = useState(() =>
    draftScope === undefined
      ? null
      : draftKeeper(draftScope, (failure) =>
          setStatus({ note: failure === null ? SAVED : NOT_SAVED, error: '' }),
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

  const isOutdated = useStore(draftChangeCount, () => keeper?.isOutdated() ?? false);
  return {
    ...status,
    isKept: keeper !== null && !status.error && status.note !== NOT_SAVED,
    isOutdated,
    finish: () => keeper?.finish(),
  };
}
