import type { CommonActions } from 'expo-router/react-navigation';

/** Closes nothing: the browser has a history of its own, which would no longer match the stack. */
export const closeOldScreensAction = (_stack: unknown): CommonActions.Action | undefined =>
  undefined;
