import { useNavigation } from 'expo-router';

import { hasKey } from '@/lib/collections';

import { useRouteParams } from './useRouteParams';

/**
 * Which part of a screen is open. The address names it, so that links lead there and a reload stays.
 * `onLeave` takes back what was said in the one before, which means nothing in the next.
 */
export function useSection<Key extends string>(
  sections: Readonly<Record<Key, unknown>>,
  first: NoInfer<Key>,
  onLeave?: () => void,
): [open: Key, show: (section: Key) => void] {
  // Not the router's own way, which would write into whatever page is in front by then.
  const navigation = useNavigation<{ setParams(params: { section: Key }): void }>();
  const { section } = useRouteParams('section');
  function show(next: Key): void {
    onLeave?.();
    navigation.setParams({ section: next });
  }
  return [hasKey(sections, section) ? section : first, show];
}
