/*
 * Checks that `useSession` needs a provider and that a selecting component skips unrelated
 * changes. The second test runs a real session with callbacks that do nothing and a server that is
 * offline.
 */
import { act, render } from '@testing-library/react-native';
import { Profiler } from 'react';

import { fakeServer, offline } from '@/testing/server';

import { createSession, type SessionCallbacks } from './session';
import { SessionProvider, useSession } from './SessionProvider';

const callbacks: SessionCallbacks = {
  loadPreferences: async () => undefined,
  applyFields: () => undefined,
  cancelReminders: async () => undefined,
  forgetPush: async () => undefined,
  clearNotifications: async () => undefined,
  clearPrivateFiles: async () => undefined,
  clearUserData: async () => undefined,
  openHome: () => undefined,
  openWelcome: () => undefined,
};

test('useSession throws outside SessionProvider', () => {
  const Lost = () => {
    useSession();
    return null;
  };
  // React reports the expected render error on the console, which would clutter the test output.
  jest.spyOn(console, 'error').mockImplementation(() => undefined);
  expect(() => render(<Lost />)).toThrow('useSession خارج SessionProvider');
});

test('a component that selects from the session renders only when its selection changes', async () => {
  fakeServer(offline);
  const onRender = jest.fn();
  let ready = false;
  const SessionReader = () => {
    ready = useSession().ready;
    return null;
  };
  const Card = () => {
    // The selector returns a new object on each call, so only the shallow comparison in
    // `useSession` keeps `Card` from rendering again.
    useSession((session) => ({ user: session.user }));
    return null;
  };
  render(
    <SessionProvider session={createSession(callbacks)}>
      <SessionReader />
      <Profiler id="card" onRender={onRender}>
        <Card />
      </Profiler>
    </SessionProvider>,
  );
  await act(async () => new Promise((resolve) => setTimeout(resolve, 20)));
  // Proves that the session did change; otherwise a single render would mean nothing.
  expect(ready).toBe(true);
  expect(onRender).toHaveBeenCalledTimes(1);
});
