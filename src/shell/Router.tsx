/*
 * Draws the routes in `ctx`, and loads `./navigation` for its effects.
 */
import { ExpoRoot } from 'expo-router';
import { ctx } from 'expo-router/_ctx';

import './navigation';

export function Router() {
  return <ExpoRoot context={ctx} />;
}
