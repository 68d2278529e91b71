import { createContext, useContext, useEffect, useState, type ReactNode } from 'react';
import { useStore } from 'zustand';
import { useShallow } from 'zustand/react/shallow';

import { createSession, type AppSession, type Session, type SessionLinks } from './session';

const SessionContext = createContext<Session | null>(null);

/** Wraps the whole app; starts the session once. */
export function SessionProvider({ links, children }: { links: SessionLinks; children: ReactNode }) {
  const [session] = useState(() => createSession(links));
  useEffect(() => {
    void session.start();
    return session.dispose;
  }, [session]);
  return <SessionContext value={session}>{children}</SessionContext>;
}

/** With a selector, a component is drawn again only when what it selects changes. */
export function useSession(): AppSession;
export function useSession<T>(select: (session: AppSession) => T): T;
export function useSession<T>(select?: (session: AppSession) => T): T | AppSession {
  const session = useContext(SessionContext);
  if (!session) throw new Error('useSession خارج SessionProvider');
  return useStore(
    session.store,
    useShallow<AppSession, T | AppSession>(select ?? ((whole) => whole)),
  );
}
