import { later } from '../later';
import { notify } from '../notices';
import type { State } from '../state';

interface Declared {
  status?: string;
}

const LASTS = 5 * 60_000;

/** Plays the inspection of something that its seller describes; it is done a while later. */
export function inspect<Key>(
  state: State,
  reports: ReadonlyMap<Key, Declared>,
  about: { key: Key; title: string; route: string; seller: number; asker: number },
): void {
  const { key, title, route, seller, asker } = about;
  const report = reports.get(key);
  if (!report || report.status === 'preview_requested') return;
  const news = { body: title, route, kind: 'business', tab: 'business', icon: 'search' } as const;
  report.status = 'preview_requested';
  if (asker !== seller) notify(state, seller, { ...news, title: 'طلب فحص تجريبي', from: asker });
  later(state, LASTS, () => {
    // It may have been written anew since.
    const found = reports.get(key);
    if (found) found.status = 'preview_checked';
    notify(state, asker, { ...news, title: 'اكتمل الفحص التجريبي' });
  });
}

/** What a report that is written anew keeps: an inspection of how it was before says nothing. */
export const stillWaiting = (before: Declared | undefined) =>
  before?.status === 'preview_requested' ? { status: before.status } : {};
