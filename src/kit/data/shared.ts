import { createContext, use, type Context } from 'react';

/** What a screen hands to its sections: the context to fill, and the hook that reads it there. */
export function shared<Value extends object>(): [Context<Value | null>, () => Value] {
  const Shared = createContext<Value | null>(null);
  function useShared(): Value {
    const value = use(Shared);
    if (!value) throw new Error('Read outside the screen that shares it');
    return value;
  }
  return [Shared, useShared];
}
