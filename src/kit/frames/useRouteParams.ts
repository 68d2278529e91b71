import { useLocalSearchParams } from 'expo-router';

/**
 * What the address says under these names: `const { cat = '' } = useRouteParams('cat')`. Links come
 * from outside, and a name that stands twice in one reaches the router as a list: the first counts.
 */
export function useRouteParams<const Name extends string>(
  ...names: Name[]
): { [name in Name]?: string } {
  const params = useLocalSearchParams();
  const texts: { [name in Name]?: string } = {};
  for (const name of names) texts[name] = [params[name]].flat()[0];
  return texts;
}
