import { CommonActions, type NavigationState } from 'expo-router/react-navigation';

/** How many screens stay open behind the one in front, besides home. */
const MOST = 20;

/**
 * Closes what lies far behind, or the app would grow until the phone ends it. Where the tabs have been
 * opened once more from a page above them, back leads through them to that page, and from there home.
 */
export function shorten(stack: NavigationState) {
  const { routes } = stack;
  const tabs = routes.findLastIndex(({ name }) => name === '(tabs)');
  const first = Math.max(1, tabs - 1, routes.length - MOST);
  if (first === 1) return undefined;
  const kept = [...routes.slice(0, 1), ...routes.slice(first)];
  return CommonActions.reset({ ...stack, routes: kept, index: kept.length - 1 });
}
