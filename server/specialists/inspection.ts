import { later } from '../later';
import { notify } from '../notices';
import type { State } from '../state';

interface Report {
  status?: string;
}

const DURATION_MS = 5 * 60_000;

/** Simulates an inspection of a device or car that its seller has described. */
export function simulateInspection<Key>(
  state: State,
  reports: ReadonlyMap<Key, Report>,
  request: { key: Key; title: string; route: string; seller: number; asker: number },
): void {
  const { key, title, route, seller, asker } = request;
  const report = reports.get(key);
  if (!report || report.status === 'preview_requested') return;
  const notice = { body: title, route, kind: 'business', tab: 'business', icon: 'search' } as const;
  report.status = 'preview_requested';
  if (asker !== seller) notify(state, seller, { ...notice, title: 'طلب فحص تجريبي', from: asker });
  later(state, DURATION_MS, () => {
    // The seller may have replaced the report meanwhile.
    const currentReport = reports.get(key);
    if (currentReport) currentReport.status = 'preview_checked';
    notify(state, asker, { ...notice, title: 'اكتمل الفحص التجريبي' });
  });
}

/** A new report keeps a pending inspection, but not a finished one, which was about the old report. */
export const pendingInspection = (oldReport: Report | undefined) =>
  oldReport?.status === 'preview_requested' ? { status: oldReport.status } : {};
