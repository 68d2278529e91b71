import { act, fireEvent, screen } from '@testing-library/react-native';
import { router, Stack } from 'expo-router';
import { renderRouter } from 'expo-router/testing-library';
import { Fragment, useLayoutEffect, type ReactElement, type ReactNode } from 'react';
import { createStore, useStore } from 'zustand';

import { applyAttrOverrides } from '@/classifieds/categories';
import { createSession, type Session } from '@/core/session';
import { SessionProvider } from '@/core/SessionProvider';
import { saveToken } from '@/core/token';
import { setLanguage, type Language } from '@/locale/language';
import { getPreferences, setPreferences, type UserPreferences } from '@/locale/preferences';

import { createMarketplace, DEMO_ACCOUNTS, type Marketplace } from '../../server/marketplace';
import { resetDevice } from './device';
import { expectNothingForgotten } from './forgottenFields';
import { fakeServer } from './server';

type Member = keyof typeof DEMO_ACCOUNTS;

export interface Visit {
  /** The account that is signed in; none by default. */
  as?: Member;
  /** The route's parameters, as in a link. */
  params?: Record<string, string | string[]>;
  language?: Language;
  preferences?: Partial<UserPreferences>;
  /** Runs before the screen opens, such as to add listings or to make replies fail. */
  prepare?: (marketplace: Marketplace, session: Session['store']) => void;
}

/**
 * Shows a screen with a real session and router, and a marketplace in memory. Resolves when the screen has
 * loaded. The clock stands still until `wait` moves it.
 */
export async function showScreen(element: ReactElement, visit: Visit = {}) {
  jest.useFakeTimers({ now: Date.now() });
  resetDevice();
  let message = '';
  const marketplace = createMarketplace({ deliver: ({ text }) => void (message = text) });
  const { seen } = fakeServer(({ url, method, headers, body }) =>
    countTraffic(marketplace.fetch(new Request(url, { method, headers, body: body as BodyInit }))),
  );
  const { language = 'ar', preferences } = visit;
  setLanguage(language);
  await setPreferences({ ...FIRST_PREFERENCES, ...preferences, language });
  const session = await openSession(visit.as);
  visit.prepare?.(marketplace, session.store);
  seen.length = 0;

  const elementStore = createStore(() => element);
  const CurrentScreen = () => {
    // Another account gets new screens, as in the app.
    const account = useStore(session.store, (state) => state.accountChanges);
    return <Fragment key={account}>{useStore(elementStore)}</Fragment>;
  };
  const view = renderRouter(
    {
      _layout: () => <Stack screenOptions={{ headerShown: false }} />,
      screen: CurrentScreen,
      index: () => null,
      '[...elsewhere]': () => null,
    },
    {
      initialUrl: `/screen${query(visit.params)}`,
      wrapper: ({ children }: { children: ReactNode }) => (
        <SessionProvider session={session}>{children}</SessionProvider>
      ),
    },
  );
  await wait();
  return {
    marketplace,
    async update(next: ReactElement): Promise<void> {
      act(() => elementStore.setState(next, true));
      await wait();
    },
    session: session.store,
    async signIn(as: Member): Promise<void> {
      await act(() => login(session, as));
      await wait();
    },
    /** The newest code that was sent by SMS or email. */
    code: () => /\d{6}/.exec(message)?.[0] ?? '',
    /** The current address with its parameters; "/screen" until the app opens another one. */
    address: () => view.getPathnameWithParams(),
    /** The bodies of requests such as "POST /api/m/auth/login", or the parameters of those without one. */
    sent: (call: string): unknown[] =>
      seen
        .filter(({ method, path }) => call === `${method} ${path}`)
        .map(({ body, url }) =>
          typeof body === 'string' ? JSON.parse(body) : Object.fromEntries(url.searchParams),
        ),
  };
}

/** Runs a hook inside a screen. `result.current` is its latest return value. */
export async function showHook<T>(useIt: () => T, visit?: Visit) {
  const result = {} as { current: T };
  const keep = (value: T) => void (result.current = value);
  const { update, ...app } = await showScreen(<HookRunner useIt={useIt} keep={keep} />, visit);
  return {
    ...app,
    result,
    update: (next: () => T) => update(<HookRunner useIt={next} keep={keep} />),
  };
}

function HookRunner<T>({ useIt, keep }: { useIt: () => T; keep: (given: T) => void }) {
  // `useIt` always calls the same hook, only with other arguments.
  // oxlint-disable-next-line react/hooks
  const value = useIt();
  useLayoutEffect(() => keep(value));
  return null;
}

afterEach(() => setLanguage('ar'));
afterAll(expectNothingForgotten);

/** Moves the clock forward and waits until all requests and replies have arrived. */
export async function wait(ms = 0): Promise<void> {
  await act(async () => {
    await jest.advanceTimersByTimeAsync(ms);
    // A request may follow a few turns after the last reply.
    let quietTurns = 0;
    while (quietTurns < 4) {
      const before = traffic;
      await nextTurn();
      await jest.advanceTimersByTimeAsync(0);
      quietTurns = traffic === before ? quietTurns + 1 : 0;
    }
  });
}

/** Presses the first element with this label, or else with this text, and waits for the result. */
export async function press(name: string): Promise<void> {
  fireEvent.press(findNamed(name));
  await wait();
}

/** Like `press`, but with the position and time of the touch, by which the app recognises double taps. */
export async function tap(name: string, { x, y } = { x: 100, y: 100 }): Promise<void> {
  const button = findNamed(name);
  const finger = { pageX: x, pageY: y, timestamp: performance.now() };
  fireEvent.press(button, { currentTarget: button, nativeEvent: finger });
  await wait();
}

const findNamed = (name: string) => screen.queryAllByLabelText(name)[0] ?? screen.getByText(name);

export function write(label: string | RegExp, text: string): void {
  fireEvent.changeText(screen.getByLabelText(label), text);
}

/** The number of requests and replies so far. */
let traffic = 0;

async function countTraffic<T>(reply: Promise<T>): Promise<T> {
  traffic++;
  return reply.finally(() => traffic++);
}

// The real function, read before a test replaces the timers.
const { setImmediate: soon } = globalThis;
const nextTurn = () => new Promise<void>((resolve) => soon(resolve));

const FIRST_PREFERENCES = getPreferences();

async function openSession(as: Visit['as']): Promise<Session> {
  await saveToken(null);
  const session = createSession({
    loadPreferences: async () => {},
    applyFields: applyAttrOverrides,
    cancelReminders: async () => {},
    forgetPush: async () => {},
    clearNotifications: async () => {},
    clearPrivateFiles: async () => {},
    clearUserData: async () => {},
    openHome: () => undefined,
    openWelcome: () => router.replace('/welcome'),
  });
  const getState = session.store.getState;
  await session.start();
  if (as) await login(session, as);
  while (getState().checking) await nextTurn();
  return { ...session, start: async () => {} };
}

function login(session: Session, as: Member): Promise<void> {
  const { phone, password } = DEMO_ACCOUNTS[as];
  return session.store.getState().login(phone, password);
}

function query(params: Visit['params'] = {}): string {
  const pairs = Object.entries(params).flatMap(([name, value]) =>
    [value].flat().map((item) => [name, item]),
  );
  return pairs.length ? `?${new URLSearchParams(pairs)}` : '';
}
