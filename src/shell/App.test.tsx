/*
 * Runs the app's real routes against a marketplace in the same process, and checks where addresses
 * and presses lead. Each test starts with `open`, which prepares the phone's storage and `fetch`
 * before it starts the session and renders. The session is one object shared by the tests, so it
 * must be started again for each phone. Redirects and loading end after the first render, so the
 * tests wait for their results.
 */
import { router } from 'expo-router';
import { act, fireEvent, renderRouter, screen, waitFor } from 'expo-router/testing-library';
import type { ReactNode } from 'react';

import { SessionProvider } from '@/core/SessionProvider';
import { keys, resetDevice } from '@/testing/device';

import { createMarketplace } from '../../server/marketplace';
import { session } from './compose';

const Signed = ({ children }: { children: ReactNode }) => (
  <SessionProvider session={session}>{children}</SessionProvider>
);

/**
 * An empty `past` gives a new phone. With `settled` the phone has the welcome screen behind it.
 */
async function open(initialUrl: string, past: Record<string, string> = {}) {
  resetDevice();
  for (const [key, value] of Object.entries(past)) keys.set(key, value);
  const marketplace = createMarketplace();
  // Requests go straight to the marketplace's own `fetch`, without a network. The next `open`
  // replaces this function with one for its own marketplace.
  globalThis.fetch = ((address: string, init: RequestInit) =>
    marketplace.fetch(new Request(address, init))) as typeof fetch;
  await session.start();
  return renderRouter('./src/routes', { initialUrl, wrapper: Signed });
}

// The whole app is drawn, and goes on at its own pace after a test has seen what it waits for.
beforeEach(() => {
  const report = console.error;
  jest.spyOn(console, 'error').mockImplementation((...words: unknown[]) => {
    // Drops only messages whose first argument contains this text. Others go on to `report`.
    if (!String(words[0]).includes('not wrapped in act')) report(...words);
  });
});

/**
 * Rendering the whole app can take longer than the one second that the testing library waits by
 * default.
 */
const patient = { timeout: 15_000 };
const settled = { 'zelqa.market.intro.v4': 'done' };

test('a new phone begins with the welcome screen, whatever address opened it', async () => {
  // The address is a real route, but `listing` isn't among the screens open before the
  // introduction, so `useRedirects` replaces it.
  const { getPathname } = await open('/listing/1001');
  await waitFor(() => expect(getPathname()).toBe('/welcome'), patient);
});

test('an address that leads nowhere says so, and leads home', async () => {
  const { getPathname } = await open('/no/such/page', settled);
  expect(await screen.findByText('الصفحة غير موجودة', {}, patient)).toBeTruthy();
  fireEvent.press(screen.getByRole('button', { name: 'العودة للرئيسية' }));
  await waitFor(() => expect(getPathname()).toBe('/'), patient);
});

test('a route that is closed to the public leads home', async () => {
  const { getPathname } = await open('/studio?section=catalog', settled);
  await waitFor(() => expect(getPathname()).toBe('/'), patient);
  expect(await screen.findByText('الرئيسية', {}, patient)).toBeTruthy();
});

test('a closed route leads back to the home it was opened from, not to a second one', async () => {
  const { getPathname, getRouterState } = await open('/', settled);
  await screen.findByText('الرئيسية', {}, patient);
  act(() => router.push('/studio'));
  await waitFor(() => expect(getPathname()).toBe('/'), patient);
  // The stack held two screens after the push. Going back to the open home leaves one, while
  // opening a new home would leave more.
  expect(getRouterState()?.routes[0]?.state?.routes).toHaveLength(1);
});

test('filters set while a search is typed lead to what they find', async () => {
  await open('/', settled);
  const name = 'ابحث في السوق';
  const field = await screen.findByPlaceholderText(name, { includeHiddenElements: true }, patient);
  fireEvent(field, 'focus');
  await screen.findByText('الأكثر بحثًا', {}, patient);
  fireEvent.press(screen.getByRole('button', { name: 'فتح الفلاتر' }));
  fireEvent.press(await screen.findByRole('button', { name: 'مع صور' }, patient));
  fireEvent.press(screen.getByRole('button', { name: /^عرض/ }));
  // The popular searches show only while the user is typing, so they must go before the line with
  // the number of results counts as proof.
  await waitFor(() => expect(screen.queryByText('الأكثر بحثًا')).toBeNull(), patient);
  await screen.findByText(/نتيجة$/, {}, patient);
});
