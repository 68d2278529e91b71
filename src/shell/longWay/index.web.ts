import type { CommonActions } from 'expo-router/react-navigation';

/** A browser keeps the way in a history of its own, which would lose its order. */
export const shorten = (_stack: unknown): CommonActions.Action | undefined => undefined;
