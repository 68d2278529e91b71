import { createContext, useContext, useEffect, type ReactNode } from 'react';
import { useStore } from 'zustand';
import { useShallow } from 'zustand/react/shallow';

import type { AppSession, Session } from './session';

const SessionContext = createContext<Session | null>(null);

/** Provides the session to the whole app, starts it when mounted and stops it when unmounted. */
export function SessionProvider({ session, children }: { session: Session; children: ReactNode }) {
  useEffect(() => {
    void session.start();
    return session.dispose;
  }, [session]);
  return <SessionContext value={session}>{children}</SessionContext>;
}

/** Returns the session. With `select`, the component renders again only when the selected part changes. */
export function useSession(): AppSession;
export function useSession<T>(select: (session: AppSession) => T): T;
export function useSession<T>(select?: (session: AppSession) => T): T | AppSession {
  const session = useContext(SessionContext);
  if (!session) throw new Error('useSession خارج SessionProvider');
  return useStore(
    session.store,
    useShallow<AppSession, T | AppSession>(select ?? ((state) => state)),
  );
}
