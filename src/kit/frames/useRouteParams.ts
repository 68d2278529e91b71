import { useLocalSearchParams } from 'expo-router';

/**
 * The route's parameters with these names: `const { cat = '' } = useRouteParams('cat')`. If a link has a
 * parameter twice, the router returns a list: the first one counts.
 */
export function useRouteParams<const Name extends string>(
  ...names: Name[]
): { [name in Name]?: string } {
  const params = useLocalSearchParams();
  const texts: { [name in Name]?: string } = {};
  for (const name of names) texts[name] = [params[name]].flat()[0];
  return texts;
}
