/*
 * Shows a page's content to a signed-in user and `AuthGate` to a guest, switching as soon as the
 * session's user changes.
 */
import type { ReactNode } from 'react';

import { useSession } from '@/core/SessionProvider';
import type { SessionUser } from '@/core/wire/user';

import { Screen, ScreenBody } from './Screen';
import { AuthGate } from './states';

interface MemberScreenProps {
  title: string;
  /** What guests read over the way to sign in. */
  about?: ReactNode;
  /**
   * The function form runs only when a user exists, so it can use `me` without a null check.
   */
  children: ReactNode | ((me: SessionUser) => ReactNode);
}

/** A page that only members have. */
export function MemberScreen({ title, about, children }: MemberScreenProps) {
  const me = useSession((session) => session.user);
  return (
    <Screen title={title} scroll={false}>
      {me ? (
        <>{typeof children === 'function' ? children(me) : children}</>
      ) : (
        <ScreenBody>
          {about}
          <AuthGate />
        </ScreenBody>
      )}
    </Screen>
  );
}
