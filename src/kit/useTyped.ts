import { createContext, use, useEffect } from 'react';

import { confirmLeaving } from './Alert';
import { useBack } from './useBack';
import { useLeave } from './useLeave';

/** Tells the screen around a form whether its back button has to ask. */
export const TypedWithin = createContext<((typed: boolean) => void) | null>(null);

/** While something is `typed` that nobody keeps, the ways back ask before it is lost. */
export function useTyped(typed: boolean): void {
  const tell = use(TypedWithin);
  const leave = useLeave();
  useEffect(() => {
    tell?.(typed);
    return () => tell?.(false);
  }, [tell, typed]);
  useBack(() => void confirmLeaving().then((meant) => meant && leave()), typed);
}
