import { createStore, type StoreApi } from 'zustand/vanilla';

import { keepSame } from '@/lib/keepSame';
import { latest, type Run } from '@/lib/latest';
import { Unreadable } from '@/lib/read';
import { secureStore } from '@/platform/secureStore';

import { ApiError, lostRequests, onSignInRefused, probeServer, setLocation } from './api';
import { KEYCHAIN } from './build';
import { askLater, connected } from './connection';
import { isLost, setWriter } from './keyedWrites';
import { Api } from './marketApi';
import { offlineFallbacks, offlineSnapshot, setOffline, watchOffline } from './offline';
import {
  clearSessionCache,
  loadCachedMeta,
  loadCachedUser,
  saveCachedMeta,
  saveCachedUser,
} from './sessionCache';
import { API_URL, dataMode, loadApiUrl, setApiUrl, type DataMode } from './settings';
import { currentToken, forgetStoredToken, loadToken, saveToken } from './token';
import { EMPTY_META, type CatalogMeta } from './wire/catalog';
import { readDeletion, readMe, readSignInReply, type SessionUser } from './wire/user';

/** Who is signed in, what the server offers, and whether it can be reached. */
export interface AppSession {
  /** False until the device's own copies have been read; never false again. */
  ready: boolean;
  /** Whether the welcome screen is done. */
  onboarded: boolean;
  /** Null for a guest. */
  user: SessionUser | null;
  /** Rises when somebody else uses the app: all screens are then built anew. */
  account: number;
  meta: CatalogMeta;
  /** Why the last attempt to reach the server failed, until the next has ended; null when it didn't. */
  error: string | null;
  mode: DataMode;
  /** True while the server is being asked. */
  checking: boolean;
  /** Rises when what screens have loaded may be old: they then load again. */
  revision: number;

  finishIntro(): Promise<void>;
  // Every way of signing in ends in the app: the intro is finished and home is open.
  login(...details: Parameters<typeof Api.login>): Promise<void>;
  register(...details: Parameters<typeof Api.register>): Promise<void>;
  resetPassword(...details: Parameters<typeof Api.resetPassword>): Promise<void>;
  /** For a token that another way of signing in has brought. */
  signInWith(token: string): Promise<void>;
  // Every way out of an account ends at the welcome screen.
  logout(): Promise<void>;
  /** Gives the reference of the deletion receipt. */
  deleteAccount(): Promise<string | undefined>;
  /** Asks the server for its catalogue and the user. Never fails: see `error`. */
  reload(): Promise<void>;
  /** Asks whether the staff have verified the user meanwhile. A failure changes nothing. */
  lookForBadge(): Promise<void>;
  connect(origin: string): Promise<void>;
}

/** Signed in, but the server hasn't said yet as whom: neither a guest nor known. */
export const isUnnamed = ({ user }: AppSession): boolean =>
  user === null && currentToken() !== null;

/** What the session needs done in the layers above it. */
export interface SessionLinks {
  loadPreferences(): Promise<unknown>;
  /** Hands the server's spec fields to the catalogue. */
  applyFields(fields: CatalogMeta['attrs']): void;
  cancelReminders(): Promise<unknown>;
  forgetPush(): Promise<unknown>;
  clearNotifications(): Promise<unknown>;
  clearExports(): Promise<unknown>;
  /** What somebody leaves on the phone besides: drafts, searches, places. */
  clearTraces(userId: number): Promise<unknown>;
  /** Both leave nothing to go back to. */
  openHome(): void;
  openWelcome(): void;
}

export interface Session {
  store: StoreApi<AppSession>;
  /** Settles when the app can be drawn; the server is asked after that. */
  start(): Promise<void>;
  /** Ends everything under way; `start` may follow again. */
  dispose(): void;
}

const INTRO_KEY = 'zelqa.market.intro.v4';
const MODE_KEY = 'zelqa.market.mode';
const RETRY_MS = 30_000;
const TIDY_LIMIT_MS = 4000;

