import { router, type Href, type useNavigationContainerRef } from 'expo-router';
import {
  StackActions,
  type NavigationState,
  type PartialState,
} from 'expo-router/react-navigation';

/** Two presses this close together are one wish. */
const ONE_PRESS_MS = 500;

// Every way to a new screen passes this function, also that of `useRouter`.
const { push } = router;
let last = { to: '', at: 0 };

router.push = (href, options) => {
  const now = { to: JSON.stringify(href), at: performance.now() };
  if (now.to === last.to && now.at - last.at < ONE_PRESS_MS) return;
  last = now;
  if (options || !pushNamed(href)) push(href, options);
};

type Container = ReturnType<typeof useNavigationContainerRef>;
let container: Container | undefined;

/** To be called once the screens are there. */
export function connectScreens(screens: Container): void {
  container = screens;
}

/**
 * Opens a screen that is called by its own name, as `{ pathname: '/listing/[id]', params }`, at once:
 * the router would write out the address and look for it among a hundred others, with the finger
 * already lifted. False where the address has to be looked for.
 */
function pushNamed(href: Href): boolean {
  // What a group of screens is told doesn't reach the screen in it.
  if (typeof href === 'string' || href.pathname.startsWith('/(')) return false;
  const name = href.pathname.slice(1);
  const stack = stackWith(name, container?.current?.getRootState());
  if (!stack) return false;
  const params = Object.entries(href.params ?? {}).flatMap(([key, value]) =>
    value === undefined || value === null ? [] : [[key, String(value)]],
  );
  const action = StackActions.push(name, Object.fromEntries(params));
  container?.current?.dispatch({ ...action, target: stack.key });
  return true;
}

type State = NavigationState | PartialState<NavigationState>;

/** The outermost pile of screens that has one of this name. */
function stackWith(name: string, state: State | undefined): State | undefined {
  if (!state) return undefined;
  if (state.routeNames?.includes(name)) return state.type === 'stack' ? state : undefined;
  return stackWith(name, state.routes[state.index ?? 0]?.state);
}
