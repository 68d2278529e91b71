import type { ReactNode } from 'react';

import { useSession } from '@/core/SessionProvider';
import type { SessionUser } from '@/core/wire/user';

import { AuthGate } from '../data/states';
import { Screen } from './Screen';

interface MemberScreenProps {
  title: string;
  /** What guests read over the way to sign in. */
  about?: ReactNode;
  /** As for `Screen`. */
  scroll?: boolean;
  children: ReactNode | ((me: SessionUser) => ReactNode);
}

/** A page that only members have. */
export function MemberScreen({ title, about, scroll = true, children }: MemberScreenProps) {
  const me = useSession((session) => session.user);
  return (
    <Screen title={title} scroll={scroll || !me}>
      {me ? (
        <>{typeof children === 'function' ? children(me) : children}</>
      ) : (
        <>
          {about}
          <AuthGate />
        </>
      )}
    </Screen>
  );
}