export function createSession(links: SessionLinks): Session {
  const store = createStore<AppSession>(() => ({
    ready: false,
    onboarded: false,
    user: null,
    account: 0,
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
    lookForBadge,
    connect,
  }));
  const { getState: now, setState: set } = store;

  const lives = latest();
  const reloads = latest();
  let stopWatching = () => {};

  /** The token that `user` came with. */
  let userToken: string | null = null;

  /** The token that the phone had when the app opened. */
  let firstToken: string | null = null;

  /** An account is being deleted: the server then refuses its token, which stays until the receipt has come. */
  let deletion: Promise<unknown> | null = null;

  /** The server has sent its catalogue; what failed after that is no lack of a connection. */
  let reached = false;

  async function start(): Promise<void> {
    const life = lives.next();
    onSignInRefused(lookAgain);
    stopWatching = watchOffline(() => {
      if (offlineSnapshot() && !now().checking) retryLater();
    });
    try {
      const meta = loadCachedMeta(API_URL);
      const [token, intro, user] = await Promise.all([
        readableToken(),
        // The phone refuses only what is there.
        secureStore.get(INTRO_KEY).catch(() => 'done'),
        loadCachedUser(API_URL),
        links.loadPreferences(),
        loadApiUrl().catch(() => false),
      ]);
      if (!life.current) return;
      firstToken = token;
      if (token && user) showUser(user);
      // Before the catalogue is read: `compose.ts` sends home's first requests as soon as this is known.
      set({ onboarded: intro === 'done' || token !== null });
      applyMeta((await meta) ?? EMPTY_META);
      if (!life.current) return;
      set({ ready: true });
      void look({ opening: true });
    } catch {
      if (!life.current) return;
      set({ ready: true });
      settle('تعذّر قراءة الإعدادات. أعد فتح التطبيق.');
    }
  }

  function dispose(): void {
    lives.stop();
    reloads.stop();
    stopWatching();
    onSignInRefused(() => {});
  }

  // The server

  function reload(): Promise<void> {
    return look();
  }

  /**
   * Asks for the catalogue and the user. With `opening`, screens needn't load again for it: what they
   * have is as new as the catalogue, unless a request of theirs was lost.
   */
  async function look({ opening = false } = {}): Promise<void> {
    const lostBefore = lostRequests();
    await attempt(async (run) => {
      reached = false;
      const meta = await probeServer();
      if (!run.current) return;
      reached = true;
      const before = offlineFallbacks();
      applyMeta(meta, { renew: !opening || lostRequests() > lostBefore });
      void saveCachedMeta(API_URL, meta);
      await refreshUser(run).finally(() => {
        // The new catalogue made the screens load again: none shows cached data, unless one fell back to
        // it since.
        if (run.current && offlineFallbacks() === before) setOffline();
      });
    });
  }

  /**
   * The server refused the token. Asking for the catalogue, too, would make all screens load again; after
   * a failure that is planned already.
   */
  function lookAgain(): void {
    if (now().checking || now().error !== null) return;
    void attempt(refreshUser);
  }

  async function connect(origin: string): Promise<void> {
    const meta = await probeServer(origin);
    await setApiUrl(origin);
    await secureStore.set(MODE_KEY, dataMode, KEYCHAIN);
    await attempt(async (run) => {
      applyMeta(meta);
      void saveCachedMeta(API_URL, meta);
      await refreshUser(run);
    });
  }

  /** Only the newest attempt may change anything, and its outcome becomes `error`. */
  async function attempt(work: (run: Run) => Promise<void>): Promise<void> {
    const run = reloads.next();
    set({ checking: true });
    let error: string | null = null;
    let lost = false;
    try {
      await work(run);
    } catch (failure) {
      const isOurs = failure instanceof ApiError || failure instanceof Unreadable;
      error = isOurs ? failure.message : 'تعذّر الاتصال.';
      lost = failure instanceof ApiError && failure.status === 0;
    }
    if (run.current) settle(error, lost);
  }

  function settle(error: string | null, lost = false): void {
    set({ checking: false, error });
    // Where only the account is missing, no screen has to load again for it.
    if (lost && reached && !offlineSnapshot()) askLater(reloads.next(), () => attempt(refreshUser));
    else if (error !== null || offlineSnapshot()) retryLater();
    else connected();
  }

  /** Each retry has all screens load again: were their success to bring the next one, it would never end. */
  function retryLater(): void {
    askLater(reloads.next(), reload, RETRY_MS, { patient: reached && now().error !== null });
  }

  function applyMeta(meta: CatalogMeta, { renew = true } = {}): void {
    links.applyFields(meta.attrs);
    const { meta: before, revision } = now();
    set({ meta: keepSame(before, meta), revision: revision + (renew ? 1 : 0) });
  }

  // The user

  /** A reply counts only while the token that it was asked with is still in force. */
  async function refreshUser(run: Run): Promise<void> {
    await readableToken();
    if (!run.current) return;
    const token = currentToken();
    const isMine = () => run.current && currentToken() === token;

    // Another part of the app signed somebody else in: the user on screen isn't theirs.
    if (now().user && userToken !== token) {
      await Promise.all([dropUser(), tidyDevice()]);
      if (!isMine()) return;
    }
    if (!token) return dropUser();

    try {
      const { user } = readMe(await Api.me());
      if (isMine()) await adoptUser(user);
    } catch (failure) {
      if (!isMine()) return;
      if (!isSignedOut(failure)) throw failure;
      if (deletion) return;
      await forgetAccount();
      await tidyDevice();
    }
  }

  async function lookForBadge(): Promise<void> {
    const { user } = now();
    if (!user || user.verified) return;
    const reply = await Api.me()
      .then(readMe)
      .catch(() => null);
    // Whoever has changed their profile meanwhile keeps what they wrote.
    if (!reply?.user.verified || reply.user.id !== user.id || now().user !== user) return;
    const verified = { ...user, verified: true };
    set({ user: verified });
    await saveCachedUser(API_URL, verified);
  }

  async function signIn(request: Promise<unknown>): Promise<void> {
    const { token, user } = readSignInReply(await request);
    await tidyDevice();
    // Token and user change together. One the device can't keep still serves until the app closes.
    const kept = saveToken(token).catch(() => undefined);
    await Promise.all([kept, enter(user)]);
  }

  async function signInWith(token: string): Promise<void> {
    await tidyDevice();
    const kept = saveToken(token).catch(() => undefined);
    try {
      const { user } = readMe(await Api.me());
      if (currentToken() === token) await Promise.all([kept, enter(user)]);
    } catch (failure) {
      if (currentToken() !== token) return;
      if (isSignedOut(failure)) {
        await forgetAccount();
        throw failure;
      }
      // The token is good for one sign-in: the user comes with the next answer of the server.
      await Promise.all([kept, dropUser(), enter(null)]);
      void reload();
    }
  }

  /**
   * A new user has all screens built anew. Home opens in the same moment, or those that are left would
   * be built again, too, and load; and it opens first, since only then do unsaved forms let go.
   */
  async function enter(user: SessionUser | null): Promise<void> {
    links.openHome();
    set({ onboarded: true });
    const kept = user && adoptUser(user);
    await Promise.all([kept, finishIntro()]);
  }

  async function logout(): Promise<void> {
    const token = currentToken();
    await deletion;
    if (currentToken() !== token) return;
    // Before the token goes: the server forgets the phone's push address only for its owner.
    await tidyDevice(forgetStoredToken);
    if (currentToken() !== token) return;
    Api.logout().catch(() => undefined);
    links.openWelcome();
    await forgetAccount();
  }

  function deleteAccount(): Promise<string | undefined> {
    const receipt = leaveForGood().finally(() => (deletion = null));
    deletion = receipt.catch(() => undefined);
    return receipt;
  }

  async function leaveForGood(): Promise<string | undefined> {
    const { user } = now();
    const token = currentToken();
    const { reference } = await requestDeletion();
    await tidyDevice(user ? () => links.clearTraces(user.id) : undefined);
    if (currentToken() === token) {
      links.openWelcome();
      await Promise.all([forgetAccount(), clearSessionCache()]);
      set({ revision: now().revision + 1 });
    }
    return reference;
  }

  /** Where the answer is lost, the account is asked for: one that lets nobody in any more is gone. */
  async function requestDeletion(): Promise<{ reference?: string }> {
    try {
      return readDeletion(await Api.deleteAccount());
    } catch (failure) {
      if (isLost(failure) && (await Api.me().then(() => false, isSignedOut))) return {};
      throw failure;
    }
  }

  function showUser(user: SessionUser): void {
    const before = now().user;
    userToken = currentToken();
    setLocation(user.city_id);
    setWriter(user.id);
    // The server has only now named who was signed in all along: their screens stay as they are.
    const isSame = before ? before.id === user.id : userToken === firstToken;
    set({ user, account: now().account + (isSame ? 0 : 1) });
  }

  function adoptUser(user: SessionUser): Promise<void> {
    showUser(user);
    return saveCachedUser(API_URL, user);
  }

  function dropUser(): Promise<void> {
    userToken = null;
    setLocation(null);
    setWriter(null);
    set({ user: null, account: now().account + (now().user ? 1 : 0) });
    return saveCachedUser('', null);
  }

  async function forgetAccount(): Promise<void> {
    const forgotten = saveToken(null).catch(() => undefined);
    await Promise.all([forgotten, dropUser()]);
  }

  /** Takes the traces of an account off the device. Best effort: nothing here holds up the user. */
  async function tidyDevice(more?: () => Promise<unknown>): Promise<void> {
    const { cancelReminders, forgetPush, clearExports, clearNotifications } = links;
    const chores = [cancelReminders, forgetPush, clearExports, clearNotifications, more];
    let timer: ReturnType<typeof setTimeout> | undefined;
    await Promise.race([
      Promise.allSettled(chores.map(async (chore) => chore?.())),
      new Promise((resolve) => (timer = setTimeout(resolve, TIDY_LIMIT_MS))),
    ]);
    clearTimeout(timer);
  }

  async function finishIntro(): Promise<void> {
    // Where this can't be stored, the welcome shows once more at the next start.
    await secureStore.set(INTRO_KEY, 'done').catch(() => undefined);
    set({ onboarded: true });
  }

  return { store, start, dispose };
}

/** The server doesn't accept the sign-in. */
const isSignedOut = (failure: unknown) => failure instanceof ApiError && failure.status === 401;

/** One that the phone can't decipher, as after moving to a new phone, is none. */
const readableToken = () => loadToken().catch(() => null);
