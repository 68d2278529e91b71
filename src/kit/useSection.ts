import { useState } from 'react';

import { hasKey } from '@/lib/collections';

import { useRouteParams } from './useRouteParams';

/**
 * Which part of a screen is open. The address's `section` names the first one, and may name another
 * while the screen is open; what it names wrongly changes nothing.
 */
export function useSection<Key extends string>(
  sections: Readonly<Record<Key, unknown>>,
  first: NoInfer<Key>,
): [open: Key, show: (section: Key) => void] {
  const { section: named } = useRouteParams('section');
  const [shown, setShown] = useState<{ named?: string; section: Key }>({ section: first });
  if (shown.named !== named) {
    setShown({ named, section: hasKey(sections, named) ? named : shown.section });
  }
  return [shown.section, (section) => setShown((now) => ({ ...now, section }))];
}
