import { BackHandler } from 'react-native';

import type { OnBack } from './types';

export const onBack: OnBack = (handler) => {
  const subscription = BackHandler.addEventListener('hardwareBackPress', handler);
  return () => subscription.remove();
};

const unhandledBackHandlers = new Set<() => boolean>();

// React Native calls `exitApp` when neither a handler nor the router has handled the press.
const { exitApp } = BackHandler;
BackHandler.exitApp = () => {
  if (![...unhandledBackHandlers].some((handler) => handler())) exitApp();
};

/** Adds a handler for a press that would close the app, so that a page with unsaved input can ask first. */
export const onUnhandledBack: OnBack = (handler) => {
  unhandledBackHandlers.add(handler);
  return () => void unhandledBackHandlers.delete(handler);
};
