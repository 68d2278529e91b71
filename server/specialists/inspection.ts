import { later } from '../later';
import { notify } from '../notices';
import type { State } from '../state';

interface Declared {
  status?: string;
}

const DURATION_MS = 5 * 60_000;

/** Simulates an inspection of a device or car that its seller has described. */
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
  later(state, DURATION_MS, () => {
    // The seller may have replaced the report meanwhile.
    const found = reports.get(key);
    if (found) found.status = 'preview_checked';
    notify(state, asker, { ...news, title: 'اكتمل الفحص التجريبي' });
  });
}

/** A new report keeps a pending inspection, but not a finished one, which was about the old report. */
export const stillWaiting = (before: Declared | undefined) =>
  before?.status === 'preview_requested' ? { status: before.status } : {};
