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

interface MenuState {
  /** The token of the account that the menu is for: the next account must not see it. */
  token: string | null;
  /** Null for somebody who isn't staff, undefined before the first answer. */
  menu: AdminMenu | null | undefined;
  /** The error of the last request; empty if it succeeded. */
  error: string;
}

/** The menu, shared by all screens. */
const store = createStore<MenuState>(() => ({ token: null, menu: undefined, error: '' }));

const stateFor = (token: string | null): MenuState | null => {
  const state = store.getState();
  return state.token === token ? state : null;
};

let pending: { token: string | null; reply: Promise<void> } | null = null;

/** Loads the menu, or waits for the request that is already running. Never rejects. */
export function refreshAdminNav(): Promise<void> {
  const token = currentToken();
  if (pending?.token === token) return pending.reply;
  const reply: Promise<void> = loadMenu(token).finally(() => {
    // After a change of accounts, the newer request stays.
    if (pending?.reply === reply) pending = null;
  });
  pending = { token, reply };
  return reply;
}

async function loadMenu(token: string | null): Promise<void> {
  const saveMenu = (menu: MenuState['menu'], error = '') => {
    if (token === currentToken())
      store.setState((state) => keepSame(state, { token, menu, error }));
  };
  try {
    saveMenu(readAdminMenu(await AdminApi.nav()));
  } catch (failure) {
    const isRefused = failure instanceof ApiError && [401, 404].includes(failure.status);
    if (isRefused) saveMenu(null);
    // Other errors don't tell whether the user is staff.
    else saveMenu(stateFor(token)?.menu, message(failure));
  }
}

/** Returns the staff menu of the signed-in user; null for everybody who isn't staff. */
export function useAdminNav(everyMs = 120_000) {
  const userId = useSession(({ user, mode }) => (mode === 'live' && user ? user.id : null));
  // Right after the start there may be a token, but no user yet.
  const isUserKnown = useSession((session) => session.ready && !isUserUnknown(session));
  // Changes when the connection returns, which loads the menu again.
  const revision = useSession((session) => session.revision);
  usePoll(refreshAdminNav, { everyMs, active: userId !== null && `${userId} ${revision}` });
  const { menu, error = '' } = useStore(store, () => stateFor(currentToken())) ?? {};
  return {
    nav: (userId !== null && menu) || null,
    /** Whether it is known if the user is staff. */
    loaded: userId === null ? isUserKnown : menu !== undefined,
    error,
    reload: refreshAdminNav,
  };
}
