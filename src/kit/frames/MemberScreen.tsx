import type { ReactNode } from 'react';

import { useSession } from '@/core/SessionProvider';
import type { SessionUser } from '@/core/wire/user';

import { AuthGate } from '../data/states';
import { Screen } from './Screen';

interface MemberScreenProps {
  title: string;
  /** Shown to guests above the sign-in button. */
  guestIntro?: ReactNode;
  /** As for `Screen`. */
  scroll?: boolean;
  children: ReactNode | ((me: SessionUser) => ReactNode);
}

/** A screen for signed-in users. Guests see a sign-in button. */
export function MemberScreen({ title, guestIntro, scroll = true, children }: MemberScreenProps) {
  const me = useSession((session) => session.user);
  return (
    <Screen title={title} scroll={scroll || !me}>
      {me ? (
        <>{typeof children === 'function' ? children(me) : children}</>
      ) : (
        <>
          {guestIntro}
          <AuthGate />
        </>
      )}
    </Screen>
  );
}
