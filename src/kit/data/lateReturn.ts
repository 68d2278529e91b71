import { cancelOnceFinished, onceFinished } from '@/core/unfinished';
import { MINUTE } from '@/lib/durations';
import { appActivity } from '@/platform/appState';

/**
 * Calls the callback when the app returns after more than `ms` in the background. Returns a function to
 * unsubscribe.
 */
export function onLateReturn(ms: number, callback: () => void): () => void {
  // The app may already be in the background when the page opens.
  let leftAt = Date.now();
  const stopInactive = appActivity.onInactive(() => {
    leftAt = Date.now();
  });
  const stopActive = appActivity.onActive(() => {
    if (Date.now() - leftAt > ms) callback();
  });
  return () => {
    stopInactive();
    stopActive();
  };
}

/**
 * Calls `load` when the app returns after so long that the page may be out of date. While there is unsaved
 * input, the call waits, because newer data could remove the form with the input.
 */
export function onPageOld(load: () => void): () => void {
  const stop = onLateReturn(10 * MINUTE, () => onceFinished(load));
  return () => {
    stop();
    cancelOnceFinished(load);
  };
}
