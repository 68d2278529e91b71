import { useEffect, useEffectEvent, useState } from 'react';

import { message } from '@/kit/data/errors';
import { appActivity } from '@/platform/appState';

import { draftKeeper } from '../draftKeeper';
import { draftOf, isBegun, type ListingForm } from './form';

/** Keeps a new listing on the phone while it is written; without a scope nothing is kept. */
export function useDraft(form: ListingForm, scope: string | undefined, error = '') {
  const [opened] = useState(form);
  const [news, setNews] = useState({ note: '', error });
  const [keeper] = useState(() =>
    scope === undefined
      ? null
      : draftKeeper(scope, (failure) =>
          setNews(
            failure === null
              ? { note: 'حُفظت المسودة على هذا الجهاز. النشر يحتاج تأكيدك.', error: '' }
              : { note: '', error: message(failure) },
          ),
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

  return { ...news, finish: () => keeper?.finish() };
}
