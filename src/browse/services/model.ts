import { translate } from '@/locale/translate';

import type { ServiceGroup } from './groups';

/** The services whose title or detail holds the text, in either language; no group without any. */
export function matchingGroups(groups: readonly ServiceGroup[], typed: string): ServiceGroup[] {
  const text = typed.trim().toLowerCase();
  return groups
    .map(({ title, items }) => ({
      title,
      items: items.filter(({ title, detail }) =>
        [translate(title), translate(detail), title, detail].join(' ').toLowerCase().includes(text),
      ),
    }))
    .filter(({ items }) => items.length > 0);
}
