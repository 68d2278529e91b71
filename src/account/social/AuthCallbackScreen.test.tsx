/*
 * Runs the callback screen with a stored attempt and a mocked exchange, and expects the refusal
 * text when signing in with the received token fails.
 */
import { screen } from '@testing-library/react-native';

import { Comms } from '@/core/accountApi';
import { secureStore } from '@/platform/secureStore';
import { showScreen } from '@/testing/showScreen';

import { AuthCallbackScreen } from './AuthCallbackScreen';

test('AuthCallbackScreen shows an error if the server no longer accepts the new token', async () => {
  jest.spyOn(Comms, 'socialExchange').mockResolvedValue({ token: 'revoked' });
  // Its state equals the route's and its time is current, so pendingSocial accepts it.
  const attempt = { state: 's', key: 'k', mode: 'login', at: Date.now() };
  await showScreen(<AuthCallbackScreen />, {
    params: { state: 's', code: 'c' },
    prepare: () => void secureStore.set('tavrio.social.pending', JSON.stringify(attempt)),
  });
  screen.getByText('لم يكتمل الدخول');
});
