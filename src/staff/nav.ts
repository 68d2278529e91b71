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
  /** Whose menu it is: nobody sees that of the account before. */
  token: string | null;
  /** Null for somebody who isn't staff, undefined before the first answer. */
  menu: AdminMenu | null | undefined;
  /** Why the last request has brought no answer. */
  error: string;
}

/** One menu for the whole app. */
const store = createStore<Known>(() => ({ token: null, menu: undefined, error: '' }));

const known = (token: string | null): Known | null => {
  const held = store.getState();
  return held.token === token ? held : null;
};

let asking: { token: string | null; answered: Promise<void> } | null = null;

/** Asks for the menu, or joins whoever asks already. Never rejects. */
export function refreshAdminNav(): Promise<void> {
  const token = currentToken();
  if (asking?.token === token) return asking.answered;
  const mine = { token, answered: ask(token).finally(() => asking === mine && (asking = null)) };
  asking = mine;
  return mine.answered;
}

async function ask(token: string | null): Promise<void> {
  const tell = (menu: Known['menu'], error = '') => {
    if (token === currentToken()) store.setState((now) => keepSame(now, { token, menu, error }));
  };
  try {
    tell(readAdminMenu(await AdminApi.nav()));
  } catch (failure) {
    const refused = failure instanceof ApiError && [401, 404].includes(failure.status);
    // Anything else says nothing about who somebody is.
    tell(refused ? null : known(token)?.menu, refused ? '' : message(failure));
  }
}

/** The staff menu of whoever is signed in: having one makes somebody staff. */
export function useAdminNav(every = 120_000) {
  const user = useSession(({ user, mode }) => (mode === 'live' && user ? user.id : null));
  // An app that has just been opened knows that somebody is signed in before it knows who.
  const named = useSession((session) => session.ready && !isUserUnknown(session));
  // Who gets through to the server again asks again.
  const revision = useSession((session) => session.revision);
  usePoll(refreshAdminNav, { every, about: user !== null && `${user} ${revision}` });
  const { menu, error = '' } = useStore(store, () => known(currentToken())) ?? {};
  return {
    nav: (user !== null && menu) || null,
    /** Whether it is known that somebody is staff, or isn't. */
    loaded: user === null ? named : menu !== undefined,
    error,
    reload: refreshAdminNav,
  };
}
