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
    const active = [...listings.values()].filter(({ status }) => status === 'active');
    const recent = (all: { createdAt: number }[]) =>
      all.filter(({ createdAt }) => createdAt > state.now() - 7 * DAY).length;
    const joined = recent([...accounts.values()]);
    return {
      title: 'لوحة المؤشرات',
      sub: [{ x: 'أهلًا ' }, { x: me.name, b: true }],
      nodes: [
        heading('ينتظر قرارك'),
        {
          t: 'kpis',
          items: [reports, tickets, purchases, identities, suggestions].map(
            ({ label, href, waiting }) => ({ label, href, value: waiting?.(state) ?? 0 }),
          ),
        },
        heading('السوق'),
        {
          t: 'kpis',
          items: [
            {
              label: 'إعلانات منشورة',
              value: active.length,
              hint: `${recent(active)} هذا الأسبوع`,
              tone: 'ok',
            },
            {
              label: 'الحسابات',
              value: accounts.size,
              ...(joined && { hint: `${joined} هذا الأسبوع`, tone: 'ok' }),
              href: '/admin/users',
            },
          ],
        },
        heading('أكثر الأقسام إعلانات'),
        { t: 'box', k: 'card', c: [{ t: 'bars', items: fullest(active) }] },
      ],
    };
  },
};

function fullest(active: { sub: string }[]) {
  const counts = new Map<string, number>();
  for (const { sub } of active) {
    const { name } = sectionOf(sub).cat;
    counts.set(name, (counts.get(name) ?? 0) + 1);
  }
  const first = [...counts].sort((a, b) => b[1] - a[1]).slice(0, 6);
  return first.map(([label, value]) => ({
    label,
    value,
    pct: Math.round((value / first[0]![1]) * 100),
  }));
}
