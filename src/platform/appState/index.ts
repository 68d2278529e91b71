import { AppState } from 'react-native';

import type { AppActivity } from './types';

export const appActivity: AppActivity = {
  isActive: () => AppState.currentState === 'active',
  onActive: (listener) => onMove(true, listener),
  onInactive: (listener) => onMove(false, listener),
};

/** Android reports other states besides "active", and some twice. The listener runs only on real changes. */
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
