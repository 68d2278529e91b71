import { createStore, type StoreApi } from 'zustand/vanilla';

import { keepSame } from '@/lib/keepSame';
import { latest, type Run } from '@/lib/latest';
import { Unreadable } from '@/lib/read';
import { secureStore } from '@/platform/secureStore';

import { ApiError, lostRequestCount, onSignInRefused, probeServer, setLocation } from './api';
import { KEYCHAIN } from './build';
import { askLater, retryWaiting } from './connection';
import { mayHaveArrived, setKeyOwner } from './keyedWrites';
import { Api } from './marketApi';
import { offlineFallbackCount, offlineSnapshot, setOffline, watchOffline } from './offline';
import {
  clearSessionCache,
  loadCachedMeta,
  loadCachedUser,
  saveCachedMeta,
  saveCachedUser,
} from './sessionCache';
import { API_URL, dataMode, loadApiUrl, setApiUrl, type DataMode } from './settings';
import { currentToken, forgetStoredToken, loadToken, saveToken } from './token';
import { EMPTY_META, type CatalogMeta } from './wire/meta';
import { readDeletion, readMe, readSignInReply, type SessionUser } from './wire/user';

/** The signed-in user, the server's features, and whether the server can be reached. */
export interface AppSession {
  /** False until the data stored on the phone has been read. */
  ready: boolean;
  /** Whether the welcome screen is done. */
  onboarded: boolean;
  /** Null for a guest. */
  user: SessionUser | null;
  /** Goes up by one when another user signs in or the user signs out. All screens are then mounted anew. */
  accountChanges: number;
  meta: CatalogMeta;
  /** The message of the last failed attempt to reach the server; null after a success. */
  error: string | null;
  mode: DataMode;
  /** True while the session asks the server. */
  checking: boolean;
  /** Goes up by one when loaded data may be outdated. The screens then load again. */
  revision: number;

  finishIntro(): Promise<void>;
  // `login`, `register`, `resetPassword` and `signInWith` also finish the intro and open home.
  login(...details: Parameters<typeof Api.login>): Promise<void>;
  register(...details: Parameters<typeof Api.register>): Promise<void>;
  resetPassword(...details: Parameters<typeof Api.resetPassword>): Promise<void>;
  /** Signs in with a token from another kind of sign-in, such as Google's. */
  signInWith(token: string): Promise<void>;
  // `logout` and `deleteAccount` also open the welcome screen.
  logout(): Promise<void>;
  /** Returns the reference of the deletion receipt. */
  deleteAccount(): Promise<string | undefined>;
  /** Loads the categories and the user from the server. Never fails: see `error`. */
  reload(): Promise<void>;
  /** Asks whether the staff have verified the user. A failure changes nothing. */
  checkVerified(): Promise<void>;
  connect(origin: string): Promise<void>;
}

/** Whether there is a token, but the app doesn't know yet whose it is. */
export const isUserUnknown = ({ user }: AppSession): boolean =>
  user === null && currentToken() !== null;

/** Functions of higher layers that the session calls. `shell/compose.ts` provides them. */
export interface SessionCallbacks {
  loadPreferences(): Promise<unknown>;
  /** Passes the server's spec fields on to `src/classifieds`. */
  applyFields(fields: CatalogMeta['attrs']): void;
  cancelReminders(): Promise<unknown>;
  forgetPush(): Promise<unknown>;
  clearNotifications(): Promise<unknown>;
  clearPrivateFiles(): Promise<unknown>;
  /** Removes the user's drafts, searches, places and similar data from the phone. */
  clearUserData(userId: number): Promise<unknown>;
  /** `openHome` and `openWelcome` also clear the navigation history. */
  openHome(): void;
  openWelcome(): void;
}

export interface Session {
  store: StoreApi<AppSession>;
  /** Resolves when the data stored on the phone has been read. Doesn't wait for the server. */
  start(): Promise<void>;
  /** Stops all requests and retries. `start` may be called again. */
  dispose(): void;
}

