import { useStore } from 'zustand';
import { createStore } from 'zustand/vanilla';

import { ApiError } from '@/core/api';
import { isUserUnknown } from '@/core/session';
import { useSession } from '@/core/SessionProvider';
import { AdminApi } from '@/core/staffApi';
import { currentToken } from '@/core/token';
import { readAdminMenu, type AdminMenu } from '@/core/wire/staff';
import { message } from '@/kit/data/errors';
import { usePoll } from '@/kit/data/usePoll';
import { keepSame } from '@/lib/keepSame';

interface Known {
  /** The token of the account that the menu is for: the next account must not see it. */
  token: string | null;
  /** Null for somebody who isn't staff, undefined before the first answer. */
  menu: AdminMenu | null | undefined;
  /** The error of the last request; empty if it succeeded. */
  error: string;
}

/** The menu, shared by all screens. */
const store = createStore<Known>(() => ({ token: null, menu: undefined, error: '' }));

const known = (token: string | null): Known | null => {
  const held = store.getState();
  return held.token === token ? held : null;
};

let asking: { token: string | null; answered: Promise<void> } | null = null;

/** Loads the menu, or waits for the request that is already running. Never rejects. */
export function refreshAdminNav(): Promise<void> {
  const token = currentToken();
  if (asking?.token === token) return asking.answered;
  const answered: Promise<void> = ask(token).finally(() => {
    // After a change of accounts, the newer request stays.
    if (asking?.answered === answered) asking = null;
  });
  asking = { token, answered };
  return answered;
}

async function ask(token: string | null): Promise<void> {
  const tell = (menu: Known['menu'], error = '') => {
    if (token === currentToken()) store.setState((now) => keepSame(now, { token, menu, error }));
  };
  try {
    tell(readAdminMenu(await AdminApi.nav()));
  } catch (failure) {
    const isRefused = failure instanceof ApiError && [401, 404].includes(failure.status);
    if (isRefused) tell(null);
    // Other errors don't tell whether the user is staff.
    else tell(known(token)?.menu, message(failure));
  }
}

/** Returns the staff menu of the signed-in user; null for everybody who isn't staff. */
export function useAdminNav(every = 120_000) {
  const user = useSession(({ user, mode }) => (mode === 'live' && user ? user.id : null));
  // Right after the start there may be a token, but no user yet.
  const named = useSession((session) => session.ready && !isUserUnknown(session));
  // Changes when the connection returns, which loads the menu again.
  const revision = useSession((session) => session.revision);
  usePoll(refreshAdminNav, { every, about: user !== null && `${user} ${revision}` });
  const { menu, error = '' } = useStore(store, () => known(currentToken())) ?? {};
  return {
    nav: (user !== null && menu) || null,
    /** Whether it is known if the user is staff. */
    loaded: user === null ? named : menu !== undefined,
    error,
    reload: refreshAdminNav,
  };
}
