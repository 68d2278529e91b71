import { AppState } from 'react-native';

import type { AppActivity } from './types';

export const appActivity: AppActivity = {
  isActive: () => AppState.currentState === 'active',
  onActive: (listener) => onFrontChange(true, listener),
  onInactive: (listener) => onFrontChange(false, listener),
};

/** Ignores events that don't change whether the app is in the foreground: Android sends some of these. */
function onFrontChange(toFront: boolean, listener: () => void): () => void {
  let inFront = appActivity.isActive();
  const subscription = AppState.addEventListener('change', (state) => {
    const isActive = state === 'active';
    if (isActive === inFront) return;
    inFront = isActive;
    if (isActive === toFront) listener();
  });
  return () => subscription.remove();
}
