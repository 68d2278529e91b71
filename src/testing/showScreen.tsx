import { renderRouter } from 'expo-router/testing-library';
import { act, fireEvent, screen } from '@testing-library/react-native';
import type { ReactElement, ReactNode } from 'react';

import { applyAttrOverrides } from '@/catalog/categories';
import { createSession, type Session } from '@/core/session';
import { SessionProvider } from '@/core/SessionProvider';
import { saveToken } from '@/core/token';
import { settleLanguage, type Language } from '@/locale/language';
import { getPreferences, setPreferences, type UserPreferences } from '@/locale/preferences';

import { createMarketplace, DEMO_ACCOUNTS, type Marketplace } from '../../server/marketplace';
import { resetDevice } from './device';
import { fakeServer } from './server';

export interface Visit {
  /** Who is signed in; nobody unless said. */
  as?: keyof typeof DEMO_ACCOUNTS;
  /** The route's parameters, as a link would bring them. */
  params?: Record<string, string | string[]>;
  language?: Language;
  preferences?: Partial<UserPreferences>;
  /** Changes the marketplace before the screen first asks it: new listings, replies that fail. */
  prepare?: (marketplace: Marketplace) => void;
}

/**
 * Shows a screen as the app would: signed in, with a router around it and the marketplace in memory
 * behind it. Settles when the screen has loaded. Time stands still until `wait` moves it.
 */
export async function showScreen(element: ReactElement, visit: Visit = {}) {
  jest.useFakeTimers({ now: Date.now() });
  resetDevice();
  const marketplace = createMarketplace();
  const { seen } = fakeServer(({ url, method, headers, body }) =>
    counted(marketplace.fetch(new Request(url, { method, headers, body: body as BodyInit }))),
  );
  const { language = 'ar', preferences } = visit;
  settleLanguage(language);
  await setPreferences({ ...FIRST_PREFERENCES, ...preferences, language });
  const session = await openSession(visit.as);
  visit.prepare?.(marketplace);
  seen.length = 0;

  const view = renderRouter(
    { screen: () => element, '[...elsewhere]': () => null, index: () => null },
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
    session: session.store,
    /** Where the app is now, with its parameters; "/screen" until something leads elsewhere. */
    address: () => view.getPathnameWithParams(),
    /** What the app sent to the server, as "POST /api/m/auth/login". */
    sent: () => seen.map(({ method, path }) => `${method} ${path}`),
  };
}

/** Lets so much time pass, and everything that is on its way arrive. */
export async function wait(ms = 0): Promise<void> {
  await act(async () => {
    await jest.advanceTimersByTimeAsync(ms);
    for (let quiet = 0, before = traffic; quiet < 4; quiet = before === traffic ? quiet + 1 : 0) {
      before = traffic;
      await nextTurn();
      await jest.advanceTimersByTimeAsync(0);
    }
  });
}

/** Presses what has this label or shows this text, and waits for what comes of it. */
export async function press(name: string): Promise<void> {
  fireEvent.press(screen.queryByLabelText(name) ?? screen.getByText(name));
  await wait();
}

/** Rises with each request and each reply. */
let traffic = 0;

async function counted<T>(reply: Promise<T>): Promise<T> {
  traffic++;
  return reply.finally(() => traffic++);
}

// Taken before any test stops the clock.
const { setImmediate: soon } = globalThis;
const nextTurn = () => new Promise<void>((done) => soon(done));

const FIRST_PREFERENCES = getPreferences();

async function openSession(as: Visit['as']): Promise<Session> {
  await saveToken(null);
  const session = createSession({
    loadPreferences: async () => {},
    applyFields: applyAttrOverrides,
    cancelReminders: async () => {},
    forgetPush: async () => {},
    clearNotifications: async () => {},
    clearExports: async () => {},
    clearTraces: async () => {},
    openHome: () => undefined,
  });
  const now = session.store.getState;
  await session.start();
  if (as) await now().login(DEMO_ACCOUNTS[as].phone, DEMO_ACCOUNTS[as].password);
  while (now().checking) await nextTurn();
  return { ...session, start: async () => {} };
}

function query(params: Visit['params'] = {}): string {
  const all = Object.entries(params).flatMap(([name, value]) =>
    [value].flat().map((one) => [name, one]),
  );
  return all.length ? `?${new URLSearchParams(all)}` : '';
}