const INTRO_KEY = 'zelqa.market.intro.v4';
const MODE_KEY = 'zelqa.market.mode';
const RETRY_MS = 30_000;
const CLEAR_LIMIT_MS = 4000;

export function createSession(callbacks: SessionCallbacks): Session {
  const store = createStore<AppSession>(() => ({
    ready: false,
    onboarded: false,
    user: null,
    accountChanges: 0,
    meta: EMPTY_META,
    error: null,
    mode: dataMode,
    checking: false,
    revision: 0,
    finishIntro,
    login: (...details) => signIn(Api.login(...details)),
    register: (...details) => signIn(Api.register(...details)),
    resetPassword: (...details) => signIn(Api.resetPassword(...details)),
    signInWith,
    logout,
    deleteAccount,
    reload,
    checkVerified,
    connect,
  }));
  const { getState: state, setState: set } = store;

  const starts = latest();
  const reloads = latest();
  let stopWatching = () => {};

  /** The token of `user`. */
  let userToken: string | null = null;

  /** The token that the phone had when the app opened. */
  let firstToken: string | null = null;

  /** Pending while the account is being deleted. A refused token then doesn't sign the user out. */
  let deletion: Promise<unknown> | null = null;

  /** Whether the last refresh has loaded the categories, so that only the user's data can be missing. */
  let metaLoaded = false;

  async function start(): Promise<void> {
    const run = starts.next();
    onSignInRefused(checkAccount);
    stopWatching = watchOffline(() => {
      if (offlineSnapshot() && !state().checking) retryLater();
    });
    try {
      const meta = loadCachedMeta(API_URL);
      const [token, intro, user] = await Promise.all([
        tryLoadToken(),
        // An error means that a value is stored but can't be read: the intro was finished.
        secureStore.get(INTRO_KEY).catch(() => 'done'),
        loadCachedUser(API_URL),
        callbacks.loadPreferences(),
        loadApiUrl().catch(() => false),
      ]);
      if (!run.current) return;
      firstToken = token;
      if (token && user) showUser(user);
      // Set before the categories are read: `compose.ts` sends home's first requests once `onboarded` is true.
      set({ onboarded: intro === 'done' || token !== null });
      applyMeta((await meta) ?? EMPTY_META);
      if (!run.current) return;
      set({ ready: true });
      void refresh({ opening: true });
    } catch {
      if (!run.current) return;
      set({ ready: true });
      finishCheck('تعذّر قراءة الإعدادات. أعد فتح التطبيق.');
    }
  }

  function dispose(): void {
    starts.stop();
    reloads.stop();
    stopWatching();
    onSignInRefused(() => {});
  }

  // Asking the server

  function reload(): Promise<void> {
    return refresh();
  }

  /**
   * Loads the categories and the user, then makes all screens load again. When the app opens (`opening`), the
   * screens have only just loaded, so they load again only if one of their requests was lost.
   */
  async function refresh({ opening = false } = {}): Promise<void> {
    const lostBefore = lostRequestCount();
    await runCheck(async (run) => {
      metaLoaded = false;
      const meta = await probeServer();
      if (!run.current) return;
      metaLoaded = true;
      const fallbacksBefore = offlineFallbackCount();
      applyMeta(meta, { reloadScreens: !opening || lostRequestCount() > lostBefore });
      void saveCachedMeta(API_URL, meta);
      await refreshUser(run).finally(() => {
        // All screens are loading again, so the app is no longer offline, unless one has just used the cache.
        if (run.current && offlineFallbackCount() === fallbacksBefore) setOffline();
      });
    });
  }

  /** Checks the account after the server refused the token, unless a reload is planned anyway. */
  function checkAccount(): void {
    if (state().checking || state().error !== null) return;
    void runCheck(refreshUser);
  }

  async function connect(origin: string): Promise<void> {
    const meta = await probeServer(origin);
    await setApiUrl(origin);
    await secureStore.set(MODE_KEY, dataMode, KEYCHAIN);
    await runCheck(async (run) => {
      applyMeta(meta);
      void saveCachedMeta(API_URL, meta);
      await refreshUser(run);
    });
  }

  /** Runs `work` and stores its failure in `error`. Only the newest attempt may change the session. */
  async function runCheck(work: (run: Run) => Promise<void>): Promise<void> {
    const run = reloads.next();
    set({ checking: true });
    let error: string | null = null;
    let isLost = false;
    try {
      await work(run);
    } catch (failure) {
      const hasMessage = failure instanceof ApiError || failure instanceof Unreadable;
      error = hasMessage ? failure.message : 'تعذّر الاتصال.';
      isLost = failure instanceof ApiError && failure.status === 0;
    }
    if (run.current) finishCheck(error, isLost);
  }

  function finishCheck(error: string | null, isLost = false): void {
    set({ checking: false, error });
    const isOffline = offlineSnapshot() !== null;
    if (error === null && !isOffline) return retryWaiting();
    // If only the user's data is missing, it is loaded alone, so that the screens don't load again.
    const isOnlyUserMissing = isLost && metaLoaded && !isOffline;
    if (isOnlyUserMissing) askLater(reloads.next(), () => runCheck(refreshUser));
    else retryLater();
  }

  /**
   * A retry starts as soon as any request succeeds, unless it is `patient`. But each reload makes all screens
   * load again: if only the user's data fails to load, their success would start reload after reload.
   */
  function retryLater(): void {
    askLater(reloads.next(), reload, RETRY_MS, { patient: metaLoaded && state().error !== null });
  }

  function applyMeta(meta: CatalogMeta, { reloadScreens = true } = {}): void {
    callbacks.applyFields(meta.attrs);
    const { meta: oldMeta, revision } = state();
    set({ meta: keepSame(oldMeta, meta), revision: revision + (reloadScreens ? 1 : 0) });
  }

  // The user

  /** Asks the server who is signed in. The reply counts only if the token is still the same. */
  async function refreshUser(run: Run): Promise<void> {
    await tryLoadToken();
    if (!run.current) return;
    const token = currentToken();
    const isCurrent = () => run.current && currentToken() === token;

    // If the token was replaced outside the session, the user on screen isn't its owner.
    if (state().user && userToken !== token) {
      await Promise.all([dropUser(), clearDevice()]);
      if (!isCurrent()) return;
    }
    if (!token) return dropUser();

    try {
      const { user } = readMe(await Api.me());
      if (isCurrent()) await updateUser(user);
    } catch (failure) {
      if (!isCurrent()) return;
      if (!isTokenRefused(failure)) throw failure;
      if (deletion) return;
      await forgetAccount();
      await clearDevice();
    }
  }

  async function checkVerified(): Promise<void> {
    const { user } = state();
    if (!user || user.verified) return;
    const reply = await Api.me()
      .then(readMe)
      .catch(() => null);
    // The user may have edited their profile meanwhile: this reply must not overwrite it.
    if (!reply?.user.verified || reply.user.id !== user.id || state().user !== user) return;
    const verifiedUser = { ...user, verified: true };
    set({ user: verifiedUser });
    await saveCachedUser(API_URL, verifiedUser);
  }

  async function signIn(request: Promise<unknown>): Promise<void> {
    const { token, user } = readSignInReply(await request);
    await clearDevice();
    // Doesn't wait until the token is stored, so that token and user change together. A token that can't be
    // stored works until the app is closed.
    const tokenSaving = saveToken(token).catch(() => undefined);
    await Promise.all([tokenSaving, finishSignIn(user)]);
  }

  async function signInWith(token: string): Promise<void> {
    await clearDevice();
    const tokenSaving = saveToken(token).catch(() => undefined);
    try {
      const { user } = readMe(await Api.me());
      if (currentToken() === token) await Promise.all([tokenSaving, finishSignIn(user)]);
    } catch (failure) {
      if (currentToken() !== token) return;
      if (isTokenRefused(failure)) {
        await forgetAccount();
        throw failure;
      }
      // Keeps the token, since the app can't request it a second time. `reload` loads its user.
      await Promise.all([tokenSaving, dropUser(), finishSignIn(null)]);
      void reload();
    }
  }

  /** Opens home before the account changes, which mounts all screens anew: unsaved forms would stay open. */
  async function finishSignIn(user: SessionUser | null): Promise<void> {
    callbacks.openHome();
    set({ onboarded: true });
    const userSaving = user && updateUser(user);
    await Promise.all([userSaving, finishIntro()]);
  }

  async function logout(): Promise<void> {
    const token = currentToken();
    // Removed before waiting for a pending deletion of the account: the user may close the app meanwhile.
    const tokenRemoval = forgetStoredToken().catch(() => undefined);
    await deletion;
    if (currentToken() !== token) return;
    // Called while the token still works: the server removes the phone's push address only for its owner.
    await clearDevice(() => tokenRemoval);
    if (currentToken() !== token) return;
    Api.logout().catch(() => undefined);
    callbacks.openWelcome();
    await forgetAccount();
  }

  function deleteAccount(): Promise<string | undefined> {
    const receipt = deleteAndSignOut().finally(() => (deletion = null));
    deletion = receipt.catch(() => undefined);
    return receipt;
  }

  async function deleteAndSignOut(): Promise<string | undefined> {
    const { user } = state();
    const token = currentToken();
    const { reference } = await requestDeletion();
    await clearDevice(user ? () => callbacks.clearUserData(user.id) : undefined);
    if (currentToken() === token) {
      callbacks.openWelcome();
      await Promise.all([forgetAccount(), clearSessionCache()]);
      set({ revision: state().revision + 1 });
    }
    return reference;
  }

  /** If the reply to the deletion is lost, a refused token shows that the account is gone. */
  async function requestDeletion(): Promise<{ reference?: string }> {
    try {
      return readDeletion(await Api.deleteAccount());
    } catch (failure) {
      if (!mayHaveArrived(failure)) throw failure;
      const isDeleted = await Api.me().then(() => false, isTokenRefused);
      if (!isDeleted) throw failure;
      return {};
    }
  }

  function showUser(user: SessionUser): void {
    const oldUser = state().user;
    userToken = currentToken();
    setLocation(user.city_id);
    setKeyOwner(user.id);
    // If the app had a token at the start and has only now learned whose it is, the account hasn't changed.
    const isSame = oldUser ? oldUser.id === user.id : userToken === firstToken;
    set({ user, accountChanges: state().accountChanges + (isSame ? 0 : 1) });
  }

  function updateUser(user: SessionUser): Promise<void> {
    showUser(user);
    return saveCachedUser(API_URL, user);
  }

  function dropUser(): Promise<void> {
    userToken = null;
    setLocation(null);
    setKeyOwner(null);
    set({ user: null, accountChanges: state().accountChanges + (state().user ? 1 : 0) });
    return saveCachedUser('', null);
  }

  async function forgetAccount(): Promise<void> {
    const tokenRemoval = saveToken(null).catch(() => undefined);
    await Promise.all([tokenRemoval, dropUser()]);
  }

  /** Removes the account's data from the phone. Ignores failures, and doesn't wait for slow steps. */
  async function clearDevice(extraChore?: () => Promise<unknown>): Promise<void> {
    const { cancelReminders, forgetPush, clearPrivateFiles, clearNotifications } = callbacks;
    const chores = [cancelReminders, forgetPush, clearPrivateFiles, clearNotifications, extraChore];
    let timer: ReturnType<typeof setTimeout> | undefined;
    await Promise.race([
      Promise.allSettled(chores.map(async (chore) => chore?.())),
      new Promise((resolve) => (timer = setTimeout(resolve, CLEAR_LIMIT_MS))),
    ]);
    clearTimeout(timer);
  }

  async function finishIntro(): Promise<void> {
    // If this can't be stored, the welcome screen shows again at the next start.
    await secureStore.set(INTRO_KEY, 'done').catch(() => undefined);
    set({ onboarded: true });
  }

  return { store, start, dispose };
}

/** Whether the server refused the token. */
const isTokenRefused = (failure: unknown) => failure instanceof ApiError && failure.status === 401;

/** Reads the stored token; null if the phone can't decrypt it, as after moving to a new phone. */
const tryLoadToken = () => loadToken().catch(() => null);
