import { CommonActions, type NavigationState } from 'expo-router/react-navigation';

/** How many screens stay open behind the one in front, besides home. */
const MOST = 20;

/**
 * Closes what lies far behind, or the app would grow until the phone ends it. Where the tabs have been
 * opened twice more from pages above them, back leads through both, and from there home.
 */
export function shorten(stack: NavigationState) {
  const { routes } = stack;
  const tabs = routes.flatMap(({ name }, place) => (name === '(tabs)' ? place : []));
  const first = Math.max(1, tabs.at(-2) ?? 0, routes.length - MOST);
  if (first === 1) return undefined;
  const kept = [...routes.slice(0, 1), ...routes.slice(first)];
  return CommonActions.reset({ ...stack, routes: kept, index: kept.length - 1 });
}
