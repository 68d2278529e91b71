import { useEffect, useEffectEvent, useState } from 'react';
import { useStore } from 'zustand';

import { appActivity } from '@/platform/appState';

import { draftKeeper, draftChanges } from '../draftKeeper';
import { draftOf, isBegun, type ListingForm } from './form';

const KEPT = 'حُفظت المسودة على هذا الجهاز. النشر يحتاج تأكيدك.';

const NOT_KEPT = 'لم تُحفظ المسودة: ربما امتلأت ذاكرة هاتفك. يمكنك النشر كالمعتاد.';

/** Saves a new listing on the phone while it is being written. Without a scope nothing is saved. */
export function useDraft(form: ListingForm, scope: string | undefined, error = '') {
  const [opened] = useState(form);
  const [news, setNews] = useState({ note: '', error });
  const [keeper] = useState(() =>
    scope === undefined
      ? null
      : draftKeeper(scope, (failure) =>
          setNews({ note: failure === null ? KEPT : NOT_KEPT, error: '' }),
        ),
  );

  const keep = useEffectEvent(() => {
    if (form !== opened && isBegun(form)) keeper?.keep(draftOf(form));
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

  const isOutdated = useStore(draftChanges, () => keeper?.isOutdated() ?? false);
  return {
    ...news,
    isKept: keeper !== null && !news.error && news.note !== NOT_KEPT,
    isOutdated,
    finish: () => keeper?.finish(),
  };
}
