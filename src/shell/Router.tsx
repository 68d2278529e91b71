import { ExpoRoot, router, type Href } from 'expo-router';
import { ctx } from 'expo-router/_ctx';

export function Router() {
  return <ExpoRoot context={ctx} />;
}

/** Two presses this close together are one wish. */
const ONE_PRESS_MS = 500;

// Every way to a new screen passes this function, also that of `useRouter`.
const { push } = router;
let last = { to: '', at: 0 };

router.push = (href: Href, options) => {
  const now = { to: JSON.stringify(href), at: performance.now() };
  if (now.to === last.to && now.at - last.at < ONE_PRESS_MS) return;
  last = now;
  push(href, options);
};
