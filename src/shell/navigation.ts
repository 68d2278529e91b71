import { router, type Href, type useNavigationContainerRef } from 'expo-router';
import {
  CommonActions,
  StackActions,
  type NavigationState,
  type PartialState,
} from 'expo-router/react-navigation';

import { hasUnfinishedWork } from '@/core/unfinished';

import { closeOldScreensAction } from './oldScreens';

/** Two pushes of one screen within this time are a double tap. */
const ONE_PRESS_MS = 500;

// The router's own `push` is replaced: `useRouter` and links call it, too.
const { push } = router;
let lastPush = { to: '', at: 0 };

router.push = (href, options) => {
  const newPush = { to: JSON.stringify(href), at: performance.now() };
  if (newPush.to === lastPush.to && newPush.at - lastPush.at < ONE_PRESS_MS) return;
  lastPush = newPush;
  closeOldScreens();
  if (options || !pushNamed(href)) push(href, options);
};

type Container = ReturnType<typeof useNavigationContainerRef>;
let container: Container | undefined;

export function connectScreens(screens: Container): void {
  container = screens;
}

/** Opens a screen and closes all others, including those in the tabs. */
export function openAlone(name: '(tabs)' | 'welcome'): void {
  const stack = stackWith(name, container?.current?.getRootState());
  const action = CommonActions.reset({ routes: [{ name }] });
  container?.current?.dispatch({ ...action, target: stack?.key });
}

/** Closes the oldest screens. Waits while anything is unsaved or being sent, since that would be lost. */
function closeOldScreens(): void {
  const stack = stackWith('(tabs)', container?.current?.getRootState());
  if (stack?.stale !== false || hasUnfinishedWork()) return;
  const action = closeOldScreensAction(stack);
  if (action) container?.current?.dispatch({ ...action, target: stack.key });
}

/**
 * Opens a screen by the name of its route, as `{ pathname: '/listing/[id]', params }`. The router would
 * build the address and match it against all routes, a noticeable delay on a cheap phone. Returns false
 * if the router has to do it.
 */
function pushNamed(href: Href): boolean {
  // A group's name opens the group, and its params wouldn't reach the screen inside.
  if (typeof href === 'string' || href.pathname.startsWith('/(')) return false;
  const name = href.pathname.slice(1);
  const stack = stackWith(name, container?.current?.getRootState());
  if (!stack) return false;
  const params = Object.entries(href.params ?? {})
    .filter(([, value]) => value !== undefined && value !== null)
    .map(([key, value]) => [key, String(value)]);
  const action = StackActions.push(name, Object.fromEntries(params));
  container?.current?.dispatch({ ...action, target: stack.key });
  return true;
}

type State = NavigationState | PartialState<NavigationState>;

/** The outermost stack with a screen of this name. */
export function stackWith(name: string, state: State | undefined): State | undefined {
  if (!state) return undefined;
  if (state.routeNames?.includes(name)) return state.type === 'stack' ? state : undefined;
  return stackWith(name, state.routes[state.index ?? 0]?.state);
}
