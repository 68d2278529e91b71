import { createContext, use, type Context } from 'react';

/** Creates a context by which a screen shares a value with its sections, and the hook that reads it. */
export function createSharedContext<Value extends object>(): [Context<Value | null>, () => Value] {
  const Shared = createContext<Value | null>(null);
  function useShared(): Value {
    const value = use(Shared);
    if (!value) throw new Error('Read outside the screen that shares it');
    return value;
  }
  return [Shared, useShared];
}
