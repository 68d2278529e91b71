import { BackHandler } from 'react-native';

import type { OnBack } from './types';

export const onBack: OnBack = (handler) => {
  const subscription = BackHandler.addEventListener('hardwareBackPress', handler);
  return () => subscription.remove();
};

const last = new Set<() => boolean>();

// The toolkit's own: called for a press that neither a handler nor the router has kept.
const { exitApp } = BackHandler;
BackHandler.exitApp = () => {
  if (![...last].some((handler) => handler())) exitApp();
};

/** For a press that nobody else keeps: it would leave the app, and close the page without asking. */
export const onLastBack: OnBack = (handler) => {
  last.add(handler);
  return () => void last.delete(handler);
};
