import { useNavigation } from 'expo-router';

import { hasKey } from '@/lib/collections';

import { useRouteParams } from './useRouteParams';

/**
 * Returns the open section of a screen, and a function to open another. The address contains the section, for
 * links and reloads. `onLeave` runs before another section opens, for example to clear messages.
 */
export function useSection<Key extends string>(
  sections: Readonly<Record<Key, unknown>>,
  defaultSection: NoInfer<Key>,
  onLeave?: () => void,
): [open: Key, show: (section: Key) => void] {
  // `router.setParams` would change the page in front, which may be another one by then.
  const navigation = useNavigation<{ setParams(params: { section: Key }): void }>();
  const { section } = useRouteParams('section');
  function show(next: Key): void {
    onLeave?.();
    navigation.setParams({ section: next });
  }
  return [hasKey(sections, section) ? section : defaultSection, show];
}
