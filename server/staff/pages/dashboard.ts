/*
 * Builds the staff home page from live state: what waits for a decision, the size of the market
 * and the largest categories. The waiting figures come from the other sections' own
 * `countWaiting`, with 0 for a section that has none. The active listings are gathered once and
 * used for the total, the weekly hint and the bars.
 */
import { DAY } from '@/lib/durations';

import { sectionOf } from '../../categories';
import { heading } from '../elements';
import type { Section, StaffRequest } from '../section';
import { identities } from './identities';
import { purchases } from './purchases';
import { reports } from './reports';
import { suggestions } from './suggestions';
import { tickets } from './tickets';

export const dashboard: Section = {
  href: '/admin',
  label: 'لوحة المؤشرات',
  icon: 'LayoutDashboard',
  show({ state, me }: StaffRequest) {
    const { accounts, listings } = state;
    const activeListings = [...listings.values()].filter(({ status }) => status === 'active');
    // Counts records created within the last seven days; one created exactly seven days ago is
    // left out.
    const countRecent = (records: { createdAt: number }[]) =>
      records.filter(({ createdAt }) => createdAt > state.now() - 7 * DAY).length;
    // When this is 0, the spread below adds nothing, so the accounts figure has no hint or tone.
    const newAccountCount = countRecent([...accounts.values()]);
    return {
      title: 'لوحة المؤشرات',
      sub: [{ x: 'أهلًا ' }, { x: me.name, b: true }],
      nodes: [
        heading('ينتظر قرارك'),
        {
          t: 'kpis',
          items: [reports, tickets, purchases, identities, suggestions].map(
            ({ label, href, countWaiting }) => ({
              label,
              href,
              value: countWaiting?.(state) ?? 0,
            }),
          ),
        },
        heading('السوق'),
        {
          t: 'kpis',
          items: [
            {
              label: 'إعلانات منشورة',
              value: activeListings.length,
              hint: `${countRecent(activeListings)} هذا الأسبوع`,
              tone: 'ok',
            },
            {
              label: 'الحسابات',
              value: accounts.size,
              ...(newAccountCount && { hint: `${newAccountCount} هذا الأسبوع`, tone: 'ok' }),
              href: '/admin/users',
            },
          ],
        },
        heading('أكثر الأقسام إعلانات'),
        { t: 'box', k: 'card', c: [{ t: 'bars', items: topCategories(activeListings) }] },
      ],
    };
  },
};

function topCategories(activeListings: { sub: string }[]) {
  const counts = new Map<string, number>();
  for (const { sub } of activeListings) {
    const { name } = sectionOf(sub).cat;
    counts.set(name, (counts.get(name) ?? 0) + 1);
  }
  // Takes the six largest; ties keep the order in which the categories were first met.
  const largestCategories = [...counts].sort((a, b) => b[1] - a[1]).slice(0, 6);
  // Bars are scaled to the largest category, not to the total: counts of 40 and 10 give 100 and
  // 25. With no listings the callback doesn't run, so the first entry isn't read.
  return largestCategories.map(([label, value]) => ({
    label,
    value,
    pct: Math.round((value / largestCategories[0]![1]) * 100),
  }));
}
