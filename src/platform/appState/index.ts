import { AppState } from 'react-native';

import type { AppActivity } from './types';

export const appActivity: AppActivity = {
  isActive: () => AppState.currentState === 'active',
  onActive: (listener) => onMove(true, listener),
  onInactive: (listener) => onMove(false, listener),
};

/** Ignores events that don't change whether the app is in the foreground: Android sends some of these. */
function onMove(toFront: boolean, listener: () => void): () => void {
  let inFront = appActivity.isActive();
  const subscription = AppState.addEventListener('change', (state) => {
    const now = state === 'active';
    if (now === inFront) return;
    inFront = now;
    if (now === toFront) listener();
  });
  return () => subscription.remove();
}
