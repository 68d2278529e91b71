import { CommonActions, type NavigationState } from 'expo-router/react-navigation';

const MAX_SCREENS = 20;

/**
 * Returns an action that closes old screens, so that an endless stack doesn't use up the memory. Keeps home
 * and the newest `MAX_SCREENS` screens, but none below the second newest `(tabs)`.
 */
export function closeOldScreensAction(stack: NavigationState) {
  const { routes } = stack;
  const tabs = routes.flatMap(({ name }, index) => (name === '(tabs)' ? index : []));
  const firstKept = Math.max(1, tabs.at(-2) ?? 0, routes.length - MAX_SCREENS);
  if (firstKept === 1) return undefined;
  const keptRoutes = [...routes.slice(0, 1), ...routes.slice(firstKept)];
  return CommonActions.reset({ ...stack, routes: keptRoutes, index: keptRoutes.length - 1 });
}
