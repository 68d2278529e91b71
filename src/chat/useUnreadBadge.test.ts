/*
 * Runs the badge hook as a signed-in buyer and counts its requests for conversations.
 */
import { act } from '@testing-library/react-native';
import { router } from 'expo-router';

import { showHook, wait } from '@/testing/showScreen';

import { useUnreadBadge } from './useUnreadBadge';

test('useUnreadBadge asks the server only while the badge is visible', async () => {
  const { sent } = await showHook(useUnreadBadge, { as: 'buyer' });
  const requestCount = () => sent('GET /api/m/conversations').length;
  await wait(15_000);
  expect(requestCount()).toBe(2);
  await act(async () => router.push('/elsewhere'));
  await wait(60_000);
  // A minute has room for four more polls of 15 seconds.
  expect(requestCount()).toBe(2);
  await act(async () => router.back());
  await wait();
  // Coming back makes one request, although both the polling and the effect on `pathname` react to
  // it.
  expect(requestCount()).toBe(3);
});
